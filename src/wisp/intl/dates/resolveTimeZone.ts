import { DEFAULT_TIME_ZONE } from '../config/defaultTimeZone'
import { getTimeZoneData } from './getTimeZoneData'

/** The given zone when it is known, else the device's. Every zone that comes from outside passes here first. */
export function resolveTimeZone(zone: string | null | undefined): string {
  if (zone && getTimeZoneData(zone)) return zone
  return getTimeZoneData(DEFAULT_TIME_ZONE) ? DEFAULT_TIME_ZONE : 'Etc/UTC'
}
