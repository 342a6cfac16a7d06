import type { Breadcrumb, ErrorEvent, Event, EventHint } from '@sentry/react'
import { isExcludedFromCrashReports } from '../excludeFromCrashReports'

/** Why an event will be dropped, or undefined if it will be sent. */
export function getDropReason(_event: Event, hint: EventHint): string | undefined {
  return isExcludedFromCrashReports(hint.originalException) ? 'reported elsewhere' : undefined
}

/** The final filter: drops excluded errors, and strips URL parameters and all headers except User-Agent. */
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

/** Strips query strings and fragments from breadcrumb URLs, and the arguments from console breadcrumbs. */
export function beforeBreadcrumb({ data, ...breadcrumb }: Breadcrumb): Breadcrumb {
  if (!data || breadcrumb.category === 'console') return breadcrumb
  const cleaned = Object.entries(data).map(([name, value]: [string, unknown]) => [
    name,
    addressFields.includes(name) && typeof value === 'string' ? withoutParameters(value) : value,
  ])
  return { ...breadcrumb, data: Object.fromEntries(cleaned) as Record<string, unknown> }
}

const withoutParameters = (address: string) => address.replace(/[?#].*$/s, '')
