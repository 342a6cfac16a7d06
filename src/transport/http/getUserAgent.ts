import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application'
import { Platform } from 'react-native'

/** The `User-Agent` value for all requests. */
export function getUserAgent(): string {
  const version = nativeApplicationVersion ?? '0'
  const build = nativeBuildVersion ?? '0'
  // `Platform.Version` may be missing. A browser reports "0.0.0".
  const system = [Platform.OS, Platform.Version].filter(Boolean).join(' ')
  return `ZorvakTillbook/${version} (${system}; build ${build})`
}
