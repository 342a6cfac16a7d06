/*
 * Binds the shared Suspense reading hook to the fragment kind of fetching, built from the client's
 * observable store and the reporting functions. Suspending, error handling and subscribing happen
 * in that shared hook.
 */
import { useMemo } from 'react'
import { useReports } from '@/observability/useReports'
import type { AnyDocument } from '../classic/operationTypes'
import { composableFragment } from './composableFragment'
import { useDataRevamp } from './DataRevampContext'
import type { Skip } from './skip'
import type { SuspenseQueryOptions, SuspenseQueryResult } from './SuspenseQueryOptions'
import { useObservableOperation } from './useObservableOperation'

/** Reads one fragment of the composition that a `CompositionFragmentRunner` requests. */
export function useUNSTABLE_Fragment<Document extends AnyDocument>(
  options: SuspenseQueryOptions<Document> | Skip,
): SuspenseQueryResult<Document> {
  const { observableStore } = useDataRevamp().client
  const reports = useReports()
  // The kind is memoized because a new one on each render would recreate the observable and
  // resubscribe.
  return useObservableOperation(
    options,
    useMemo(() => composableFragment(observableStore, reports), [observableStore, reports]),
  )
}
