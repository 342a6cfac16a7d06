import { settings } from '@/platform/settings'

const base = `${settings.observability}/observability`

/** The observability service's endpoints. */
export const endpoints = {
  events: `${base}/events`,
  metrics: `${base}/metrics`,
  /** The event log stores errors and metrics alongside product events, so that they can be queried together. */
  eventLogErrors: `${base}/event_log/errors`,
  eventLogMetrics: `${base}/event_log/metrics`,
  legacyEvents: process.env.EXPO_PUBLIC_LEGACY_TRACKING_URL ?? 'https://q.zorvak.com/',
}

/** A project's DSN for error reports. Its key only identifies the app and is not a secret. */
export function reportDestination(projectNumber: number): string {
  const { protocol, host } = new URL(base)
  return `${protocol}//tillbook@${host}/observability/${projectNumber}`
}
