import { checkPermissions } from '@wisp/data'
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

const failureMarkers = ['token_network_error', 'token_error', 'token_init_failed', 'v1_permissions_unknown']

/** Whether some permissions have not loaded. Then a missing one does not mean that the user lacks it. */
export const hasUnknownPermissions = (token: MaybeToken): boolean =>
  failureMarkers.some((marker) => checkPermissions(token, { [marker]: true }) !== undefined)
