import { createStore } from '@/storage/createStore'

export type WhatsNewItem = {
  itemId: string
  title: string
  /** Markdown. */
  body: string
}

/** The content of one presentation, from opening to dismissal. */
export type VisibleWhatsNew = {
  title: string
  items: readonly WhatsNewItem[]
  source: 'home' | 'settings'
  /** Links the analytics events of one presentation. */
  flowId: string
  viewedAtMs: number
}

type WhatsNewState = {
  /** The id of the latest load; earlier loads discard their results. */
  loadRequestId: number
  title: string
  allItems: readonly WhatsNewItem[]
  unseenItems: readonly WhatsNewItem[]
  visibleWhatsNew: VisibleWhatsNew | null
  /** Whether home has auto-presented since the last load, which it does only once. */
  hasAutoPresented: boolean
  /** True until home first tries to auto-present after a load. */
  isColdStart: boolean
  isLoading: boolean
}

export const emptyWhatsNew: WhatsNewState = {
  loadRequestId: 0,
  title: '',
  allItems: [],
  unseenItems: [],
  visibleWhatsNew: null,
  hasAutoPresented: false,
  isColdStart: true,
  isLoading: false,
}

export const whatsNewStore = createStore(emptyWhatsNew)

export const resetWhatsNew = () => whatsNewStore.reset()
