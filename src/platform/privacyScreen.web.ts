import type { AndroidPrivacyScreen } from './privacyScreen.types'
import { recordCall } from './recordCall'

// A browser lets no page hide from screenshots.
export const privacyScreen: AndroidPrivacyScreen | null = {
  setEnabled: async (enabled) => recordCall('privacyScreen', 'setEnabled', enabled),
  setBiometricPromptActive: async (active) => recordCall('privacyScreen', 'setBiometricPromptActive', active),
  setModalVisible: async (name, visible) => recordCall('privacyScreen', 'setModalVisible', name, visible),
  addListener: () => ({ remove: () => undefined }),
  supportsExternalModalTracking: false,
}
