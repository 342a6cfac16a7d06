/*
 * Builds the failure logger for Suspense fetches from the expected errors in the data config.
 */
import type { LogFetch } from '../../fetch/fetchTypes'
import { useLogFetch } from '../../fetch/useLogFetch'
import { useDataRevamp } from '../DataRevampContext'

/**
 * A shared constant keeps the same reference between renders when nothing is configured.
 */
const none: readonly never[] = []
const options = { isExpectedLogged: true }

/** Counts every failure, also those that the screen expects. */
export function useFetchLog(): LogFetch {
  const { config } = useDataRevamp()
  const expectedApiErrors = config?.observability.expectedErrors ?? none
  return useLogFetch({ expectedApiErrors, mutedApiErrors: none }, options)
}
