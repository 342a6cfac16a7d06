import { getCalendars } from 'expo-localization'
import { AppLogger } from '@/observability/AppLogger'
import { useAccountHeaders } from './AccountHeadersProvider'

/** The time zone in which the app shows dates: the account's, or else the device's. */
export function useDisplayTimeZone(): string {
  const { timezone } = useAccountHeaders().accountHeaders
  const displayTimeZone = timezone || getDeviceTimeZone()
  AppLogger.debug('displayTimeZone', displayTimeZone)
  return displayTimeZone
}

export function getDeviceTimeZone(): string {
  try {
    return getCalendars()[0]?.timeZone ?? 'Europe/Madrid'
  } catch {
    return 'Europe/Madrid'
  }
}
