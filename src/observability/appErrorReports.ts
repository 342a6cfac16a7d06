import { captureException, withScope } from '@/platform/errorReporting'
import type { ReportOptions, ReportsFns } from './sinks'

const reportAt =
  (level: 'error' | 'warning') =>
  (errorOrMessage: unknown, { project, tags, extras }: ReportOptions = {}): void =>
    withScope((scope) => {
      scope.setLevel(level).setTags({ ...(project && { project }), ...tags })
      scope.setExtras(extras ?? {})
      captureException(typeof errorOrMessage === 'string' ? new Error(errorOrMessage) : errorOrMessage)
    })

/** Reports through the app's crash reporter, for when the observability library's own reports are switched off. */
export const appErrorReports: ReportsFns = { error: reportAt('error'), warning: reportAt('warning') }
