import { requireOptionalNativeModule } from 'expo'
import { isDevice, manufacturer, modelName } from 'expo-device'
import { getLocales } from 'expo-localization'
import { Platform } from 'react-native'

/** What the phone says of itself. Anything may be unknown. */
export const deviceFacts = {
  /** False in an emulator. A browser counts as a physical device. */
  isPhysical: isDevice,
  model: modelName,
  manufacturer,
  osVersion: Platform.Version as string | number | undefined,
  /** The date of Android's latest security patch, such as "2024-01-05". */
  get securityPatch(): string | undefined {
    return requireOptionalNativeModule<{ securityPatch: string }>('DeviceFacts')?.securityPatch
  },
}

/** The region of the phone's first language, such as "AT". */
export const getDeviceCountryCode = (): string | undefined =>
  getLocales()[0]?.regionCode?.toUpperCase() || undefined
