import type { AnalyticsEvent } from './AnalyticsEvent'
import { getPendingEvents, inFlight, isWaiting, removePendingEvents } from './pendingEvents'
import { sendEventToServer } from './sendEventToServer'

const chunkSize = 10

export type BatchResult = { sentCount: number; failedCount: number }

/** Sends what waits, once each, ten at a time. What fails stays for the next run. */
export async function sendPendingEventsBatch(): Promise<BatchResult> {
  const events = await getPendingEvents()
  const result: BatchResult = { sentCount: 0, failedCount: 0 }
  for (let start = 0; start < events.length; start += chunkSize) {
    // The app's own queue may have taken or delivered some meanwhile, and a sign-out removes them all.
    const chunk = events.slice(start, start + chunkSize).filter(isWaiting)
    const sent = await sendChunk(chunk)
    result.sentCount += sent.length
    result.failedCount += chunk.length - sent.length
  }
  return result
}

async function sendChunk(chunk: AnalyticsEvent[]): Promise<AnalyticsEvent[]> {
  for (const event of chunk) inFlight.add(event.event_id)
  const statuses = await Promise.all(chunk.map((event) => sendEventToServer(event).catch(() => 0)))
  for (const event of chunk) inFlight.delete(event.event_id)
  const sent = chunk.filter((_event, index) => isDone(statuses[index] ?? 0))
  await removePendingEvents(sent)
  return sent
}

/** Delivered, or refused for good: sending the same event again would not help. */
const isDone = (status: number) => (status >= 200 && status < 300) || (status >= 400 && status < 500)
