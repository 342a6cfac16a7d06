import { useContext, useMemo } from 'react'
import type { ReportOptions, ReportsFns } from '@/observability/sinks'
import { useAnalytics as useLibraryAnalytics } from '@/observability/useAnalytics'
import { useMetrics as useLibraryMetrics } from '@/observability/useMetrics'
import { useReports as useLibraryReports } from '@/observability/useReports'
import {
  type AnalyticsSink,
  type MetricsSink,
  MoneyManagementWispContext,
} from './MoneyManagementWispContext'
import { type ObservabilityScope, ObservabilityScopeContext } from './ObservabilityScopeContext'

/** Analytics that say which binding they come from. What the caller says about itself wins. */
export function useAnalytics(): AnalyticsSink {
  const { analytics } = useContext(MoneyManagementWispContext)
  const scope = useScope()
  const library = useLibraryAnalytics()
  return useMemo(() => (analytics ? scopeAnalytics(analytics, scope) : library), [analytics, library, scope])
}

/** Metrics carry no scope: each of its values would be a series of its own. */
export function useMetrics(): MetricsSink {
  const { metrics } = useContext(MoneyManagementWispContext)
  const library = useLibraryMetrics()
  return metrics ?? library
}

/** Error reports that say which binding they come from; the caller's tags and extras are added, and win. */
export function useReports(): ReportsFns {
  const { reports } = useContext(MoneyManagementWispContext)
  const scope = useScope()
  const library = useLibraryReports()
  return useMemo(() => (reports ? scopeReports(reports, scope) : library), [reports, library, scope])
}

/** Bindings make their scope anew on each render; effects depend on what is built from it. */
function useScope(): ObservabilityScope {
  const { project, uuid, component, headlessComponent } = useContext(ObservabilityScopeContext)
  return useMemo(
    () => ({
      ...(project !== undefined && { project }),
      ...(uuid !== undefined && { uuid }),
      ...(component !== undefined && { component }),
      ...(headlessComponent !== undefined && { headlessComponent }),
    }),
    [project, uuid, component, headlessComponent],
  )
}

const scopeAnalytics = (sink: AnalyticsSink, scope: ObservabilityScope): AnalyticsSink => ({
  action: (name, params) => sink.action(name, { ...scope, ...params }),
  viewed: (name, params) => sink.viewed(name, { ...scope, ...params }),
  modal: (name, params) => sink.modal(name, { ...scope, ...params }),
})

function scopeReports(sink: ReportsFns, { project, ...extras }: ObservabilityScope): ReportsFns {
  const within = (options?: ReportOptions | null): ReportOptions => ({
    ...(project !== undefined && { project }),
    ...options,
    tags: { ...(extras.uuid !== undefined && { attachUuid: extras.uuid }), ...options?.tags },
    extras: { ...extras, ...options?.extras },
  })
  return {
    error: (errorOrMessage, options) => sink.error(errorOrMessage, within(options)),
    warning: (errorOrMessage, options) => sink.warning(errorOrMessage, within(options)),
  }
}
