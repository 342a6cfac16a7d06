import { createContext, useContext } from 'react'
import { useLatest } from '@/utils/useLatest'
import type { ObservabilityConfig } from './ObservabilityConfig'
import type { AnalyticsFns, MetricsFns, ReportsFns } from './sinks'

export class UninitializedObservabilityProviderError extends Error {
  override readonly name = 'UninitializedObservabilityProviderError'

  constructor(hookName: string) {
    super(`${hookName} was used outside an ObservabilityProvider: what it is given goes nowhere.`)
  }
}

export type ObservabilityApi = { analytics: AnalyticsFns; metrics: MetricsFns; reports: ReportsFns }

/** Null where no provider stands above. */
export const ObservabilityApiContext = createContext<ObservabilityApi | null>(null)

export function useObservabilityApi(): ObservabilityApi | null {
  return useContext(ObservabilityApiContext)
}

/** The clients that the component's latest render saw, for functions that outlive a render. */
export const useLatestApi = () => useLatest(useObservabilityApi())

export const ObservabilityConfigContext = createContext<ObservabilityConfig | undefined>(undefined)

/** The nearest provider's configuration, with what it inherits from those around it. */
export function useObservabilityConfig(): ObservabilityConfig | undefined {
  return useContext(ObservabilityConfigContext)
}

export function useProject(): string | undefined {
  return useObservabilityConfig()?.project
}
