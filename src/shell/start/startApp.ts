import { getRandomValues } from 'expo-crypto'
import { LogBox } from 'react-native'
import { registerAnalyticsBackgroundTask } from '@/analytics/backgroundFlush'
import { watchBrowserBack } from '@/navigation/holdBrowserBack'
import { startObservability } from '@/observability/startObservability'
import { getUserAgent } from '@/transport/http/getUserAgent'
import { initTodayWidget } from '@/ui/screen/TodayWidget/initTodayWidget'
import { polyfillDocument } from './polyfillDocument'

/** What must happen once, while the app's code loads. Nothing of it has been drawn yet. */
export function startApp(): void {
  startObservability({ getUserAgent })
  void registerAnalyticsBackgroundTask()
  LogBox.ignoreAllLogs()
  // The phone's engine has no random numbers that a key could be made of.
  globalThis.crypto ??= { getRandomValues } as unknown as Crypto
  polyfillDocument()
  watchBrowserBack()
  initTodayWidget()
}
