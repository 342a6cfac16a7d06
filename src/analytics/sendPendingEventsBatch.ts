import type { AnalyticsEvent } from './AnalyticsEvent'
import { getPendingEvents, inFlight, isWaiting, removePendingEvents } from './pendingEvents'
import { sendEventToServer } from './sendEventToServer'

const chunkSize = 10

export type BatchResult = { sentCount: number; failedCount: number }

/** Tries each pending event once, ten at a time. Failed events stay queued for the next run. */
export async function sendPendingEventsBatch(): Promise<BatchResult> {
  const events = await getPendingEvents()
  const result: BatchResult = { sentCount: 0, failedCount: 0 }
  for (let start = 0; start < events.length; start += chunkSize) {
    // The foreground queue may have picked up or delivered some in the meantime, and a sign-out removes them all.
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

/** Delivered or permanently rejected: retrying would not help. */
const isDone = (status: number) => (status >= 200 && status < 300) || (status >= 400 && status < 500)
