import { links } from '@/platform/links'
import { refuseScript } from './urls'

/** What opened an address: "external" or "unauthenticated", or a caller's own word for it. */
export type TrackUrlOpened = (url: string, browserType: string) => void

/** Opens an address outside the app. Rejects when nothing there takes it. */
export async function openExternalUrl(url: string, track?: TrackUrlOpened): Promise<void> {
  track?.(url, 'external')
  refuseScript(url)
  await links.open(url)
}
