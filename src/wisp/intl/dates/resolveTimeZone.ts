import { DEFAULT_TIME_ZONE } from '../config/constants'
import { getTimeZoneData } from './getTimeZoneData'

/** The given zone if it is known, otherwise the device's. Pass every zone from an external source through this. */
export function resolveTimeZone(zone: string | null | undefined): string {
  if (zone && getTimeZoneData(zone)) return zone
  return getTimeZoneData(DEFAULT_TIME_ZONE) ? DEFAULT_TIME_ZONE : 'Etc/UTC'
}
