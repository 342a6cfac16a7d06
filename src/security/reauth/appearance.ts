import { setColorScheme } from '@/platform/colorScheme'
import type { ColorScheme } from '@/platform/colorScheme.types'
import {
  type Appearance,
  appearanceStorage,
  changeDevicePreferences,
  getDevicePreferences,
} from './devicePreferences'

/** Fails when it could not be stored; until the next start it holds all the same. */
export async function setAppearance(appearance: Appearance): Promise<void> {
  changeDevicePreferences({ appearance })
  restoreColorScheme()
  await appearanceStorage.update(appearance)
}

/** For screens that exist in one scheme only. They call `restoreColorScheme` when they leave. */
export function overrideColorScheme(scheme: ColorScheme): void {
  setColorScheme(scheme)
}

export function restoreColorScheme(): void {
  const { appearance } = getDevicePreferences()
  setColorScheme(appearance === 'auto' ? 'unspecified' : appearance)
}
