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

/** Returns the token if it has this type, else undefined (never false): callers chain alternatives with `??`. */
export function checkType(token: MaybeToken, type: CompartmentType): CapabilityToken | undefined {
  return token?.TYPE === type ? token : undefined
}
