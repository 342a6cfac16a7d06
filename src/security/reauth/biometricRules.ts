const validFor = 60_000

/** A check made a moment ago still counts. One that lies ahead means that someone has set the phone's clock back. */
export function mustPerformBiometricAuth(lastBiometricAuthTime?: number): boolean {
  return !lastBiometricAuthTime || Math.abs(Date.now() - lastBiometricAuthTime) > validFor
}

/** Whether the password is typed, or comes from the phone's store. */
export function shouldShowBiometricUI(isSwitchOn: boolean, hasBiometricPassword: boolean) {
  const showBiometricMessage = isSwitchOn && hasBiometricPassword
  return { showPasswordInput: !showBiometricMessage, showBiometricMessage }
}
