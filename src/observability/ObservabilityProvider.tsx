import { type ReactNode, useState } from 'react'
import { DebugBoundary } from './DebugBoundary'
import { isEqualByValue } from './isEqualByValue'
import { mergeObservabilityConfig } from './mergeObservabilityConfig'
import { ObservabilityApiProvider } from './ObservabilityApiProvider'
import type { ObservabilityConfig } from './ObservabilityConfig'
import { ObservabilityConfigContext, useObservabilityConfig } from './useObservabilityConfig'

export type ObservabilityProviderProps = ObservabilityConfig & {
  /** Also makes this provider's project the one that global captures report to. Only the outermost one can. */
  updateMainHubOnMount?: boolean
  children?: ReactNode
}

const defaultConfig: ObservabilityConfig = {
  service: 'unconfigured-wisp-observability-srv',
  project: 'wisp_core',
}

export function ObservabilityProvider({
  updateMainHubOnMount = false,
  children,
  ...own
}: ObservabilityProviderProps) {
  const config = useStable(mergeObservabilityConfig(useObservabilityConfig() ?? defaultConfig, own))
  return (
    <ObservabilityConfigContext value={config}>
      <ObservabilityApiProvider updateMainHubOnMount={updateMainHubOnMount}>
        <DebugBoundary category="ObservabilityProvider" name={config.project} color="#513DD9">
          {children}
        </DebugBoundary>
      </ObservabilityApiProvider>
    </ObservabilityConfigContext>
  )
}

/** The same record for as long as its values stay equal: each new one costs new clients below. */
function useStable(config: ObservabilityConfig): ObservabilityConfig {
  const [stable, setStable] = useState(config)
  if (isEqualByValue(stable, config)) return stable
  setStable(config)
  return config
}
