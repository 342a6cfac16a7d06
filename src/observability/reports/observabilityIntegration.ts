import type { Event } from '@sentry/react'
import type { AnalyticsVerbs } from '../analytics/verbs'
import type { ObservabilityConfig } from '../ObservabilityConfig'
import type { Integration } from './Hub'

const maxTagLength = 200

/** Adds tags derived from the finished event, and tracks the error as an analytics event. */
export function observabilityIntegration(
  config: ObservabilityConfig,
  analytics: Pick<AnalyticsVerbs, 'track'>,
): Integration {
  return {
    name: 'Observability',
    processEvent(event) {
      if (event.type) return event
      analytics.track(config, 'frontend.observability.error', errorParameters(event))
      return { ...event, tags: { ...event.tags, ...describe(event) } }
    },
  }
}

/** The fields of an error event that are sent to analytics and the event log. */
export function errorParameters(event: Event) {
  const { service, release, project, error_issue_id, error_issue_url } = event.tags ?? {}
  return { service, release, project, error_issue_id, error_issue_url, ...describe(event) }
}

function describe(event: Event) {
  const exception = event.exception?.values?.at(-1)
  return {
    error_message: (exception?.value ?? event.message ?? '<unknown>').slice(0, maxTagLength),
    error_handled: String(exception?.mechanism?.handled ?? true),
  }
}
