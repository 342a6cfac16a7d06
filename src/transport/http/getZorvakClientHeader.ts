import { nativeApplicationVersion } from 'expo-application'
import { Platform } from 'react-native'

/** Which client asks, in the form that the backend's statistics read. */
export function getZorvakClientHeader(): string {
  return `tillbook-${Platform.OS}/${nativeApplicationVersion ?? '0'}`
}
