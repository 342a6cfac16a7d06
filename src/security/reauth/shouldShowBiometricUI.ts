/** Whether the password is typed, or comes from the phone's store. */
export function shouldShowBiometricUI(isSwitchOn: boolean, hasBiometricPassword: boolean) {
  const showBiometricMessage = isSwitchOn && hasBiometricPassword
  return { showPasswordInput: !showBiometricMessage, showBiometricMessage }
}
