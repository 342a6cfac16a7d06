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

/** Analytics that add the attached component's scope to each event. The caller's parameters override it. */
export function useAnalytics(): AnalyticsSink {
  const { analytics } = useContext(MoneyManagementWispContext)
  const scope = useScope()
  const library = useLibraryAnalytics()
  return useMemo(() => (analytics ? scopeAnalytics(analytics, scope) : library), [analytics, library, scope])
}

/** Metrics carry no scope: each scope value would create a separate time series. */
export function useMetrics(): MetricsSink {
  const { metrics } = useContext(MoneyManagementWispContext)
  const library = useLibraryMetrics()
  return metrics ?? library
}

/** Error reports that add the attached component's scope. The caller's tags and extras are merged over it. */
export function useReports(): ReportsFns {
  const { reports } = useContext(MoneyManagementWispContext)
  const scope = useScope()
  const library = useLibraryReports()
  return useMemo(() => (reports ? scopeReports(reports, scope) : library), [reports, library, scope])
}

/** Memoized by value: the context object may change on each render, and effects depend on what is built from it. */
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
