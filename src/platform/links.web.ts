import { Linking } from 'react-native'
import type { Links } from './links.types'

export const links: Links = { open: (url) => Linking.openURL(url) as Promise<void> }
