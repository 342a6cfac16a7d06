import { config } from 'rxjs'
import { startErrorClient } from '@/platform/errorClient'
import { captureException } from '@/platform/errorReporting'
import { AppLogger } from './AppLogger'
import { createReactNativeObservabilityFetch } from './createReactNativeObservabilityFetch'
import { getEnvironment } from './getEnvironment'
import { beforeBreadcrumb, beforeSend } from './reports/errorFilter'
import { reportingProjects } from './reports/reportingProjects'
import { setObservabilityFetch } from './sendSoon'

/** Call once, when the app's code loads and before anything can fail. */
export function startObservability({ getUserAgent }: { getUserAgent: () => string }): void {
  setObservabilityFetch(createReactNativeObservabilityFetch(getUserAgent))
  startErrorClient({
    dsn: reportingProjects['mobile_apps'],
    environment: getEnvironment(),
    beforeBreadcrumb,
    beforeSend,
  })
  // By default an exception in a subscriber is thrown again in a timer, which closes the app on a phone.
  config.onUnhandledError = (error) => {
    AppLogger.error('[Observability] A subscriber threw an exception', error)
    captureException(error)
  }
}
