import { nativeApplicationVersion } from 'expo-application'
import { Platform } from 'react-native'

/** Identifies this client in the format that the backend's statistics expect. */
export function getZorvakClientHeader(): string {
  return `tillbook-${Platform.OS}/${nativeApplicationVersion ?? '0'}`
}
