/*
 * Starts the app: it loads the fonts, completes the migration, sets up error reporting and then
 * mounts the providers inside an error boundary. Until fonts and migration are both settled, it
 * shows the splash shell instead. The observability switches are read through hooks, so changing
 * one updates the configuration of the running app.
 */
import { useFonts } from 'expo-font'
import { useNavigationContainerRef } from 'expo-router'
import { useEffect, useState } from 'react'
import { fontFiles } from '@/design-system/tokens2026/fontFiles'
import { AppErrorBoundary } from '@/observability/AppErrorBoundary'
import { AppErrorBoundaryFallback } from '@/observability/AppErrorBoundaryFallback'
import { AppLogger } from '@/observability/AppLogger'
import {
  baseObservabilityConfig,
  getErrorsConfig,
  getMetricsConfig,
  getObservabilityService,
} from '@/observability/appObservability'
import { initSentryAelIntegration } from '@/observability/initSentryAelIntegration'
import { ObservabilityProvider } from '@/observability/ObservabilityProvider'
import { useModalScreenNames } from '@/platform/dialogNames'
import { trackNavigation } from '@/platform/errorClient'
import { launchSplash } from '@/platform/launchSplash'
import {
  getWispErrorsEnabled,
  useWispErrorsEnabled,
  useWispMetricsEnabled,
} from '@/session/access/observabilitySwitches'
import { StartupSplashShell } from '@/ui/kit/splash/StartupSplashShell'
import { AppProviders } from './AppProviders'
import { completeMigrationBeforeSessionMount } from './completeMigrationBeforeSessionMount'

// Both outlive a remount of the layout.
let mountCount = 0
/**
 * Set before tracking starts and never reset, so that a remount does not track the navigation a
 * second time.
 */
let isNavigationTracked = false

// Created once, so that toggling observability does not re-render the tree below its provider.
const app = <AppProviders />
const noAnalytics = { disabled: true }

export function RootLayout() {
  const areErrorsEnabled = useWispErrorsEnabled()
  const areMetricsEnabled = useWispMetricsEnabled()
  const [areFontsLoaded, fontError] = useFonts(fontFiles)
  const [isStartComplete, setIsStartComplete] = useState(false)
  const container = useNavigationContainerRef()
  useModalScreenNames()

  // The container may be missing on a render, in which case the flag stays unset and a later one
  // can still be tracked.
  useEffect(() => {
    if (!container || isNavigationTracked) return
    isNavigationTracked = true
    trackNavigation(container)
  }, [container])

  // The session must not mount before the migration is complete, so the providers wait for this
  // flag.
  useEffect(() => {
    mountCount += 1
    AppLogger.log(`[RootLayout] Mount #${mountCount}`)
    void completeMigrationBeforeSessionMount().then(() => setIsStartComplete(true))
  }, [])

  useEffect(() => {
    if (fontError) AppLogger.error('[Fonts] Failed to load New UI 2026 font', fontError)
  }, [fontError])

  // Does nothing until errors are enabled, which may also happen later in the run. The getter is
  // passed uncalled, so that the integration can ask for the current value instead of keeping
  // today's.
  useEffect(() => {
    if (!areErrorsEnabled) return
    const config = { ...baseObservabilityConfig, service: getObservabilityService(true) }
    initSentryAelIntegration(config, getWispErrorsEnabled, () => undefined)
  }, [areErrorsEnabled])

  // A font error also ends the wait: the app then starts without its own fonts rather than staying
  // on the splash.
  if (!areFontsLoaded && !fontError) return <StartupSplashShell />
  if (!isStartComplete) return <StartupSplashShell />

  return (
    <AppErrorBoundary uuid="CX5F6400" fallback={<StartFailure />}>
      <ObservabilityProvider
        {...baseObservabilityConfig}
        service={getObservabilityService(areMetricsEnabled)}
        errors={getErrorsConfig(areErrorsEnabled)}
        metrics={getMetricsConfig(areMetricsEnabled)}
        analytics={noAnalytics}
      >
        {app}
      </ObservabilityProvider>
    </AppErrorBoundary>
  )
}

/**
 * The screens that would normally hide the launch splash are gone after a render error. Without
 * this, the splash would stay above the fallback.
 */
function StartFailure() {
  useEffect(() => launchSplash.hide(), [])
  return <AppErrorBoundaryFallback />
}
