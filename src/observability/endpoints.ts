import { settings } from '@/platform/settings'

const base = `${settings.observability}/observability`

/** Where the observability service takes what. */
export const endpoints = {
  events: `${base}/events`,
  metrics: `${base}/metrics`,
  /** The event log: errors and metrics beside the product events, for questions that need both. */
  eventLogErrors: `${base}/event_log/errors`,
  eventLogMetrics: `${base}/event_log/metrics`,
  legacyEvents: process.env.EXPO_PUBLIC_LEGACY_TRACKING_URL ?? 'https://q.zorvak.com/',
}

/** A project's destination for error reports. The key only names the app; it opens nothing. */
export function reportDestination(projectNumber: number): string {
  const { protocol, host } = new URL(base)
  return `${protocol}//tillbook@${host}/observability/${projectNumber}`
}
