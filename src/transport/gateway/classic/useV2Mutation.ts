import { useMutation } from '@wisp/data'
import type { AnyDocument, DataOf, MutationState } from '@wisp/data/classic/operationTypes'
import { useCallback } from 'react'
import { getV2CallContext } from '../getV2Context'
import type { V2Mutate, V2MutationOptions, V2VariablesOf } from './v2Types'

/** Writes through the gateway, in the scope of the token that the call brings. */
export function useV2Mutation<Document extends AnyDocument>(
  document: Document,
  options: V2MutationOptions<Document>,
): [V2Mutate<Document>, MutationState<DataOf<Document>>] {
  type Variables = V2VariablesOf<Document>
  const [run, state] = useMutation<DataOf<Document>, Variables>(document as never, options)
  // Screens run it from effects, so it keeps its identity.
  const mutate = useCallback<V2Mutate<Document>>(
    (call) => {
      const v2Context = getV2CallContext(call?.token)
      return run({ ...call, variables: { ...call?.variables, v2Context } as Partial<Variables> })
    },
    [run],
  )
  return [mutate, state]
}
