/** Keeps the screen's content out of screenshots and of the list of recent apps. */
export type PrivacyScreen = {
  setEnabled: (enabled: boolean) => Promise<void>
  /** A biometric prompt covers the app: its pause is no departure. */
  setBiometricPromptActive?: (active: boolean) => Promise<void>
}

/** What Android alone needs: there a modal is a window of its own. */
export type AndroidPrivacyScreen = PrivacyScreen & {
  setModalVisible: (name: string, visible: boolean) => Promise<void>
  addListener: (
    event: 'onActivityPaused' | 'onModalWindowFocusLost',
    listener: () => void,
  ) => { remove: () => void }
  /** Whether the module has a view that tracks modals which are not the app's own. */
  supportsExternalModalTracking: boolean
}
