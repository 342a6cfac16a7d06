import { requireOptionalNativeModule } from 'expo'
import type { BiometricPresence } from './biometricPresence.types'

/** Null where a build or a platform lacks it. */
export const biometricPresence = requireOptionalNativeModule<BiometricPresence>('BiometricPresenceModule')
