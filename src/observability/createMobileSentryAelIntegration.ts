/*
 * Wraps the event log's integration so that it sees copies of error reports while the crash
 * reporter keeps the originals. Each report passes a filter, is copied, goes to the event log and
 * is then returned as it came.
 */
import type { Event } from '@sentry/react'
import type { ObservabilityConfig } from './ObservabilityConfig'
import { getDropReason } from './reports/errorFilter'
import type { Integration } from './reports/Hub'
import { SentryAelIntegration } from './reports/SentryAelIntegration'

/** Copies the crash reporter's errors to the event log while `isEnabled` returns true. Reports are not modified. */
export function createMobileSentryAelIntegration(
  config: ObservabilityConfig,
  isEnabled: () => boolean,
  onForwarded: () => void,
): Integration {
  const eventLog = new SentryAelIntegration(config)
  return {
    name: eventLog.name,
    setupOnce: () => eventLog.setupOnce(),
    processEvent(event, hint) {
      // Errors have no `type`, while transactions do. A report with a drop reason is not copied
      // either.
      if (!isEnabled() || event.type !== undefined || getDropReason(event, hint)) return event
      eventLog.processEvent(copyOf(event), hint)
      onForwarded()
      return event
    },
  }
}

/**
 * Copies the report and its exception list, so removing an entry leaves the original intact. The
 * entries themselves are still shared.
 */
function copyOf(event: Event): Event {
  const { exception } = event
  if (!exception) return { ...event }
  return { ...event, exception: { ...exception, ...(exception.values && { values: [...exception.values] }) } }
}
