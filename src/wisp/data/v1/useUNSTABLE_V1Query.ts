/*
 * Adds the V1 context to a Suspense query's options and hands them, or skip, to useUNSTABLE_Query.
 */
import type { AnyDocument } from '../classic/operationTypes'
import type { Skip } from '../revamped/skip'
import { useUNSTABLE_Query } from '../revamped/useUNSTABLE_Query'
import { type SuspenseV1Options, useUNSTABLE_V1Options } from './useUNSTABLE_V1Options'

/** Like `useV1Query`, but suspends until the response arrives. */
export function useUNSTABLE_V1Query<Document extends AnyDocument>(
  options: SuspenseV1Options<Document> | Skip,
) {
  return useUNSTABLE_Query(useUNSTABLE_V1Options(options))
}
