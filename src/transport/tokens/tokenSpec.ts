import { checkPermissions, type PermissionMap } from '@wisp/data/client/baseToken'
import type { CapabilityToken } from './CapabilityToken'
import { checkType } from './tokenFields'

// Symbols, so that a hand-written object cannot be mistaken for a spec.
const tokenSpecType = Symbol('tokenSpecType')
const tokenSpecPermissions = Symbol('tokenSpecPermissions')

type SpecType = 'ACCOUNT' | 'ORG'

/** The token type and permissions that a component requires, declared up front. */
export type TokenSpec = {
  readonly [tokenSpecType]: SpecType
  readonly [tokenSpecPermissions]: PermissionMap
}

export type TokenSpecResult =
  | { refinedToken: CapabilityToken; type: SpecType }
  | { refinedToken: undefined; type: SpecType; typeMismatch: boolean; missingPermissions?: PermissionMap }

export const accountTokenSpec = (permissions: PermissionMap) => spec('ACCOUNT', permissions)
export const orgTokenSpec = (permissions: PermissionMap) => spec('ORG', permissions)

function spec(type: SpecType, permissions: PermissionMap): TokenSpec {
  return { [tokenSpecType]: type, [tokenSpecPermissions]: permissions }
}

export function evaluateTokenSpec(
  token: CapabilityToken | null | undefined,
  { [tokenSpecType]: type, [tokenSpecPermissions]: permissions }: TokenSpec,
): TokenSpecResult {
  const typed = checkType(token, type)
  const refinedToken = checkPermissions(typed, permissions)
  if (refinedToken) return { refinedToken, type }

  const missing = Object.entries(permissions).filter(([name]) => !checkPermissions(token, { [name]: true }))
  return {
    refinedToken,
    type,
    typeMismatch: !typed,
    missingPermissions: missing.length > 0 ? Object.fromEntries(missing) : undefined,
  }
}
