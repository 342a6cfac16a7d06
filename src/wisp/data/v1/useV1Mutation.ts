/*
 * Wraps useMutation so that each run carries the V1 context in its variables. The provided context
 * and the one in the hook's options are merged on render and kept in latest; the call's own fields
 * are merged over them when it runs.
 */
import { useCallback, useMemo } from 'react'
import { useLatest } from '@/utils/useLatest'
import type { AnyDocument, DataOf, Mutate, MutationState } from '../classic/operationTypes'
import { useMutation } from '../classic/useMutation'
import { mergeContextVariables } from './mergeContextVariables'
import { useV1Context } from './V1Context'
import type { V1MutationOptions, V1VariablesOf } from './v1Types'

/** `useMutation` with the account and mode that are current when it runs. */
export function useV1Mutation<Document extends AnyDocument>(
  document: Document,
  options?: V1MutationOptions<Document>,
): [Mutate<DataOf<Document>, V1VariablesOf<Document>>, MutationState<DataOf<Document>>] {
  const provided = useV1Context()
  const latest = useLatest(mergeContextVariables(provided, options?.variables?.v1Context))
  const [run, state] = useMutation<DataOf<Document>, V1VariablesOf<Document>>(document as never, options)
  // Screens run it from effects, so it keeps its identity.
  const mutate = useCallback<typeof run>(
    (call) => {
      // With acct_1 provided and acct_2 in the call, acct_2 is sent; a call without a context uses
      // the latest one unchanged.
      const v1Context = mergeContextVariables(latest.current, call?.variables?.v1Context)
      const variables = { ...call?.variables, v1Context } as Partial<V1VariablesOf<Document>>
      return run({ ...call, variables })
    },
    [latest, run],
  )
  return useMemo(() => [mutate, state], [mutate, state])
}
