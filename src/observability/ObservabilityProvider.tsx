import type { ReactNode } from 'react'
import { useStable } from '@/utils/useStable'
import { DebugBoundary } from './DebugBoundary'
import { mergeObservabilityConfig } from './mergeObservabilityConfig'
import { ObservabilityConfigContext, useObservabilityConfig } from './ObservabilityApiContext'
import { ObservabilityApiProvider } from './ObservabilityApiProvider'
import type { ObservabilityConfig } from './ObservabilityConfig'

export type ObservabilityProviderProps = ObservabilityConfig & {
  /** Also sends globally captured errors to this provider's project. Only works on the outermost provider. */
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
  // Keep the identity stable: a new config object recreates the clients.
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
