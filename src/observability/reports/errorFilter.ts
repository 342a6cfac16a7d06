import type { Breadcrumb, ErrorEvent, Event, EventHint } from '@sentry/react'
import { isExcludedFromCrashReports } from '../excludeFromCrashReports'

/** Why an event will not be sent, or nothing if it will. */
export function getDropReason(_event: Event, hint: EventHint): string | undefined {
  return isExcludedFromCrashReports(hint.originalException) ? 'reported elsewhere' : undefined
}

/** The last word on every event: what is dropped, and that no address takes its parameters along. */
export function beforeSend(event: ErrorEvent, hint: EventHint): ErrorEvent | null {
  if (getDropReason(event, hint)) return null
  if (!event.request) return event
  const { url, headers } = event.request
  const agent = headers?.['User-Agent']
  return {
    ...event,
    request: {
      ...(url && { url: withoutParameters(url) }),
      ...(agent && { headers: { 'User-Agent': agent } }),
    },
  }
}

const addressFields = ['url', 'from', 'to']

/** The steps before an error name the pages and requests, not what was asked of them, nor what log lines carry. */
export function beforeBreadcrumb({ data, ...breadcrumb }: Breadcrumb): Breadcrumb {
  if (!data || breadcrumb.category === 'console') return breadcrumb
  const cleaned = Object.entries(data).map(([name, value]: [string, unknown]) => [
    name,
    addressFields.includes(name) && typeof value === 'string' ? withoutParameters(value) : value,
  ])
  return { ...breadcrumb, data: Object.fromEntries(cleaned) as Record<string, unknown> }
}

const withoutParameters = (address: string) => address.replace(/[?#].*$/s, '')
