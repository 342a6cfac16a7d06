import { useApolloClient } from '@apollo/client/react'
import { createContext, useContext, useMemo } from 'react'
import { useObservabilityConfig, useProject } from '@/observability/ObservabilityApiContext'
import useObservabilityFns from '@/observability/useObservabilityFns'
import { useStable } from '@/utils/useStable'
import { useDataConfig } from '../client/useDataConfig'
import type { InteroperabilityLayer, OperationContext } from '../operationContext'
import { PrefetchCachePruningSignalContext, PrefetchModeContext } from '../prefetch/prefetchContexts'
import type { ContextOptions } from './operationTypes'

/** Lets a host that embeds these screens execute their operations itself. The app does not provide one. */
export const InteroperabilityLayerContext = createContext<InteroperabilityLayer | undefined>(undefined)

export const useInteroperabilityLayer = () => useContext(InteroperabilityLayerContext)

const none: readonly never[] = []

/** The context that every operation of a classic hook carries to the links. */
export function useGetApolloContext(options: ContextOptions & { fetchPolicy?: string }): OperationContext {
  // React Compiler would create the symbol below only once.
  'use no memo'
  const { component, fetchPolicy, token, changesNothing } = options
  const keepAlive = Boolean(options.keepAlive)
  const { observability, fetch } = useDataConfig()
  const expectedErrors = useStable([...observability.expectedApiErrors, ...(options.expectedErrors ?? none)])
  const mutedErrors = useStable([...observability.mutedApiErrors, ...(options.mutedErrors ?? none)])
  const client = useApolloClient()
  const { isPrefetchMode } = useContext(PrefetchModeContext)
  const prefetchCachePruningSignal = useContext(PrefetchCachePruningSignalContext)
  const observabilityFns = useObservabilityFns()
  const queryProject = useProject()
  const { service, boundaryViewToken } = useObservabilityConfig() ?? {}
  const interoperabilityLayer = useInteroperabilityLayer()
  // The client compares options to detect changes, so an unchanged context must keep its identity.
  return useMemo(
    () => ({
      // The client compares deeply, and functions by source text. Without this symbol it would keep a stale fetch.
      revision: Symbol('operation context'),
      client,
      component,
      expectedErrors,
      mutedErrors,
      fetch,
      fetchOptions: { keepalive: keepAlive },
      fetchPolicy,
      isPrefetchMode,
      prefetchCachePruningSignal,
      observabilityFns,
      queryProject,
      service,
      boundaryViewToken,
      interoperabilityLayer,
      token: token ?? undefined,
      changesNothing,
    }),
    [
      client,
      component,
      expectedErrors,
      mutedErrors,
      fetch,
      keepAlive,
      fetchPolicy,
      isPrefetchMode,
      prefetchCachePruningSignal,
      observabilityFns,
      queryProject,
      service,
      boundaryViewToken,
      interoperabilityLayer,
      token,
      changesNothing,
    ],
  )
}
