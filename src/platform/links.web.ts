import { Linking } from 'react-native'
import type { Links } from './links.types'

declare global {
  // The URL schemes of simulated installed apps, such as "authy://". Tests set them before the app starts.
  var tillbookInstalledApps: string[] | undefined
}

// `Linking.canOpenURL` always resolves to true in a browser.
const hasApp = (url: string) =>
  /^(https?|mailto|tel|sms):/i.test(url) ||
  (globalThis.tillbookInstalledApps ?? []).some((app) => url.toLowerCase().startsWith(app))

export const links: Links = {
  async open(url) {
    if (/^zorvak:/i.test(url)) return globalThis.tillbookOpenLink?.(url)
    // Android's words, which callers look for.
    if (!hasApp(url)) throw new Error('No Activity found to handle Intent')
    await Linking.openURL(url)
  },
  canOpen: async (url) => hasApp(url),
}
