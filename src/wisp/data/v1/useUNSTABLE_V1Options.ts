/*
 * Merges the provided V1 context into a query's variables and passes the resulting options through
 * useStable. The merge goes field by field: with acct_1 and FORCE_LIVE provided, a caller's
 * liveMode of FORCE_TEST changes the mode and keeps the account.
 */
import { useStable } from '@/utils/useStable'
import type { AnyDocument } from '../classic/operationTypes'
import { type Skip, skip } from '../revamped/skip'
import type { SuspenseQueryOptions } from '../revamped/SuspenseQueryOptions'
import { mergeContextVariables } from './mergeContextVariables'
import { useV1Context } from './V1Context'
import type { V1VariablesOf } from './v1Types'

export type SuspenseV1Options<Document extends AnyDocument> = Omit<
  SuspenseQueryOptions<Document>,
  'variables'
> & { variables?: V1VariablesOf<Document> }

/** Adds the current account and mode to the options of a Suspense REST query. */
export function useUNSTABLE_V1Options<Document extends AnyDocument>(
  options: SuspenseV1Options<Document> | Skip,
): SuspenseQueryOptions<Document> | Skip {
  // Read even for skip, because hooks must run in the same order on every render.
  const provided = useV1Context()
  // Compositions compare their options by identity.
  return useStable(options === skip ? skip : withV1Context())

  function withV1Context() {
    const { variables, ...others } = options as SuspenseV1Options<Document>
    const v1Context = mergeContextVariables(provided, variables?.v1Context)
    return { ...others, variables: { ...variables, v1Context } } as unknown as SuspenseQueryOptions<Document>
  }
}
