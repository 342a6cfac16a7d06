/*
 * Defines the texts of the reauthentication form: its prompts, button labels, biometric notices
 * and error messages. The entries are descriptors rather than finished strings; a caller passes
 * one to `intl.formatMessage`, as `getSubmitButtonLabel` does for the form's main button. The same
 * entry can therefore be rendered in whichever language the given `intl` object carries. No state
 * is kept and no message is picked here: which error or prompt applies is up to the code that
 * formats it.
 */
import { message } from '@wisp/intl'

/**
 * Each key repeats the last part of its `id`, so rename the two together to keep that match. Names
 * in braces are filled in by the caller and must be spelled exactly alike: passing `{ client:
 * 'Foo' }` with `openOtpClient` gives "Open Foo", `authenticatingWith` needs `biometricName`, and
 * `biometricAuthenticationError` needs `error`. `openOtpApp` has no placeholder, so it also works
 * when no client name is known. `enterAppOTP` and `enterSMSOTP` state the six digits in the text
 * itself, so a different code length would need new wording.
 */
export const reauthMessages = {
  confirmPassword: message({
    id: 'tillbook_app.reauthentication.confirmPassword',
    defaultMessage: 'Sign in again to continue',
  }),
  enterAppOTP: message({
    id: 'tillbook_app.reauthentication.enterAppOTP',
    defaultMessage: 'Enter the 6-digit code from your authenticator app.',
  }),
  enterSMSOTP: message({
    id: 'tillbook_app.reauthentication.enterSMSOTP',
    defaultMessage: 'Enter the 6-digit code sent to your phone.',
  }),
  enterWebAuthn: message({
    id: 'tillbook_app.reauthentication.enterWebAuthn',
    defaultMessage: 'Use your security key or passkey.',
  }),
  openOtpClient: message({
    id: 'tillbook_app.reauthentication.openOtpClient',
    defaultMessage: 'Open {client}',
  }),
  openOtpApp: message({
    id: 'tillbook_app.reauthentication.openOtpApp',
    defaultMessage: 'Open authenticator app',
  }),
  otpPickerTitle: message({
    id: 'tillbook_app.reauthentication.otpPickerTitle',
    defaultMessage: 'Choose authenticator app',
  }),
  resendSMSButton: message({
    id: 'tillbook_app.reauthentication.resendSMSButton',
    defaultMessage: 'Resend code',
  }),
  submitButton: message({ id: 'tillbook_app.reauthentication.submitButton', defaultMessage: 'Confirm' }),
  cancelButton: message({ id: 'tillbook_app.reauthentication.cancelButton', defaultMessage: 'Cancel' }),
  backButton: message({ id: 'tillbook_app.reauthentication.backButton', defaultMessage: 'Back' }),
  passwordPlaceholder: message({
    id: 'tillbook_app.reauthentication.passwordPlaceholder',
    defaultMessage: 'Password',
  }),
  enableBiometricAuth: message({
    id: 'tillbook_app.reauthentication.enableBiometricAuth',
    defaultMessage: 'Enable biometric authentication',
  }),
  authenticatingWith: message({
    id: 'tillbook_app.reauthentication.authenticatingWith',
    defaultMessage: 'Verifying with {biometricName}…',
  }),
  biometricEnrollmentChanged: message({
    id: 'tillbook_app.reauthentication.biometricEnrollmentChanged',
    defaultMessage: 'Biometric settings changed. Enter your password to continue.',
  }),
  biometricAuthenticationError: message({
    id: 'tillbook_app.reauthentication.biometricAuthenticationError',
    defaultMessage: 'Biometric verification couldn’t be completed. ({error})',
  }),
  errorBadOtp: message({
    id: 'tillbook_app.reauthentication.errorBadOtp',
    defaultMessage: 'That verification code is incorrect. Try again.',
  }),
  errorLoginFailure: message({
    id: 'tillbook_app.reauthentication.errorLoginFailure',
    defaultMessage: 'That password is incorrect. Try again.',
  }),
  errorIncompatibleAppVersion: message({
    id: 'tillbook_app.reauthentication.errorIncompatibleAppVersion',
    defaultMessage: 'This app version is out of date. Please update to continue.',
  }),
  errorBadAuthChallenge: message({
    id: 'tillbook_app.reauthentication.errorBadAuthChallenge',
    defaultMessage: 'Verification couldn’t be completed. Please try again.',
  }),
  errorTwoFactorSetupRequired: message({
    id: 'tillbook_app.reauthentication.errorTwoFactorSetupRequired',
    defaultMessage: 'You must set up two-step authentication to continue.',
  }),
  errorRateLimit: message({
    id: 'tillbook_app.reauthentication.errorRateLimit',
    defaultMessage: 'Too many attempts. Wait a moment, then try again.',
  }),
  errorGeneric: message({
    id: 'tillbook_app.reauthentication.errorGeneric',
    defaultMessage: 'Something went wrong. Please try again.',
  }),
  errorWebAuthnChallengeFailed: message({
    id: 'tillbook_app.reauthentication.errorWebAuthnChallengeFailed',
    defaultMessage: 'Verification was canceled or couldn’t be completed. Try again.',
  }),
  smsSent: message({
    id: 'tillbook_app.reauthentication.smsSent',
    defaultMessage: 'Verification code sent to your phone.',
  }),
}
