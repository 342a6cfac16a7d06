import type { Analytics } from '@/analytics/useAnalytics'
import { AppLogger } from '@/observability/AppLogger'
import { StorageDataError } from '@/storage/storageErrors'
import { saveItemsViewed } from './whatsNewStorage'
import { whatsNewStore } from './whatsNewStore'

/** Ends the presentation and saves its items as viewed. Nothing is auto-presented until that write has finished. */
export async function dismissVisibleWhatsNew(track: Analytics['track']): Promise<void> {
  const { visibleWhatsNew: shown } = whatsNewStore.getState()
  if (!shown) return
  void track('whats_new_pop_up.dismissed', {
    flow_id: shown.flowId,
    flow_elapsed_time: Math.max(0, (Date.now() - shown.viewedAtMs) / 1000),
  })
  const seen = shown.items.map(({ itemId }) => itemId)
  try {
    await saveItemsViewed(seen)
  } catch (error) {
    if (!(error instanceof StorageDataError)) {
      AppLogger.error('[WhatsNew] Failed to persist viewed items', { error })
    }
  }
  const state = whatsNewStore.getState()
  // The user may have reopened it in the meantime.
  const isOver = state.visibleWhatsNew?.flowId === shown.flowId
  whatsNewStore.set({
    ...state,
    unseenItems: state.unseenItems.filter(({ itemId }) => !seen.includes(itemId)),
    visibleWhatsNew: isOver ? null : state.visibleWhatsNew,
  })
}
