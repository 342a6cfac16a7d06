import { requireOptionalNativeModule } from 'expo'
import type { AndroidPrivacyScreen } from './privacyScreen.types'

/** Null where a build or a platform lacks it. */
export const privacyScreen = requireOptionalNativeModule<AndroidPrivacyScreen>('PrivacyScreen')
