import { startActivityAsync } from 'expo-intent-launcher'
import { Platform } from 'react-native'
import type { EmailLauncher } from './emailLauncher.types'
import { links } from './links'
import { mailtoUrl } from './mailtoUrl'

/** The e-mail app opens as a task of its own, and the call returns without waiting for it to close. */
const FLAG_ACTIVITY_NEW_TASK = 0x10000000

// Opening an app needs no entry in the manifest's queries; only checking whether it is installed does.
export const emailLauncher: EmailLauncher = {
  openComposer: ({ to }) => links.open(mailtoUrl(to)),
  async openInbox() {
    if (Platform.OS === 'ios') return links.open('message://')
    await startActivityAsync('android.intent.action.MAIN', {
      category: 'android.intent.category.APP_EMAIL',
      flags: FLAG_ACTIVITY_NEW_TASK,
    })
  },
}
