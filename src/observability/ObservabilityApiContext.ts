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

/** Null outside a provider. */
export const ObservabilityApiContext = createContext<ObservabilityApi | null>(null)

export function useObservabilityApi(): ObservabilityApi | null {
  return useContext(ObservabilityApiContext)
}

/** A ref to the latest render's clients, for callbacks that outlive a render. */
export const useLatestApi = () => useLatest(useObservabilityApi())

export const ObservabilityConfigContext = createContext<ObservabilityConfig | undefined>(undefined)

/** The nearest provider's configuration, merged with those of its ancestors. */
export function useObservabilityConfig(): ObservabilityConfig | undefined {
  return useContext(ObservabilityConfigContext)
}

export function useProject(): string | undefined {
  return useObservabilityConfig()?.project
}
