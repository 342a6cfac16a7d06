/*
 * Collects the app-wide data config and the surrounding observability contexts into one memoized
 * object, which operations use when they build their request context. The object is replaced only
 * when one of its inputs changes identity.
 */
import { useMemo } from 'react'
import { useObservabilityConfig, useProject } from '@/observability/ObservabilityApiContext'
import useObservabilityFns from '@/observability/useObservabilityFns'
import { useDataRevamp } from './DataRevampContext'
import type { DataContext } from './getApolloContext'
import type { ErrorCodes } from './operationErrors'

/**
 * Shared so that a missing config yields the same array on each render. A fresh `[]` would defeat
 * the memo below.
 */
const none: ErrorCodes = []

/** The observability context and app-wide expected errors for a Suspense hook's operations. */
export function useDataContext(): DataContext {
  const { config } = useDataRevamp()
  const expectedErrorsFromDataConfig = config?.observability.expectedErrors ?? none
  const observabilityFns = useObservabilityFns()
  const queryProject = useProject()
  const { service, boundaryViewToken } = useObservabilityConfig() ?? {}
  // Identity matters: queries resubscribe when it changes.
  return useMemo(
    () => ({
      expectedErrorsFromDataConfig,
      headers: {},
      observabilityFns,
      queryProject,
      service,
      boundaryViewToken,
    }),
    [expectedErrorsFromDataConfig, observabilityFns, queryProject, service, boundaryViewToken],
  )
}
