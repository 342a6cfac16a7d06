/*
 * Connects the app's services to the context that the money-management hooks read. Events go to
 * the app's `track`, with a suffix for views and modals. Reports and metrics go to the app too,
 * unless their library switch is on: then that sink is left undefined and the library's takes
 * over.
 */
import { type ReactNode, useMemo } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { appErrorReports } from '@/observability/appErrorReports'
import type { Parameters } from '@/observability/sinks'
import { useWispErrorsEnabled, useWispMetricsEnabled } from '@/session/access/observabilitySwitches'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { type AnalyticsSink, MoneyManagementWispProvider } from './MoneyManagementWispContext'

/**
 * Kept outside the component so that its identity stays the same; a new object per render would
 * defeat the memoized context value.
 */
const access = { useFlag: useHasFeatureFlag }

/** Gives the money-management logic the app's own analytics, reports and flags. */
export function KelmorMobileWispProvider({ children }: { children?: ReactNode }) {
  const { track } = useAnalytics()
  const areLibraryErrorsOn = useWispErrorsEnabled()
  const areLibraryMetricsOn = useWispMetricsEnabled()
  // Memoized: new sinks would re-render every attached component.
  const analytics = useMemo(() => createAnalyticsSink(track), [track])
  // A metric is tracked as an ordinary event under its own name, without a suffix.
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
    // A failed event must not disturb the user; the analytics queue logs the failure.
    ;(params ? track(name, params) : track(name)).catch(() => {})
  }
  return {
    action,
    // `viewed('cards')` is tracked as `cards.viewed`.
    viewed: (name, params) => action(`${name}.viewed`, params),
    modal: (name, params) => action(`${name}.modal`, params),
  }
}
