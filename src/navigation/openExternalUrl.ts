import { links } from '@/platform/links'
import { refuseScript } from '@/utils/urls'

/** `browserType` says how the URL was opened: "external", "unauthenticated", or a caller's own label. */
export type TrackUrlOpened = (url: string, browserType: string) => void

/** Opens a URL outside the app. Rejects if no app can handle it. */
export async function openExternalUrl(url: string, track?: TrackUrlOpened): Promise<void> {
  track?.(url, 'external')
  refuseScript(url)
  await links.open(url)
}
