import { Linking } from 'react-native'
import type { Links } from './links.types'

declare global {
  // Addresses of other apps that this "phone" has, such as "authy://". Tests set them before the app starts.
  var tillbookInstalledApps: string[] | undefined
}

export const links: Links = {
  open: (url) => Linking.openURL(url) as Promise<void>,
  // A browser says yes to everything.
  canOpen: async (url) =>
    /^(https?|mailto|tel|sms):/.test(url) ||
    (globalThis.tillbookInstalledApps ?? []).some((app) => url.startsWith(app)),
}
