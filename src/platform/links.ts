import { requireOptionalNativeModule } from 'expo'
import { Linking } from 'react-native'
import type { Links } from './links.types'

type OpenInBrowser = { openUrl: (url: string) => Promise<void> }

// Opens web URLs in a browser, even if another app has registered to handle them.
const OpenInBrowserModule = requireOptionalNativeModule<OpenInBrowser>('OpenInBrowserModule')

export const links: Links = {
  async open(url) {
    const isWebAddress = URL.canParse(url) && ['http:', 'https:'].includes(new URL(url).protocol)
    if (isWebAddress && OpenInBrowserModule) await OpenInBrowserModule.openUrl(url)
    else await Linking.openURL(url)
  },
  canOpen: (url) => Linking.canOpenURL(url),
}
