import { getRandomValues } from 'expo-crypto'
import { LogBox } from 'react-native'
import { registerAnalyticsBackgroundTask } from '@/analytics/backgroundFlush'
import { startObservability } from '@/observability/startObservability'
import { launchSplash } from '@/platform/launchSplash'
import { getUserAgent } from '@/transport/http/getUserAgent'
import { initTodayWidget } from '@/ui/screen/TodayWidget/initTodayWidget'
import { registerWidgetConfigurationScreen } from '@/ui/screen/TodayWidget/registerWidgetConfigurationScreen'
import { polyfillDocument } from './polyfillDocument'

/** What must happen once, while the app's code loads. Nothing has been drawn yet. */
export function startApp(): void {
  startObservability({ getUserAgent })
  launchSplash.keep()
  void registerAnalyticsBackgroundTask()
  LogBox.ignoreAllLogs()
  // The phone's engine has no random numbers that a key could be made of.
  globalThis.crypto ??= { getRandomValues } as unknown as Crypto
  polyfillDocument()
  initTodayWidget()
  registerWidgetConfigurationScreen()
}
