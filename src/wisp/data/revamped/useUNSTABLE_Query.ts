/*
 * Binds the shared Suspense reading hook to the standalone kind of fetching, where the query is
 * requested by itself and not as part of a composition.
 */
import { useMemo } from 'react'
import type { AnyDocument } from '../classic/operationTypes'
import { useDataRevamp } from './DataRevampContext'
import type { Skip } from './skip'
import type { SuspenseQueryOptions, SuspenseQueryResult } from './SuspenseQueryOptions'
import { standaloneQuery } from './standaloneQuery'
import { useObservableOperation } from './useObservableOperation'

/** A query that suspends until it has a result. */
export function useUNSTABLE_Query<Document extends AnyDocument>(
  options: SuspenseQueryOptions<Document> | Skip,
): SuspenseQueryResult<Document> {
  const { observableStore } = useDataRevamp().client
  // Tied to the store's identity, so re-rendering keeps the current observable and its
  // subscription.
  return useObservableOperation(
    options,
    useMemo(() => standaloneQuery(observableStore), [observableStore]),
  )
}
