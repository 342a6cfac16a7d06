/*
 * Reads just the appearance out of the device preferences, through a selector hook.
 */
import { type Appearance, devicePreferences } from '@/storage/devicePreferences'

export function useAppearance(): Appearance {
  return devicePreferences.useSelector(({ appearance }) => appearance)
}
