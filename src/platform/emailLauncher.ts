/*
 * Opens a draft through a mailto link, and the inbox through a URL on iOS or a native module
 * elsewhere.
 */
import { requireNativeModule } from 'expo'
import { Platform } from 'react-native'
import type { EmailLauncher } from './emailLauncher.types'
import { links } from './links'
import { mailtoUrl } from './mailtoUrl'

export type EmailLauncherModule = { openInbox: () => Promise<void> }

export const emailLauncher: EmailLauncher = {
  openComposer: ({ to }) => links.open(mailtoUrl(to)),
  // The module is required inside the call, so importing this works without it.
  async openInbox() {
    if (Platform.OS === 'ios') return links.open('message://')
    await requireNativeModule<EmailLauncherModule>('EmailLauncher').openInbox()
  },
}
