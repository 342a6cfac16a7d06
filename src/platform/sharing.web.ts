import { recordCall } from './recordCall'
import type { Sharing } from './sharing.types'

/** Few desktop browsers have a share sheet; without one, what is shared goes to the clipboard. */
export const sharing: Sharing = {
  async share({ title, message, url }) {
    recordCall('sharing', 'share', { title, message, url })
    if (!navigator.share) {
      await navigator.clipboard.writeText([message, url].filter(Boolean).join('\n'))
      return true
    }
    try {
      await navigator.share({ title, text: message, url })
      return true
    } catch (error) {
      if (error instanceof DOMException && error.name === 'AbortError') return false
      throw error
    }
  },
}
