/** Keeps the screen's content out of screenshots and of the list of recent apps. */
export type PrivacyScreen = {
  setEnabled: (enabled: boolean) => Promise<void>
  /** Flags that a biometric prompt is showing, so the resulting pause is not treated as leaving the app. */
  setBiometricPromptActive?: (active: boolean) => Promise<void>
}

/** Android-only additions, needed because each modal is a separate window there. */
export type AndroidPrivacyScreen = PrivacyScreen & {
  setModalVisible: (name: string, visible: boolean) => Promise<void>
  addListener: (
    event: 'onActivityPaused' | 'onModalWindowFocusLost',
    listener: () => void,
  ) => { remove: () => void }
  /** Whether the module has a view that tracks modals which are not the app's own. */
  supportsExternalModalTracking: boolean
}
