import type { TokenResult } from './chooseToken'
import { useLiveModeCheck } from './useLiveModeCheck'
import { type TokenArguments, useToken } from './useToken'

/** The token of a top-level compartment. */
export function useRootToken(scope: TokenArguments): TokenResult {
  useLiveModeCheck(scope)
  return useToken(scope.skip ? { skip: true } : scope)
}
