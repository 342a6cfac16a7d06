/*
 * Wraps useLazyQuery so that execute and refetch fill in the V1 context at the moment they are
 * called. Three layers merge field by field, later ones winning: the provided context, the hook's
 * options, then the call's own variables.
 */
import { useMemo } from 'react'
import { useLatest } from '@/utils/useLatest'
import type { AnyDocument, DataOf, LazyQueryResult, RunQuery } from '../classic/operationTypes'
import { useLazyQuery } from '../classic/useLazyQuery'
import { mergeContextVariables } from './mergeContextVariables'
import { useV1Context } from './V1Context'
import type { V1LazyQueryOptions, V1VariablesOf } from './v1Types'

/** `useLazyQuery` with the account and mode that are current when it runs. */
export function useV1LazyQuery<Document extends AnyDocument>(
  document: Document,
  options?: V1LazyQueryOptions<Document>,
): [
  RunQuery<DataOf<Document>, V1VariablesOf<Document>>,
  LazyQueryResult<DataOf<Document>, V1VariablesOf<Document>>,
] {
  type Variables = V1VariablesOf<Document>
  const provided = useV1Context()
  const latest = useLatest(mergeContextVariables(provided, options?.variables?.v1Context))
  const [run, result] = useLazyQuery<DataOf<Document>, Variables>(document as never, options)
  const { refetch: refetchRun } = result
  // Screens run these from effects, so they keep their identity.
  const actions = useMemo(() => {
    // Reads latest.current on each call rather than during render, so a function that a screen
    // kept from an earlier render still sends the current account.
    const withContext = (variables?: Partial<Variables>) =>
      ({ ...variables, v1Context: mergeContextVariables(latest.current, variables?.v1Context) }) as Variables
    const execute: typeof run = (call) => run({ ...call, variables: withContext(call?.variables) })
    const refetch: typeof refetchRun = (variables) => refetchRun(withContext(variables))
    return { execute, refetch }
  }, [latest, run, refetchRun])
  // The tuple is new only when the actions or the result change.
  return useMemo(() => [actions.execute, { ...result, refetch: actions.refetch }], [actions, result])
}
