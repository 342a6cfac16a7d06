import type { ApolloError } from '@wisp/data'
import type { CapabilityToken } from './CapabilityToken'

export type TokenResult = {
  loading: boolean
  token: CapabilityToken | undefined
  error: ApolloError | undefined
}

/** The state that a token hook keeps between renders. */
export type TokenMemory = {
  /** True once there has been a token or an error. From then on, screens stay mounted during refetches. */
  isSettled: boolean
  lastToken: CapabilityToken | undefined
}

export type TokenSituation = {
  skip: boolean
  isLoading: boolean
  isRetrying: boolean
  /** The retry is for a rejected request or an empty permission list, not for a network failure. */
  isRetryingAnswer: boolean
  currentToken: CapabilityToken | undefined
  error: ApolloError | undefined
}

const nothing: TokenResult = { loading: false, token: undefined, error: undefined }
const stillLoading: TokenResult = { ...nothing, loading: true }

export function chooseToken(
  memory: TokenMemory,
  situation: TokenSituation,
): { memory: TokenMemory; result: TokenResult } {
  const { isLoading, isRetrying, currentToken, error } = situation
  const stands = currentToken ? !isLoading : Boolean(error)
  const isSettled = memory.isSettled || (stands && !isRetrying)
  const keepsLast = situation.isRetryingAnswer || (isRetrying && !isSettled) || (isSettled && !currentToken)
  const token = keepsLast ? memory.lastToken : currentToken
  const lastToken = (!isLoading && token) || memory.lastToken
  return { memory: { isSettled, lastToken }, result: resultOf(situation, isSettled, token) }
}

function resultOf(
  { skip, isLoading, isRetrying, error }: TokenSituation,
  isSettled: boolean,
  token: CapabilityToken | undefined,
): TokenResult {
  if (skip) return nothing
  if (!isSettled && (isLoading || (isRetrying && !token))) return stillLoading
  if (token) return { ...nothing, token }
  return { ...nothing, error }
}
