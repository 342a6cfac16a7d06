import { getRandomValues } from 'expo-crypto'
import { LogBox } from 'react-native'
import { registerAnalyticsBackgroundTask } from '@/analytics/backgroundFlush'
import { runMigration } from '@/carry-over/runMigration'
import { redirectSystemPath } from '@/navigation/deepLinks/redirectSystemPath'
import { watchBrowserBack } from '@/navigation/holdBrowserBack'
import { startObservability } from '@/observability/startObservability'
import { watchIncomingLinks } from '@/platform/incomingLinks'
import { launchSplash } from '@/platform/launchSplash'
import { getUserAgent } from '@/transport/http/getUserAgent'
import { registerWidgetConfigurationScreen } from '@/ui/screen/TodayWidget/configuration/registerWidgetConfigurationScreen'
import { initTodayWidget } from '../todayWidget/initTodayWidget'
import { polyfillDocument } from './polyfillDocument'

/** Runs once, while the app's code loads and before anything renders. */
export function startApp(): void {
  launchSplash.keep()
  startObservability({ getUserAgent })
  void registerAnalyticsBackgroundTask()
  LogBox.ignoreAllLogs()
  // The phone's JavaScript engine has no cryptographically secure random numbers.
  globalThis.crypto ??= { getRandomValues } as unknown as Crypto
  polyfillDocument()
  watchBrowserBack()
  watchIncomingLinks(redirectSystemPath)
  initTodayWidget()
  // Not `runMigration` itself: reading it would run its modules at every start, before the app's own.
  registerWidgetConfigurationScreen(() => runMigration())
}
