import { Linking } from 'react-native'
import type { Links } from './links.types'

declare global {
  // The URL schemes of simulated installed apps, such as "authy://". Tests set them before the app starts.
  var tillbookInstalledApps: string[] | undefined
}

export const links: Links = {
  open: (url) => Linking.openURL(url) as Promise<void>,
  // `Linking.canOpenURL` always resolves to true in a browser.
  canOpen: async (url) =>
    /^(https?|mailto|tel|sms):/.test(url) ||
    (globalThis.tillbookInstalledApps ?? []).some((app) => url.startsWith(app)),
}
