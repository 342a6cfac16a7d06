import { Linking } from 'react-native'
import type { Links } from './links.types'

declare global {
  // The URL schemes of simulated installed apps, such as "authy://". Tests set them before the app starts.
  var tillbookInstalledApps: string[] | undefined
}

export const links: Links = {
  async open(url) {
    if (/^zorvak:/i.test(url)) globalThis.tillbookOpenLink?.(url)
    else await Linking.openURL(url)
  },
  // `Linking.canOpenURL` always resolves to true in a browser.
  canOpen: async (url) =>
    /^(https?|mailto|tel|sms):/.test(url) ||
    (globalThis.tillbookInstalledApps ?? []).some((app) => url.startsWith(app)),
}
