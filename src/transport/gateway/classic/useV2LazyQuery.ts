import { useLazyQuery } from '@wisp/data'
import type {
  AnyDocument,
  DataOf,
  LazyQueryResult,
  OperationOutcome,
} from '@wisp/data/classic/operationTypes'
import { useCallback } from 'react'
import { getV2CallContext } from '../getV2Context'
import type { V2LazyQueryOptions, V2RunOptions, V2VariablesOf } from './v2Types'

/** Like `useV2Query`, but runs on demand, in the scope of the token passed to each call. */
export function useV2LazyQuery<Document extends AnyDocument>(
  document: Document,
  options: V2LazyQueryOptions<Document>,
): [
  (call?: V2RunOptions<Document>) => Promise<OperationOutcome<DataOf<Document>>>,
  LazyQueryResult<DataOf<Document>, V2VariablesOf<Document>>,
] {
  type Variables = V2VariablesOf<Document>
  const [run, result] = useLazyQuery<DataOf<Document>, Variables>(document as never, options)
  // Memoized because screens call it from effects.
  const execute = useCallback(
    (call?: V2RunOptions<Document>) => {
      const v2Context = getV2CallContext(call?.token)
      return run({ ...call, variables: { ...call?.variables, v2Context } as Variables })
    },
    [run],
  )
  return [execute, result]
}
