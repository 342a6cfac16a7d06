/*
 * Hands the data configuration to components through a React context. Without a provider the
 * context yields its default object, whose identity reveals the mistake; the hook still returns
 * it, so rendering goes on, and an effect reports the error.
 */
import { createContext, useContext, useEffect } from 'react'
import { useReports } from '@/observability/useReports'
import type { DataConfig } from './DataConfig'
import { DataConfigError } from './dataErrors'

/** Used outside a `DataProvider`, which is detected by comparing with this object. */
export const defaultDataConfig: DataConfig = { observability: { expectedApiErrors: [], mutedApiErrors: [] } }

export const DataConfigContext = createContext<DataConfig>(defaultDataConfig)

/**
 * Kept per module, so many components without a provider cause one report in total.
 */
let isReported = false

/** The configuration that the nearest `DataProvider` provides. */
export function useDataConfig(): DataConfig {
  const config = useContext(DataConfigContext)
  const { error } = useReports()
  const isMissing = config === defaultDataConfig
  useEffect(() => {
    if (!isMissing || isReported) return
    isReported = true
    error(
      new DataConfigError(
        'Make sure to provide the required config for data to DataProvider upon initialization.',
      ),
      { tags: { namespace: 'data' } },
    )
  }, [isMissing, error])
  return config
}
