import { createStore } from '@/storage/createStore'

export type WhatsNewItem = {
  itemId: string
  title: string
  /** Markdown. */
  body: string
}

/** What the screen shows from its opening to its end. */
export type VisibleWhatsNew = {
  title: string
  items: readonly WhatsNewItem[]
  source: 'home' | 'settings'
  /** Joins the events of one showing. */
  flowId: string
  viewedAtMs: number
}

type WhatsNewState = {
  /** The latest load; an earlier one drops its result. */
  loadRequestId: number
  title: string
  allItems: readonly WhatsNewItem[]
  unseenItems: readonly WhatsNewItem[]
  visibleWhatsNew: VisibleWhatsNew | null
  /** Home has shown it since the last load: it does so once. */
  hasAutoPresented: boolean
  /** Home has not tried yet since the last load. */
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
