import type { DocumentNode } from '@apollo/client'
import { useEffect, useMemo } from 'react'
import {
  usePerformanceMonitorTrackStart,
  usePerformanceMonitorTrackStop,
} from '@/observability/performanceMonitorHooks'
import { useDataRevamp } from '../DataRevampContext'
import { getApolloContext } from '../getApolloContext'
import { useDataContext } from '../useDataContext'
import { RootQueryRequests } from './RootQueryRequests'
import type { RootQueryOptions } from './rootQueryTypes'
import { transformRootQuery } from './transformRootQuery'

/** Requests all parts of a composition at once, while mounted. `options` must keep its identity until it changes. */
export function useRootQuery(document: DocumentNode, options: RootQueryOptions): void {
  // React Compiler would drop the calls whose results are unused.
  'use no memo'
  const { client } = useDataRevamp()
  const { observableStore } = client
  const dataContext = useDataContext()
  const trackStart = usePerformanceMonitorTrackStart()
  const trackStop = usePerformanceMonitorTrackStop()
  const root = useMemo(
    () => transformRootQuery(document, options, observableStore),
    [document, options, observableStore],
  )
  const requests = useMemo(() => {
    const { operationName } = root
    const operation = {
      type: 'COMPOSITION_QUERY' as const,
      operationName,
      expectedErrors: options.expectedErrors,
      unsafeExpectAllErrors: false,
    }
    const component = operationName.replace(/Query$/, '')
    const createContext = () => getApolloContext(dataContext, operation, component)
    return new RootQueryRequests(client, root, createContext, { trackStart, trackStop })
  }, [client, root, options, dataContext, trackStart, trackStop])
  // Done during render: the readers render before this mounts, and must find their parts and the pending request.
  observableStore.setRootQueryParams(root)
  requests.start()

  useEffect(
    () => observableStore.registerRootQuery({ params: root, refetchFragments: requests.refetchFragments }),
    [observableStore, root, requests],
  )
  useEffect(() => {
    const request = requests.start()
    request?.markPending()
    return () => request?.release()
  }, [requests])
}
