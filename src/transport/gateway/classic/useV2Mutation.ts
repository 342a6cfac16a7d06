import { useMutation } from '@wisp/data'
import type { AnyDocument, DataOf, MutationState } from '@wisp/data/classic/operationTypes'
import { useCallback } from 'react'
import { getV2CallContext } from '../getV2Context'
import type { V2Mutate, V2MutationOptions, V2VariablesOf } from './v2Types'

/** A gateway mutation, run in the scope of the token passed to each call. */
export function useV2Mutation<Document extends AnyDocument>(
  document: Document,
  options: V2MutationOptions<Document>,
): [V2Mutate<Document>, MutationState<DataOf<Document>>] {
  type Variables = V2VariablesOf<Document>
  const [run, state] = useMutation<DataOf<Document>, Variables>(document as never, options)
  // Memoized because screens call it from effects.
  const mutate = useCallback<V2Mutate<Document>>(
    (call) => {
      const v2Context = getV2CallContext(call?.token)
      return run({ ...call, variables: { ...call?.variables, v2Context } as Partial<Variables> })
    },
    [run],
  )
  return [mutate, state]
}
