import { emailLauncher } from '@/platform/emailLauncher'
import type { TrackUrlOpened } from './openExternalUrl'

/** Rejects when no e-mail app can be opened. The recipient is never tracked. */
export async function composeEmail(recipient: string, track?: TrackUrlOpened): Promise<void> {
  await emailLauncher.openComposer({ to: recipient })
  track?.('mailto:', 'external')
}

/** Opens the default e-mail app's inbox, on a phone whatever the address. Rejects when there is no such app. */
export async function openMailClient(email?: string, track?: TrackUrlOpened): Promise<'inbox'> {
  await emailLauncher.openInbox(email)
  track?.('inbox', 'external')
  return 'inbox'
}
