import { setColorScheme } from '@/platform/colorScheme'
import type { ColorScheme } from '@/platform/colorScheme.types'
import {
  type Appearance,
  appearanceStorage,
  changeDevicePreferences,
  getDevicePreferences,
} from '@/storage/devicePreferences'

/** Rejects if the choice could not be stored; it still applies until the app restarts. */
export async function setAppearance(appearance: Appearance): Promise<void> {
  changeDevicePreferences({ appearance })
  restoreColorScheme()
  await appearanceStorage.update(appearance)
}

/** For screens that support only one color scheme. They must call `restoreColorScheme` when they unmount. */
export function overrideColorScheme(scheme: ColorScheme): void {
  setColorScheme(scheme)
}

export function restoreColorScheme(): void {
  const { appearance } = getDevicePreferences()
  setColorScheme(appearance === 'auto' ? 'unspecified' : appearance)
}
