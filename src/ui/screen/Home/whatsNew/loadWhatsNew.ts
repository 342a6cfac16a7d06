import { AppLogger } from '@/observability/AppLogger'
import { StorageDataError } from '@/storage/storageErrors'
import {
  type ProcessedWhatsNew,
  processWhatsNewContent,
  type WhatsNewContent,
} from './processWhatsNewContent'
import { emptyWhatsNew, whatsNewStore } from './whatsNewStore'

// Not counted in the store: a reset would let a load that still runs pass for a later one.
let loads = 0

/** Takes content in, so that home may show it once. Null when something newer came in between, or it failed. */
export async function loadWhatsNew(content: WhatsNewContent | undefined): Promise<ProcessedWhatsNew | null> {
  const loadRequestId = ++loads
  const isCurrent = () => whatsNewStore.getState().loadRequestId === loadRequestId
  whatsNewStore.set({ ...emptyWhatsNew, loadRequestId, isLoading: true })
  try {
    const processed = await processWhatsNewContent(content)
    if (!isCurrent()) return null
    whatsNewStore.set({ ...emptyWhatsNew, loadRequestId, ...processed })
    return processed
  } catch (error) {
    if (!isCurrent()) return null
    // The storage has reported unreadable data itself.
    if (!(error instanceof StorageDataError)) {
      AppLogger.error('[WhatsNew] Failed to load content', { error })
    }
    whatsNewStore.set({ ...emptyWhatsNew, loadRequestId })
    return null
  }
}
