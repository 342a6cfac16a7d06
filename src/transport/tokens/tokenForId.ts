/*
 * Picks the token factory that suits an id, for callers that do not know the compartment's type.
 * The id's form decides the type, which then selects a pair of factories from a table.
 */
import type { CapabilityToken } from './CapabilityToken'
import {
  getAccountUnverifiedToken,
  getAccountVerifiedToken,
  getOrgUnverifiedToken,
  getOrgVerifiedToken,
  getPlaygroundUnverifiedToken,
  getPlaygroundVerifiedToken,
  getUnknownUnverifiedToken,
  getUnknownVerifiedToken,
  type Scope,
} from './tokenFactories'

/**
 * Only the start is anchored, so a nested id such as "org_1/acct_2" counts as an organisation too.
 */
export const ORG_ACTIVE_CONTEXT_REGEXP = /^org/
export const PLAYGROUND_ACTIVE_CONTEXT_REGEXP = /^play/
/** Matches workspaces, accounts and "business/recipient". Also matches org and playground ids, so test those first. */
export const ACCOUNT_ACTIVE_CONTEXT_REGEXP = /^[\w-]+(\/[\w-]+)*$/

const byType = {
  ACCOUNT: { verified: getAccountVerifiedToken, unverified: getAccountUnverifiedToken },
  ORG: { verified: getOrgVerifiedToken, unverified: getOrgUnverifiedToken },
  PLAYGROUND: { verified: getPlaygroundVerifiedToken, unverified: getPlaygroundUnverifiedToken },
  UNKNOWN: { verified: getUnknownVerifiedToken, unverified: getUnknownUnverifiedToken },
}

/**
 * For example, "wksp_1/acct_2" gives ACCOUNT, while a missing id or one with an empty segment,
 * such as "a//b", gives UNKNOWN.
 */
function typeOf(id: string | undefined): CapabilityToken['TYPE'] {
  if (!id) return 'UNKNOWN'
  if (ORG_ACTIVE_CONTEXT_REGEXP.test(id)) return 'ORG'
  if (PLAYGROUND_ACTIVE_CONTEXT_REGEXP.test(id)) return 'PLAYGROUND'
  return ACCOUNT_ACTIVE_CONTEXT_REGEXP.test(id) ? 'ACCOUNT' : 'UNKNOWN'
}

/**
 * The id is only inspected here; the whole scope is passed on unchanged.
 */
export function getV2VerifiedToken(permissions: readonly string[], ...scope: Scope): CapabilityToken {
  return byType[typeOf(scope[0])].verified(permissions, ...scope)
}

export function getV2UnverifiedToken(...scope: Scope): CapabilityToken {
  return byType[typeOf(scope[0])].unverified(...scope)
}
