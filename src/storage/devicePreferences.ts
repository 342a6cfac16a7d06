import { z } from 'zod'
import { createDeviceStorage } from './createDeviceStorage'
import { createStore } from './createStore'
import { createUserStorage } from './createUserStorage'

const appearanceSchema = z.enum(['light', 'dark', 'auto'])

export type Appearance = z.infer<typeof appearanceSchema>

/** The user's preferences for this phone. All but `appearance` are undefined until loaded. */
export type DevicePreferences = {
  appearance: Appearance
  /** The app locks itself behind biometrics. */
  biometricAuthEnabled?: boolean
  /** Reauthentication may use the saved password after a biometric prompt. */
  reauthBiometricAuthEnabled?: boolean
  /** In milliseconds since 1970; 0 or absent for none. Never stored. */
  lastBiometricAuthTime?: number
  privacyScreenEnabled?: boolean
}

export const devicePreferences = createStore<DevicePreferences>({ appearance: 'auto' })

export const getDevicePreferences = devicePreferences.getState

export function changeDevicePreferences(changes: Partial<DevicePreferences>): void {
  devicePreferences.set({ ...getDevicePreferences(), ...changes })
}

export const appearanceStorage = createDeviceStorage('appearance', appearanceSchema)
export const biometricAuthStorage = createUserStorage('biometricAuthEnabled', z.boolean())
export const reauthBiometricAuthStorage = createUserStorage('reauthBiometricAuthEnabled', z.boolean())
export const privacyScreenStorage = createUserStorage('privacyScreenEnabled', z.boolean())
