import { withoutNulls } from '@/utils/withoutNulls'
import type { WhatsNewQuery } from './useWhatsNewQuery.generated'
import { getViewedItemIds, isInitialized, markInitialized, saveItemsViewed } from './whatsNewStorage'
import type { WhatsNewItem } from './whatsNewStore'

export type WhatsNewContent = NonNullable<WhatsNewQuery['v1TillbookMobileUiWhatsNew']>['content']

export type ProcessedWhatsNew = {
  title: string
  allItems: readonly WhatsNewItem[]
  unseenItems: readonly WhatsNewItem[]
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : '')

/** Finds the items unseen on this device. On a device's first load, all current items count as seen. */
export async function processWhatsNewContent(
  content: WhatsNewContent | undefined,
): Promise<ProcessedWhatsNew> {
  const isKnownDevice = await isInitialized()
  // Home opens the items by itself, so one without an id or any text must not count as new.
  const allItems = withoutNulls(content?.whatsNewItems)
    .map(({ itemId, title, body }) => ({ itemId, title: textOf(title), body: textOf(body) }))
    .filter(({ itemId, title, body }) => textOf(itemId) && (title || body))
  if (!isKnownDevice) {
    // Order matters: a device marked as initialized without its viewed items would treat them all as new.
    if (allItems.length > 0) await saveItemsViewed(allItems.map(({ itemId }) => itemId))
    await markInitialized()
  }
  if (!content || allItems.length === 0) return { title: '', allItems: [], unseenItems: [] }
  const viewed = isKnownDevice ? await getViewedItemIds() : null
  const unseenItems = viewed ? allItems.filter(({ itemId }) => !viewed.has(itemId)) : []
  return { title: content.title ?? '', allItems, unseenItems }
}
