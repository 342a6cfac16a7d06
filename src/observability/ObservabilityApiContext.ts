import { createContext, useContext } from 'react'
import type { AnalyticsFns, MetricsFns, ReportsFns } from './sinks'

export type ObservabilityApi = { analytics: AnalyticsFns; metrics: MetricsFns; reports: ReportsFns }

/** Null where no provider stands above. */
export const ObservabilityApiContext = createContext<ObservabilityApi | null>(null)

export function useObservabilityApi(): ObservabilityApi | null {
  return useContext(ObservabilityApiContext)
}
