import type { CapabilityToken, CompartmentType } from './CapabilityToken'

type MaybeToken = CapabilityToken | null | undefined

export const getIdFromToken = (token: MaybeToken) => token?.ID
export const getLiveModeFromToken = (token: MaybeToken) => token?.LIVE_MODE
export const getApiKeyFromToken = (token: MaybeToken) => token?.API_KEY

export function getOrgIdFromToken(token: MaybeToken): string | undefined {
  return checkType(token, 'ORG')?.ID || undefined
}

/** The scope in the form that requests and feature flags compare. */
export function getV1ContextFromToken(token: CapabilityToken) {
  return { compartmentId: token.ID, liveMode: token.LIVE_MODE }
}

/** The same token when it is of this type. Otherwise absent, never false: callers chain alternatives with `??`. */
export function checkType(token: MaybeToken, type: CompartmentType): CapabilityToken | undefined {
  return token?.TYPE === type ? token : undefined
}
