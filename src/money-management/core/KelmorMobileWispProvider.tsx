import { type ReactNode, useMemo } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { appErrorReports } from '@/observability/appErrorReports'
import type { Parameters } from '@/observability/sinks'
import { useWispErrorsEnabled, useWispMetricsEnabled } from '@/session/access/observabilitySwitches'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { type AnalyticsSink, MoneyManagementWispProvider } from './MoneyManagementWispContext'

const access = { useFlag: useHasFeatureFlag }

/** Gives the money-management logic the app's own analytics, reports and flags. */
export function KelmorMobileWispProvider({ children }: { children?: ReactNode }) {
  const { track } = useAnalytics()
  const areLibraryErrorsOn = useWispErrorsEnabled()
  const areLibraryMetricsOn = useWispMetricsEnabled()
  // New sinks would render every bound component.
  const analytics = useMemo(() => createAnalyticsSink(track), [track])
  const metrics = useMemo(() => ({ increment: analytics.action }), [analytics])
  return (
    <MoneyManagementWispProvider
      analytics={analytics}
      reports={areLibraryErrorsOn ? undefined : appErrorReports}
      metrics={areLibraryMetricsOn ? undefined : metrics}
      access={access}
    >
      {children}
    </MoneyManagementWispProvider>
  )
}

type Track = ReturnType<typeof useAnalytics>['track']

function createAnalyticsSink(track: Track): AnalyticsSink {
  const action = (name: string, params?: Parameters): void => {
    // A lost event is no reason to disturb the person who caused it; the queue logs it.
    ;(params ? track(name, params) : track(name)).catch(() => {})
  }
  return {
    action,
    viewed: (name, params) => action(`${name}.viewed`, params),
    modal: (name, params) => action(`${name}.modal`, params),
  }
}
