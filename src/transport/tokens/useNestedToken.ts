import type { CapabilityToken, LiveMode } from './CapabilityToken'
import type { TokenResult } from './chooseToken'
import { getIdFromToken, getLiveModeFromToken } from './tokenFields'
import { composeTokenId } from './tokenIds'
import { useRootToken } from './useRootToken'
import type { TokenArguments } from './useToken'

type NestedTokenArguments = {
  /** The parent. */
  token?: CapabilityToken
  /** The child. Without it there is nothing to resolve yet. */
  id?: string
  liveMode?: LiveMode
  pollInterval?: number
  skip?: boolean
}

/** The token of a compartment nested under another token's compartment. */
export function useNestedToken(nested: NestedTokenArguments): TokenResult {
  return useRootToken(nested.skip ? { skip: true } : scopeBelow(nested))
}

function scopeBelow({ token, id, liveMode, pollInterval }: NestedTokenArguments): TokenArguments {
  const parentId = getIdFromToken(token)
  if (!parentId) throw new Error('Cannot compose a nested token with a token that lacks an id')
  if (!id) return { skip: true }
  return {
    id: composeTokenId(parentId, id),
    liveMode: liveMode ?? getLiveModeFromToken(token),
    pollInterval,
  }
}
