import { useFlag } from '@wisp/access'
import { createContext, type ReactNode, useMemo } from 'react'
import type { AnalyticsFns, MetricsFns, ReportsFns } from '@/observability/sinks'

export type AnalyticsSink = Pick<AnalyticsFns, 'action' | 'viewed' | 'modal'>
export type MetricsSink = Pick<MetricsFns, 'increment'>
export type FlagAccess = { useFlag: (name: string) => boolean }

/** The app services that the shared logic uses. A missing sink falls back to the observability library's. */
export type MoneyManagementWisp = {
  reports?: ReportsFns
  metrics?: MetricsSink
  analytics?: AnalyticsSink
  access: FlagAccess
}

const defaultAccess: FlagAccess = { useFlag }

export const MoneyManagementWispContext = createContext<MoneyManagementWisp>({ access: defaultAccess })

type MoneyManagementWispProviderProps = Partial<MoneyManagementWisp> & { children?: ReactNode }

export function MoneyManagementWispProvider({
  reports,
  metrics,
  analytics,
  access = defaultAccess,
  children,
}: MoneyManagementWispProviderProps) {
  // Memoized: every attached component reads this context and would re-render.
  const value = useMemo(
    () => ({ reports, metrics, analytics, access }),
    [reports, metrics, analytics, access],
  )
  return <MoneyManagementWispContext value={value}>{children}</MoneyManagementWispContext>
}
