import type { ZorvakContextInput } from '@contracts/v2.generated'
import { getApiKeyFromToken, getIdFromToken, getLiveModeFromToken } from '../tokens/tokenFields'
import type { MaybeToken } from './classic/v2Types'

/** For whom an operation with this token acts, as the gateway reads it. */
export function getV2Context(token: MaybeToken): ZorvakContextInput {
  return {
    apiKey: getApiKeyFromToken(token),
    id: getIdFromToken(token),
    liveMode: getLiveModeFromToken(token),
  }
}

/** For operations that run on demand: a call without a token belongs to the user, in no compartment. */
export function getV2CallContext(token: MaybeToken): ZorvakContextInput {
  return { ...getV2Context(token), id: token ? getIdFromToken(token) : '' }
}
