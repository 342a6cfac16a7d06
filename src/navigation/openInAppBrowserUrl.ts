import { openBrowserAsync, type WebBrowserResult } from 'expo-web-browser'
import { refuseScript } from '@/utils/urls'
import type { TrackUrlOpened } from './openExternalUrl'

/** Opens a page in the in-app browser, which has no access to the session. */
export async function openInAppBrowserUrl(url: string, track?: TrackUrlOpened): Promise<WebBrowserResult> {
  track?.(url, 'unauthenticated')
  refuseScript(url)
  return openBrowserAsync(url)
}
