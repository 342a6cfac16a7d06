import type { EmailLauncher } from './emailLauncher.types'
import { links } from './links'
import { mailtoUrl } from './mailtoUrl'
import { recordCall } from './recordCall'

/** A browser can open a composer, but has no way to reach an inbox. */
export const emailLauncher: EmailLauncher = {
  async openComposer({ to }) {
    recordCall('emailLauncher', 'openComposer', { to })
    await links.open(mailtoUrl(to))
  },
  openInbox: async () => recordCall('emailLauncher', 'openInbox'),
}
