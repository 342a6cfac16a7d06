/*
 * Decides the label and the enabled state of the form's main button from its arguments alone, so
 * the caller must pass both functions values from the same render for them to agree.
 */
import type { IntlObject } from '@wisp/intl'
import { reauthMessages } from './reauthMessages'
import type { ReauthState } from './useReauthState'

/** The label of the form's main button, which depends on what pressing it does. */
export function getSubmitButtonLabel(
  _step: ReauthState['step'],
  opensAuthenticator: boolean,
  resendsCode: boolean,
  client: string | undefined,
  intl: IntlObject,
): string {
  // An undefined or empty name can't fill `{client}` and falls through to the generic label; "Foo"
  // gives "Open Foo".
  if (opensAuthenticator && client)
    return String(intl.formatMessage(reauthMessages.openOtpClient, { client }))
  if (opensAuthenticator) return intl.formatMessage(reauthMessages.openOtpApp)
  return intl.formatMessage(resendsCode ? reauthMessages.resendSMSButton : reauthMessages.submitButton)
}

export function isSubmitButtonEnabled(
  loading: boolean,
  step: ReauthState['step'],
  hasReadyCredential: boolean,
  password: string,
): boolean {
  if (loading) return false
  // The OTP step needs no password. In the password step one typed character is enough, even a
  // space.
  return step === 'otp' || hasReadyCredential || password !== ''
}
