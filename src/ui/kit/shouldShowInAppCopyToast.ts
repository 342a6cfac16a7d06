import { Platform } from 'react-native'

/** From this version on, Android itself shows what was copied. */
const firstWithOwnNotice = 33

export function shouldShowInAppCopyToast(
  platform: string = 'android',
  version: number | string = Platform.Version,
): boolean {
  if (platform !== 'android') return true
  const level = typeof version === 'number' ? version : parseInt(version, 10)
  return !(level >= firstWithOwnNotice)
}
