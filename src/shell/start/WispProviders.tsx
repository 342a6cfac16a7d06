/*
 * Stacks the data providers outside the intl provider and shows the splash until an intl
 * configuration exists. The display time zone feeds that configuration, while the account headers
 * and debug settings choose the merchant and mode for V1Provider. While mounted, it also renews
 * disconnected queries when the network comes back.
 */
import { type ReactNode, useEffect } from 'react'
import { subscribeToNetworkReconnect } from '@/analytics/networkState'
import { useDisplayIntlConfig } from '@/intl/useDisplayIntlConfig'
import { useQuickActionRouting } from '@/navigation/quickActions/useQuickActionRouting'
import { AppLogger } from '@/observability/AppLogger'
import { useDebugSettings } from '@/session/access/debugSettings'
import { useDataConfig } from '@/transport/dataConfig/useDataConfig'
import { useAccountHeaders } from '@/transport/http/AccountHeadersProvider'
import { useDisplayTimeZone } from '@/transport/http/useDisplayTimeZone'
import { StartupSplashShell } from '@/ui/kit/splash/StartupSplashShell'
import { DataProvider } from '@wisp/data'
import { disconnectedQueries } from '@wisp/data/classic/screenQueries'
import { V1Provider } from '@wisp/data/v1/V1Provider'
import { IntlProvider } from '@wisp/intl'

/** Provides intl and data. Children render only once both are ready. */
export function WispProviders({ children }: { children?: ReactNode }) {
  const dataConfig = useDataConfig()
  const intlConfig = useDisplayIntlConfig(useDisplayTimeZone())
  // The default replaces undefined, so V1Provider gets null when there is no merchant.
  const { merchantId = null } = useAccountHeaders().accountHeaders
  const { testMode } = useDebugSettings()
  useQuickActionRouting()

  useEffect(() => {
    const subscription = subscribeToNetworkReconnect(() => disconnectedQueries.renew())
    return () => subscription.remove()
  }, [])

  // Without a dependency list this runs after every render, so each one that lacks a configuration
  // is logged.
  useEffect(() => {
    if (!intlConfig) AppLogger.log('WispProviders not ready (intlConfig or appInitialized missing)')
  })
  // This return has to stay below the hooks, which React needs in the same order on every render.
  if (!intlConfig) return <StartupSplashShell />

  return (
    <DataProvider config={dataConfig}>
      <V1Provider
        accountId={merchantId}
        id={merchantId}
        liveMode={testMode ? 'FORCE_TEST' : 'FORCE_LIVE'}
        apiKey={null}
      >
        <IntlProvider config={intlConfig}>{children}</IntlProvider>
      </V1Provider>
    </DataProvider>
  )
}
