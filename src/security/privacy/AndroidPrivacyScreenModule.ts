import { Platform } from 'react-native'
import { privacyScreen } from '@/platform/privacyScreen'

/** The same module, with the operations that only Android has. */
export const AndroidPrivacyScreenModule = Platform.OS === 'ios' ? null : privacyScreen
