import { createContext, useContext } from 'react'
import type { ObservabilityConfig } from './ObservabilityConfig'

export const ObservabilityConfigContext = createContext<ObservabilityConfig | undefined>(undefined)

/** The nearest provider's configuration, with what it inherits from those around it. */
export function useObservabilityConfig(): ObservabilityConfig | undefined {
  return useContext(ObservabilityConfigContext)
}
