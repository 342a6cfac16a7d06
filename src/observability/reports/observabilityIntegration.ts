import type { Event } from '@sentry/react'
import type { AnalyticsVerbs } from '../analytics/verbs'
import type { ObservabilityConfig } from '../ObservabilityConfig'
import type { Integration } from './Hub'

const maxTagLength = 200

/** Fills in what only the finished event knows, and lets analytics count the error. */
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

/** The event in the few terms that analytics and the event log know. */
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
