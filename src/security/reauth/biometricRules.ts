const validFor = 60_000

/** A recent verification still counts. A timestamp far in the future means the clock was set back, and does not. */
export function mustPerformBiometricAuth(lastBiometricAuthTime?: number): boolean {
  return !lastBiometricAuthTime || Math.abs(Date.now() - lastBiometricAuthTime) > validFor
}

/** Whether to show the password input, or the message that the saved password is being used. */
export function shouldShowBiometricUI(isSwitchOn: boolean, hasBiometricPassword: boolean) {
  const showBiometricMessage = isSwitchOn && hasBiometricPassword
  return { showPasswordInput: !showBiometricMessage, showBiometricMessage }
}
