import { AppLogger } from '@/observability/AppLogger'
import { StorageDataError } from '@/storage/storageErrors'
import {
  type ProcessedWhatsNew,
  processWhatsNewContent,
  type WhatsNewContent,
} from './processWhatsNewContent'
import { emptyWhatsNew, whatsNewStore } from './whatsNewStore'

// Kept outside the store: after a reset, a load still in flight could share its id with a later one.
let loads = 0

/** Loads content into the store, so that home can present it once. Resolves to null if superseded or on failure. */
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
    // The storage has already reported unreadable data.
    if (!(error instanceof StorageDataError)) {
      AppLogger.error('[WhatsNew] Failed to load content', { error })
    }
    whatsNewStore.set({ ...emptyWhatsNew, loadRequestId })
    return null
  }
}
