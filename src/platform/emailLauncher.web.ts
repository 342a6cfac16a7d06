import type { EmailLauncher } from './emailLauncher.types'
import { links } from './links'
import { mailtoUrl } from './mailtoUrl'
import { recordCall } from './recordCall'
import { settings } from './settings'

/** A browser has no way to reach the user's inbox; the local backend's page stands in for it. */
export const emailLauncher: EmailLauncher = {
  async openComposer({ to }) {
    recordCall('emailLauncher', 'openComposer', { to })
    await links.open(mailtoUrl(to))
  },
  async openInbox(address = '') {
    recordCall('emailLauncher', 'openInbox')
    await links.open(`${settings.pages}/inbox?to=${encodeURIComponent(address)}`)
  },
}
