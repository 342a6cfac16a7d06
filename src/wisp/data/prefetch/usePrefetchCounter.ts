/*
 * Connects a mounted query to the prefetch counter: after render, an effect records it as a
 * prefetch or as a screen's load, depending on the mode in its operation context. Nothing is
 * undone on unmount, since a prefetch has to stay counted until a screen uses it, it expires or
 * its signal aborts.
 */
import type { DocumentNode } from '@apollo/client'
import { useEffect, useMemo } from 'react'
import { defaultExpireAfterMs } from '../client/links/createPrefetchLink'
import { useDataConfig } from '../client/useDataConfig'
import type { OperationContext } from '../operationContext'
import { getOperationName } from '../readDocument'
import { countingKeyOf, countPrefetch, countRender } from './prefetchCounter'

type Counted = {
  operationContext: OperationContext
  query: DocumentNode
  variables: Record<string, unknown> | undefined
  skip: boolean
}

/** Counts prefetched queries against the ones that screens actually run, for the mismatch metrics. */
export function usePrefetchCounter({ operationContext, query, variables, skip }: Counted): void {
  const { enableMismatchMetrics, expireAfterMs = defaultExpireAfterMs } =
    useDataConfig().graphql?.prefetch ?? {}
  const isCounted = Boolean(enableMismatchMetrics) && !skip
  // The key is a string, so a new variables object with equal contents yields the same key and
  // doesn't make the effect count again. It is undefined for skipped queries or disabled metrics,
  // which ends the effect early.
  const key = useMemo(
    () => (isCounted ? countingKeyOf(getOperationName(query), variables) : undefined),
    [isCounted, query, variables],
  )
  const { isPrefetchMode, observabilityFns, prefetchCachePruningSignal: signal } = operationContext
  const { service, queryProject: project, component, fetchPolicy = 'cache-first' } = operationContext
  useEffect(() => {
    if (!key) return
    const source = { service, project, component }
    if (isPrefetchMode)
      countPrefetch(key, source, { ...observabilityFns, fetchPolicy, expireAfterMs, signal })
    else countRender(key, source, fetchPolicy)
  }, [key, isPrefetchMode, observabilityFns, signal, service, project, component, fetchPolicy, expireAfterMs])
}
