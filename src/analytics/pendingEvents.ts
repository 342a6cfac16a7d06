import { AppLogger } from '@/observability/AppLogger'
import { createUserStorage } from '@/storage/createUserStorage'
import { type AnalyticsEvent, AnalyticsEventsArraySchema } from './AnalyticsEvent'

const storageLimit = 200

const storage = createUserStorage('analytics_events', AnalyticsEventsArraySchema)
const removeStored = storage.remove

/** Unsent events, oldest first; undefined before the first load. Only this module may write the stored list. */
let pending: AnalyticsEvent[] | undefined
let loading: Promise<void> | undefined
/** Counts sign-outs, so that work started before one does not restore the previous user's events. */
let signOuts = 0

// Sign-out removes all user storages. Clear the in-memory list at the same time.
storage.remove = () => {
  signOuts++
  pending = []
  return removeStored()
}

/** Events that are being sent or wait for their retry. */
export const inFlight = new Set<string>()

export async function getPendingEvents(): Promise<AnalyticsEvent[]> {
  loading ??= load()
  await loading
  return pending ?? []
}

async function load(): Promise<void> {
  const stored = await storage.read([])
  pending ??= stored
}

export const isPending = ({ event_id: id }: AnalyticsEvent) =>
  pending?.some((event) => event.event_id === id) ?? false

/** Pending and not in flight. */
export const isWaiting = (event: AnalyticsEvent) => isPending(event) && !inFlight.has(event.event_id)

/** False when the user signed out while the list was loading. */
export async function addPendingEvent(event: AnalyticsEvent): Promise<boolean> {
  const signOutsBefore = signOuts
  await getPendingEvents()
  if (signOuts !== signOutsBefore) return false
  // Use `pending`, not the awaited list: other events from the same tick may have been added since.
  pending = [...(pending ?? []), event]
  await savePendingEvents(pending)
  return true
}

export async function removePendingEvents(sent: readonly AnalyticsEvent[]): Promise<void> {
  const ids = new Set(sent.map((event) => event.event_id))
  pending = pending?.filter((event) => !ids.has(event.event_id))
  await savePendingEvents(pending ?? [])
}

async function savePendingEvents(events: AnalyticsEvent[]): Promise<void> {
  const excess = events.length - storageLimit
  if (excess > 0) {
    AppLogger.warn(
      `[Analytics] Event storage limit exceeded (${events.length} > ${storageLimit}), dropping ${excess} oldest events`,
    )
  }
  try {
    if (events.length === 0) await removeStored()
    else await storage.update(events.slice(-storageLimit))
  } catch (error) {
    AppLogger.warn('[Analytics] Failed to save pending events:', error)
  }
}
