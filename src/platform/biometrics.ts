/*
 * Wraps Expo's biometric calls: the prompt and the list of methods come from
 * expo-local-authentication, while on Android expo-secure-store decides whether enrollment counts.
 */
import {
  AuthenticationType,
  authenticateAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication'
import { canUseBiometricAuthentication } from 'expo-secure-store'
import { Platform } from 'react-native'
import type { BiometricKind, Biometrics } from './biometrics.types'

const kinds: Partial<Record<AuthenticationType, BiometricKind>> = {
  [AuthenticationType.FINGERPRINT]: 'fingerprint',
  [AuthenticationType.FACIAL_RECOGNITION]: 'face',
  [AuthenticationType.IRIS]: 'iris',
}

export const biometrics: Biometrics = {
  authenticate: (promptMessage) => authenticateAsync({ promptMessage, disableDeviceFallback: false }),
  // Android's secure store does not accept every phone's face recognition.
  isEnrolled: async () =>
    Platform.OS === 'android' ? canUseBiometricAuthentication() : await isEnrolledAsync(),
  // A type without an entry in `kinds` becomes 'other' instead of being dropped, and an empty list
  // stays empty.
  getKinds: async () => (await supportedAuthenticationTypesAsync()).map((type) => kinds[type] ?? 'other'),
}
