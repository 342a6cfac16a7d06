import { AppLogger } from '@/observability/AppLogger'
import { secureStore } from '@/platform/secureStore'
import { getStorageKeyKind } from './getStorageKeyKind'
import { inOrder } from './inOrder'
import { secureStoreOptions } from './secureStoreOptions'
import { getErrorKind } from './storageErrors'

// Written over a value that could not be deleted.
const tombstone = '__DELETED__'

const queues = new Map<string, ReturnType<typeof inOrder>>()

/** Writes to one key are made in call order, or a credential could land after the sign-out that deleted it. */
function queueOf(key: string): ReturnType<typeof inOrder> {
  const queue = queues.get(key) ?? inOrder()
  queues.set(key, queue)
  return queue
}

/** Resolves to the stored string, or null. Rejects if the secure store fails. */
export async function getStorageState(key: string): Promise<string | null> {
  const value = await secureStore.getItem(key, secureStoreOptions)
  return value === tombstone ? null : value
}

/** Deletes an item. Unlike `setStorageItemAsync`, rejects on failure. For sign-out. */
export function deleteStorageItem(key: string): Promise<void> {
  return queueOf(key)(() => secureStore.deleteItem(key, secureStoreOptions))
}

/** Writes an item. Unlike `setStorageItemAsync`, rejects on failure. */
export function writeStorageItem(key: string, value: string): Promise<void> {
  return queueOf(key)(() => secureStore.setItem(key, value, secureStoreOptions))
}

/** Writes an item, or deletes it if the value is null or undefined. Never rejects: failures are logged. */
export function setStorageItemAsync(key: string, value: string | null | undefined): Promise<void> {
  return queueOf(key)(() => (value === null || value === undefined ? deleteOrBury(key) : write(key, value)))
}

async function write(key: string, value: string): Promise<void> {
  try {
    await secureStore.setItem(key, value, secureStoreOptions)
  } catch (error) {
    AppLogger.error('[SecureStore] Failed to write value', error, { key_kind: getStorageKeyKind(key) })
  }
}

async function deleteOrBury(key: string): Promise<void> {
  try {
    await secureStore.deleteItem(key, secureStoreOptions)
  } catch (deleteError) {
    const fields = { key_kind: getStorageKeyKind(key), delete_error_kind: getErrorKind(deleteError) }
    try {
      await secureStore.setItem(key, tombstone, secureStoreOptions)
      AppLogger.warn('[SecureStore] Delete failed; tombstone persisted', fields)
    } catch (error) {
      AppLogger.error('[SecureStore] Delete and tombstone fallback failed', error, fields)
    }
  }
}
