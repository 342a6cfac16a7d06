import { z } from 'zod'
import { createDeviceStorage } from '@/storage/createDeviceStorage'
import { StorageDataError, StorageKeyNotFoundError } from '@/storage/storageErrors'
import type { TypedStorage } from '@/storage/typedStorage'

const initialized = createDeviceStorage('whats_new_is_initialized', z.boolean())
const viewedItemIds = createDeviceStorage('whats_new_viewed_item_ids', z.array(z.string()))
const forceAutoPresent = createDeviceStorage('whats_new_force_auto_present_on_next_launch', z.boolean())

/** Treats unreadable data as absent; otherwise What’s New would never load again. */
async function readOr<Value>(storage: TypedStorage<Value>, absent: Value): Promise<Value> {
  try {
    return await storage.read()
  } catch (error) {
    if (error instanceof StorageKeyNotFoundError || error instanceof StorageDataError) return absent
    throw error
  }
}

/** Whether this device has loaded What’s New before. */
export const isInitialized = () => readOr(initialized, false)

export const markInitialized = () => initialized.update(true)

export const getViewedItemIds = async (): Promise<Set<string>> => new Set(await readOr(viewedItemIds, []))

export async function saveItemsViewed(itemIds: readonly string[]): Promise<void> {
  await viewedItemIds.update([...new Set([...(await getViewedItemIds()), ...itemIds])])
}

export const shouldForceAutoPresentOnNextLaunch = () => forceAutoPresent.read(false)

export const clearForceAutoPresentOnNextLaunch = () => forceAutoPresent.remove()

/** For testing the app: shows all items again on the next launch. */
export async function armWhatsNewForNextAppLaunch(): Promise<void> {
  await viewedItemIds.remove()
  await forceAutoPresent.update(true)
}
