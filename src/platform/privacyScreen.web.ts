/*
 * Offers the Android interface in a browser: the setters hand their name and arguments to
 * `recordCall` and then resolve.
 */
import type { AndroidPrivacyScreen } from './privacyScreen.types'
import { recordCall } from './recordCall'

// A page cannot block screenshots, so calls are only recorded.
export const privacyScreen: AndroidPrivacyScreen | null = {
  setEnabled: async (enabled) => recordCall('privacyScreen', 'setEnabled', enabled),
  setBiometricPromptActive: async (active) => recordCall('privacyScreen', 'setBiometricPromptActive', active),
  setModalVisible: async (name, visible) => recordCall('privacyScreen', 'setModalVisible', name, visible),
  // The listener is never called, but callers still get a `remove`.
  addListener: () => ({ remove: () => undefined }),
  supportsExternalModalTracking: false,
}
