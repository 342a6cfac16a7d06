/*
 * Stores each tracked event before sending it, so that it can outlive a lost connection or a
 * restart. `queueEvent` makes the first attempt at once and failed attempts are repeated by timer.
 * Events that are still stored but not in flight are picked up by a drain at startup, every ten
 * seconds and on reconnect. An event id stays in `inFlight` from before its first attempt until
 * the event is delivered, dropped or found to be offline, which keeps a drain from sending it
 * twice.
 */
import { addBreadcrumb } from '@/platform/errorReporting'
import { AppLogger } from '@/observability/AppLogger'
import type { AnalyticsEvent } from './AnalyticsEvent'
import { isAnalyticsVerboseLoggingEnabled } from './isAnalyticsVerboseLoggingEnabled'
import { isInternetAvailable, subscribeToNetworkReconnect } from './networkState'
import {
  addPendingEvent,
  getPendingEvents,
  inFlight,
  isPending,
  isWaiting,
  removePendingEvents,
} from './pendingEvents'
import { sendEventToServer } from './sendEventToServer'

const drainInterval = 10_000
const firstRetryDelay = 1000
const maximumRetries = 3

/** Stores the event until it is delivered or dropped. Resolves to true if the first attempt delivered it. */
export async function queueEvent(event: AnalyticsEvent): Promise<boolean> {
  // Mark it in flight before queueing it, or a concurrent drain could send it too.
  inFlight.add(event.event_id)
  addBreadcrumb({
    category: 'analytics',
    message: event.event_name,
    level: 'info',
    timestamp: event.created,
  })
  const isQueued = await addPendingEvent(event)
  // Started after the event is queued and not awaited. The startup drain skips this event because
  // it is already in flight.
  starting ??= start()
  if (isQueued) return deliver(event, 0)
  inFlight.delete(event.event_id)
  return false
}

async function deliver(event: AnalyticsEvent, retries: number): Promise<boolean> {
  // Offline, the event stays stored but leaves `inFlight`, so a later drain takes it up with a
  // fresh retry count.
  if (!(await isInternetAvailable())) {
    inFlight.delete(event.event_id)
    return false
  }
  const status = await sendEventToServer(event).catch(() => 0)
  const isDelivered = status >= 200 && status < 300
  // With `retries` at 0, 1 and 2 the waits are 1, 2 and 4 seconds, so an event gets four attempts.
  // Its id stays in flight while it waits.
  if (!isDelivered && status !== 400 && retries < maximumRetries) {
    setTimeout(() => void retry(event, retries + 1), firstRetryDelay * 2 ** retries)
    return false
  }
  if (!isDelivered) logDropped(event, status)
  // `removePendingEvents` filters the list before its first await, so no drain can run between
  // these two steps and see the event as waiting.
  inFlight.delete(event.event_id)
  await removePendingEvents([event])
  return isDelivered
}

async function retry(event: AnalyticsEvent, retries: number): Promise<void> {
  // No longer pending if the user has signed out in the meantime.
  if (isPending(event)) await deliver(event, retries)
  else inFlight.delete(event.event_id)
}

function logDropped(event: AnalyticsEvent, status: number): void {
  const fields = {
    event_name: event.event_name,
    schema_version: event.codegen_version,
    response_status: status,
  }
  if (status === 400) AppLogger.error('Analytics: Bad request', fields)
  else AppLogger.warn(`Analytics: Failed to send event after ${maximumRetries} retries`, fields)
}

let starting: Promise<void> | undefined

/** Runs once, on the first event: sends events left over from an earlier run and starts the periodic drain. */
async function start(): Promise<void> {
  try {
    const events = await getPendingEvents()
    if (isAnalyticsVerboseLoggingEnabled()) {
      AppLogger.debug('Analytics: Loaded events from local storage', events, events.length)
    }
    if (events.length > 0) drain('Analytics: Drain failed')
    setInterval(() => {
      if (isAnalyticsVerboseLoggingEnabled()) {
        AppLogger.debug('Analytics: [cron] Processing events from local storage')
      }
      drain('Analytics: [cron] Drain failed')
    }, drainInterval)
    subscribeToNetworkReconnect(() => drain('Analytics: Reconnect flush failed'))
  } catch (error) {
    AppLogger.warn('Could not read events from local storage', error)
  }
}

let draining: Promise<unknown> | undefined

function drain(failureMessage: string): void {
  // A request made during a running drain is ignored. The drain ends after the first attempts,
  // without waiting for their retries.
  draining ??= sendWaiting()
    .catch((error: unknown) => AppLogger.warn(failureMessage, error))
    .finally(() => (draining = undefined))
}

async function sendWaiting(): Promise<void> {
  const waiting = (await getPendingEvents()).filter(isWaiting)
  await Promise.all(
    waiting.map((event) => {
      inFlight.add(event.event_id)
      return deliver(event, 0)
    }),
  )
}
