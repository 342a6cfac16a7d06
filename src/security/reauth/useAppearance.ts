/*
 * Selects the appearance alone from the device preferences, adding no fallback.
 */
import { type Appearance, devicePreferences } from './devicePreferences'

export function useAppearance(): Appearance {
  return devicePreferences.useSelector(({ appearance }) => appearance)
}
