import { useCallback } from 'react'
import { useLatest } from '@/utils/useLatest'
import type { AnyDocument, VariablesOf } from '../classic/operationTypes'
import type { BaseToken } from '../client/baseToken'
import { useUNSTABLE_Mutation } from '../revamped/useUNSTABLE_Mutation'
import { mergeContextVariables } from './mergeContextVariables'
import { useV1Context } from './V1Context'
import type { V1VariablesOf } from './v1Types'

type Call<Document> = { token?: BaseToken; variables?: V1VariablesOf<Document> }

/** Like `useV1Mutation`, but the result groups errors by origin (server, client or network). */
export function useUNSTABLE_V1Mutation<Document extends AnyDocument>(doc: Document) {
  const provided = useLatest(useV1Context())
  const run = useUNSTABLE_Mutation({ doc })
  // Screens run it from effects, so it keeps its identity.
  return useCallback(
    ({ variables }: Call<Document> = {}) => {
      const v1Context = mergeContextVariables(provided.current, variables?.v1Context)
      return run({ variables: { ...variables, v1Context } as VariablesOf<Document> })
    },
    [provided, run],
  )
}
