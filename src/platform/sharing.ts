import { Platform, Share } from 'react-native'
import type { Sharing } from './sharing.types'

export const sharing: Sharing = {
  async share({ title, message, url }) {
    // Android drops `url`: there it goes at the end of the text.
    const text = [message, Platform.OS === 'android' ? url : undefined].filter(Boolean).join('\n')
    const { action } = await Share.share({ title, message: text, url })
    return action === Share.sharedAction
  },
}
