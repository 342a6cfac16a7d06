import type { ZorvakContextInput } from '@contracts/v2.types'
import type { CapabilityToken } from '../tokens/CapabilityToken'
import { getApiKeyFromToken, getIdFromToken, getLiveModeFromToken } from '../tokens/tokenFields'

/** For whom an operation with this token acts, as the gateway reads it. */
export function getV2Context(token: CapabilityToken | null | undefined): ZorvakContextInput {
  return {
    apiKey: getApiKeyFromToken(token),
    id: getIdFromToken(token),
    liveMode: getLiveModeFromToken(token),
  }
}

/** For operations that run on demand: a call without a token belongs to the user, in no compartment. */
export function getV2CallContext(token: CapabilityToken | null | undefined): ZorvakContextInput {
  return { ...getV2Context(token), id: token ? getIdFromToken(token) : '' }
}
