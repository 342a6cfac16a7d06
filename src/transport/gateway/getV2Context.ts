import type { ZorvakContextInput } from '@contracts/v2.generated'
import { getApiKeyFromToken, getIdFromToken, getLiveModeFromToken } from '../tokens/tokenFields'
import type { MaybeToken } from './classic/v2Types'

/** Converts a token to the gateway's context input. */
export function getV2Context(token: MaybeToken): ZorvakContextInput {
  return {
    apiKey: getApiKeyFromToken(token),
    id: getIdFromToken(token),
    liveMode: getLiveModeFromToken(token),
  }
}

/** For on-demand operations: a call without a token runs as the user, with an empty compartment id. */
export function getV2CallContext(token: MaybeToken): ZorvakContextInput {
  return { ...getV2Context(token), id: token ? getIdFromToken(token) : '' }
}
