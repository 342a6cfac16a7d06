/*
 * Builds capability tokens by adding a compartment type and a scope to a base token; the verified
 * factories also take a permission list.
 */
import { type BaseToken, getUnverifiedToken, getVerifiedToken } from '@wisp/data/client/baseToken'
import type { CapabilityToken, LiveMode } from './CapabilityToken'

/**
 * Positional and all optional: passing only an id leaves the mode and the key undefined.
 */
export type Scope = [id?: string, liveMode?: LiveMode, apiKey?: string]
type Permissions = readonly string[]
type Type = CapabilityToken['TYPE']

/**
 * The base is spread first, so the scope fields win over any of the same name.
 */
const make = (base: BaseToken, TYPE: Type, [ID, LIVE_MODE, API_KEY]: Scope): CapabilityToken => ({
  ...base,
  ID,
  TYPE,
  LIVE_MODE,
  API_KEY,
})

/**
 * The type is fixed here and never compared with the id passed later.
 */
const verified =
  (type: Type) =>
  (permissions: Permissions, ...scope: Scope) =>
    make(getVerifiedToken(permissions), type, scope)

const unverified =
  (type: Type) =>
  (...scope: Scope) =>
    make(getUnverifiedToken(), type, scope)

export const getAccountVerifiedToken = verified('ACCOUNT')
export const getOrgVerifiedToken = verified('ORG')
export const getPlaygroundVerifiedToken = verified('PLAYGROUND')
export const getUnknownVerifiedToken = verified('UNKNOWN')

export const getAccountUnverifiedToken = unverified('ACCOUNT')
export const getOrgUnverifiedToken = unverified('ORG')
export const getPlaygroundUnverifiedToken = unverified('PLAYGROUND')
export const getUnknownUnverifiedToken = unverified('UNKNOWN')
