import type { CapabilityToken } from './CapabilityToken'
import { getIdFromToken, getLiveModeFromToken } from './tokenFields'
import { composeTokenId } from './tokenIds'
import { WithRootToken, type WithRootTokenProps } from './WithRootToken'

type Props = Omit<WithRootTokenProps, 'apiKey' | 'skip' | 'renderErrorComponentOnTokenFailure'> & {
  /** The parent. */
  token: CapabilityToken
  /** The child's id within the parent. */
  id: string
}

/** Resolves the token of a compartment nested under another token's compartment. */
export function WithNestedToken({ token, id, liveMode = getLiveModeFromToken(token), ...rest }: Props) {
  const parentId = getIdFromToken(token)
  if (!parentId) throw new Error('Cannot compose a nested token with a token that lacks an id')
  if (!liveMode) throw new Error('Cannot compose a nested token with a token that lacks a live mode')
  return <WithRootToken {...rest} id={composeTokenId(parentId, id)} liveMode={liveMode} />
}

export const WithNestedTokenLEGACY = WithNestedToken
