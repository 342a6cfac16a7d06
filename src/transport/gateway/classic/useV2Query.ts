/*
 * Derives the `v2Context` variable from the token and hands the query to the shared `useQuery`,
 * after checking the token for emptiness.
 */
import { useQuery } from '@wisp/data'
import type { AnyDocument, DataOf, QueryResult } from '@wisp/data/classic/operationTypes'
import { getV2Context } from '../getV2Context'
import { useEmptyTokenWarning } from './useEmptyTokenWarning'
import type { V2QueryOptions, V2VariablesOf } from './v2Types'

/** A gateway query, run in the scope of a token. */
export function useV2Query<Document extends AnyDocument>(
  document: Document,
  options: V2QueryOptions<Document>,
): QueryResult<DataOf<Document>, V2VariablesOf<Document>> {
  const { token, component } = options
  useEmptyTokenWarning(document, token, component)
  // `v2Context` comes after the caller's variables, so the scope from the token wins over one
  // passed in there.
  return useQuery(document as never, {
    ...options,
    variables: { ...options.variables, v2Context: getV2Context(token) } as V2VariablesOf<Document>,
  })
}
