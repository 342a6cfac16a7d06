import { openBrowserAsync, type WebBrowserResult } from 'expo-web-browser'
import type { TrackUrlOpened } from './openExternalUrl'
import { refuseScript } from './urls'

/** Shows a page over the app, in a browser that knows nothing of the session. */
export async function openInAppBrowserUrl(url: string, track?: TrackUrlOpened): Promise<WebBrowserResult> {
  track?.(url, 'unauthenticated')
  refuseScript(url)
  return openBrowserAsync(url)
}
