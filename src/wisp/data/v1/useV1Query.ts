/*
 * Runs useQuery with the provided V1 context merged into the variables. Since the context is one
 * of the variables, switching from acct_1 to acct_2 makes it a different query with its own cached
 * data. Null or absent options still run the query, with the context alone.
 */
import type { AnyDocument, DataOf, QueryResult } from '../classic/operationTypes'
import { useQuery } from '../classic/useQuery'
import { mergeContextVariables } from './mergeContextVariables'
import { useV1Context } from './V1Context'
import type { V1QueryOptions, V1VariablesOf } from './v1Types'

/** Queries the REST API for the current account and mode. `variables.v1Context` overrides individual fields. */
export function useV1Query<Document extends AnyDocument>(
  document: Document,
  options?: V1QueryOptions<Document> | null,
): QueryResult<DataOf<Document>, V1VariablesOf<Document>> {
  const provided = useV1Context()
  const v1Context = mergeContextVariables(provided, options?.variables?.v1Context)
  return useQuery(document as never, {
    ...options,
    variables: { ...options?.variables, v1Context } as V1VariablesOf<Document>,
  })
}
