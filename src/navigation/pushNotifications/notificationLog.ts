/*
 * Keeps a short on-device history of received and tapped notifications, reduced to flags, key
 * names and a resource path. Payloads are reduced before they are stored and checked again
 * whenever they are read, so entries in an older form come out in the same shape. Appends, reads
 * and clears share one queue, because an append is a read followed by a write of the whole list.
 * Storage failures are logged and do not reach the caller.
 */
import { z } from 'zod'
import { AppLogger } from '@/observability/AppLogger'
import type { PhoneNotification } from '@/platform/notifications.types'
import { createDeviceStorage } from '@/storage/createDeviceStorage'
import { inOrder } from '@/storage/inOrder'
import { isPlainRecord } from '@/transport/http/json'
import { getUrlDiagnostics, sanitizeResourcePath } from '../deepLinks/urlDiagnostics'

export type NotificationLogPayload = Omit<PhoneNotification, 'id'>

const SafePayloadSchema = z.object({
  has_title: z.boolean(),
  has_body: z.boolean(),
  has_url: z.boolean(),
  has_account: z.boolean(),
  resource_path: z.string().optional(),
  data_keys: z.array(z.string()),
  trigger_payload_keys: z.array(z.string()),
})

/** The log survives sign-out, so it keeps a notification's shape and none of its content. */
export type SafeNotificationPayload = z.infer<typeof SafePayloadSchema>

export type NotificationLogEntry = {
  timestamp: string
  type: 'received' | 'tapped'
  payload: SafeNotificationPayload
}

const maxEntries = 20
const maxKeys = 20

/**
 * The payload stays `unknown` here so that entries in an older form still pass;
 * `sanitizeStoredPayload` deals with them after reading.
 */
const storage = createDeviceStorage(
  'debug_notification_log',
  z.array(z.object({ timestamp: z.string(), type: z.enum(['received', 'tapped']), payload: z.unknown() })),
)
// Each append rewrites the whole list.
const queue = inOrder()

export const buildLogPayload = ({ id: _id, ...payload }: PhoneNotification): NotificationLogPayload => payload

const asRecord = (value: unknown) => (isPlainRecord(value) ? value : {})
const isText = (value: unknown) => typeof value === 'string'
const hasText = (value: unknown) => isText(value) && value !== ''
/**
 * Sorting comes before the cut, so a record with 25 keys keeps the first 20 in sorted order,
 * whatever order they arrived in.
 */
const keysOf = (record: object) => Object.keys(record).sort().slice(0, maxKeys)

function toSafePayload(payload: unknown): SafeNotificationPayload {
  const { title, body, data, triggerPayload } = asRecord(payload)
  const sources = [asRecord(data), asRecord(triggerPayload)] as const
  // `data` is searched before `triggerPayload`, and a `url` that is not a string is passed over.
  const url = sources.map((source) => source.url).find(isText)
  return {
    has_title: hasText(title),
    has_body: hasText(body),
    has_url: hasText(url),
    has_account: sources.some(({ account }) => isText(account)),
    resource_path: getUrlDiagnostics(url).resourcePath,
    data_keys: keysOf(sources[0]),
    trigger_payload_keys: keysOf(sources[1]),
  }
}

/** Older versions of the app stored whole notifications. */
function sanitizeStoredPayload(payload: unknown): SafeNotificationPayload {
  const { data: safe } = SafePayloadSchema.safeParse(payload)
  // Only payloads that fail the schema are reduced from scratch. Doing so to a safe one would lose
  // its flags: it has no `title`, so `has_title` would turn false.
  if (!safe) return toSafePayload(payload)
  return {
    ...safe,
    resource_path: sanitizeResourcePath(safe.resource_path),
    data_keys: safe.data_keys.slice(0, maxKeys),
    trigger_payload_keys: safe.trigger_payload_keys.slice(0, maxKeys),
  }
}

async function readEntries(): Promise<NotificationLogEntry[]> {
  const entries = await storage.read([])
  return entries.map((entry) => ({ ...entry, payload: sanitizeStoredPayload(entry.payload) }))
}

/** Never rejects. */
export async function appendNotificationLogEntry(
  type: NotificationLogEntry['type'],
  payload: NotificationLogPayload,
): Promise<void> {
  try {
    // The entry is built before queueing, so its timestamp is the time of the call, not of the
    // write.
    const entry = { timestamp: new Date().toISOString(), type, payload: toSafePayload(payload) }
    // The read belongs inside the queued task: two appends that read the same list first would
    // each write it back without the other's entry. The rewrite also replaces older entries with
    // their reduced form, and with 20 stored, the new entry pushes out the last.
    await queue(async () => storage.update([entry, ...(await readEntries())].slice(0, maxEntries)))
  } catch (error) {
    AppLogger.error('[NotificationLog] Failed to append log entry:', error)
  }
}

/** Newest first. Never rejects. */
export async function readNotificationLog(): Promise<NotificationLogEntry[]> {
  try {
    // The `await` is needed for the `catch` below to see a rejection.
    return await queue(readEntries)
  } catch (error) {
    AppLogger.error('[NotificationLog] Failed to read log:', error)
    return []
  }
}

/** Never rejects. */
export async function clearNotificationLog(): Promise<void> {
  try {
    // Outside the queue, a removal could fall between an append's read and write, and the old
    // entries would come back.
    await queue(() => storage.remove())
  } catch (error) {
    AppLogger.error('[NotificationLog] Failed to clear log:', error)
  }
}
