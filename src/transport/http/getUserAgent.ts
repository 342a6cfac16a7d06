import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application'
import { Platform } from 'react-native'

/** How the app names itself to every server. */
export function getUserAgent(): string {
  const version = nativeApplicationVersion ?? '0'
  const build = nativeBuildVersion ?? '0'
  // A browser has no version of the system.
  const system = [Platform.OS, Platform.Version].filter(Boolean).join(' ')
  return `ZorvakTillbook/${version} (${system}; build ${build})`
}
