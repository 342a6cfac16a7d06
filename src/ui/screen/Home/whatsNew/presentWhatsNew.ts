import { randomUUID } from 'expo-crypto'
import type { Analytics } from '@/analytics/useAnalytics'
import { type VisibleWhatsNew, whatsNewStore } from './whatsNewStore'

export type PresentWhatsNewOptions = {
  /** Home shows everything, not only what is new to this device. */
  includeSeenForHome?: boolean
  /** False keeps home free to show it by itself once more. */
  markAutoPresented?: boolean
}

/** Starts a showing; opening the screen is up to the caller. False when there is nothing to show. */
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

/** Home's own showing: once for each load, and never over another one. */
export function maybePresentAutoWhatsNew(
  track: Analytics['track'],
  options: PresentWhatsNewOptions = {},
): boolean {
  const { visibleWhatsNew, hasAutoPresented } = whatsNewStore.getState()
  return !visibleWhatsNew && !hasAutoPresented && presentWhatsNew('home', track, options)
}
