/*
 * Runs a mutation in the scope of the token given with each call, rather than one fixed when the
 * hook renders. The context has the token's key and id but no mode.
 */
import type { AnyDocument, VariablesOf } from '@wisp/data/classic/operationTypes'
import { type SuspenseMutationOptions, useUNSTABLE_Mutation } from '@wisp/data/revamped/useUNSTABLE_Mutation'
import { useCallback } from 'react'
import type { CapabilityToken } from '../../tokens/CapabilityToken'
import { getApiKeyFromToken, getIdFromToken } from '../../tokens/tokenFields'
import type { V2VariablesOf } from '../classic/v2Types'

type Call<Document> = { token: CapabilityToken; variables?: V2VariablesOf<Document> }

export function useV2Mutation<Document extends AnyDocument>(options: SuspenseMutationOptions<Document>) {
  const run = useUNSTABLE_Mutation(options)
  // Memoized because screens call it from effects.
  return useCallback(
    ({ token, variables }: Call<Document>) => {
      const v2Context = { apiKey: getApiKeyFromToken(token), id: getIdFromToken(token) }
      // v2Context comes last, so a value of that name in the caller's variables can't override the
      // token's.
      return run({ variables: { ...variables, v2Context } as VariablesOf<Document> })
    },
    [run],
  )
}
