import {
  AuthenticationType,
  authenticateAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication'
import type { BiometricKind, Biometrics } from './biometrics.types'

const kinds: Partial<Record<AuthenticationType, BiometricKind>> = {
  [AuthenticationType.FINGERPRINT]: 'fingerprint',
  [AuthenticationType.FACIAL_RECOGNITION]: 'face',
  [AuthenticationType.IRIS]: 'iris',
}

export const biometrics: Biometrics = {
  authenticate: (promptMessage) => authenticateAsync({ promptMessage, disableDeviceFallback: false }),
  isEnrolled: isEnrolledAsync,
  getKinds: async () => (await supportedAuthenticationTypesAsync()).map((type) => kinds[type] ?? 'other'),
}
