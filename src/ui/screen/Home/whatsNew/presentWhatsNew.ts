import { randomUUID } from 'expo-crypto'
import type { Analytics } from '@/analytics/useAnalytics'
import { type VisibleWhatsNew, whatsNewStore } from './whatsNewStore'

export type PresentWhatsNewOptions = {
  /** Home shows all items, not only those unseen on this device. */
  includeSeenForHome?: boolean
  /** If false, home may still auto-present again. */
  markAutoPresented?: boolean
}

/** Starts a presentation; the caller opens the screen. Returns false if there is nothing to show. */
export function presentWhatsNew(
  source: VisibleWhatsNew['source'],
  track: Analytics['track'],
  { includeSeenForHome = false, markAutoPresented = true }: PresentWhatsNewOptions = {},
): boolean {
  const state = whatsNewStore.getState()
  const items = source !== 'home' || includeSeenForHome ? state.allItems : state.unseenItems
  if (items.length === 0) return false
  const flowId = randomUUID()
  whatsNewStore.set({
    ...state,
    visibleWhatsNew: { title: state.title, items, source, flowId, viewedAtMs: Date.now() },
    hasAutoPresented: state.hasAutoPresented || (source === 'home' && markAutoPresented),
  })
  void track('whats_new_pop_up.viewed', {
    flow_id: flowId,
    source,
    item_ids: items.map(({ itemId }) => itemId),
  })
  return true
}

/** Home's automatic presentation: once per load, and never while another one is visible. */
export function maybePresentAutoWhatsNew(
  track: Analytics['track'],
  options: PresentWhatsNewOptions = {},
): boolean {
  const { visibleWhatsNew, hasAutoPresented } = whatsNewStore.getState()
  return !visibleWhatsNew && !hasAutoPresented && presentWhatsNew('home', track, options)
}
