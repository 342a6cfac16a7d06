/*
 * Holds the texts shown when a deep link cannot be carried out. `processDeepLink` picks one by its
 * key, and `showMessage` is typed to accept the keys of this object, so renaming a key must be
 * matched there, while rewording a text touches no other code.
 */
import { message } from '@wisp/intl'

export const deepLinkMessages = {
  acfEmailLinkInvalid: message({
    id: 'tillbook_app.deepLink.acfEmailLink.invalid',
    defaultMessage:
      'This link can only be used while a verification is in progress. Start again and request a new email.',
  }),
  verificationLinkExpired: message({
    id: 'tillbook_app.deepLink.emailVerification.linkExpired',
    defaultMessage: 'This verification link has expired. Please request a new one.',
  }),
  verificationLinkMalformed: message({
    id: 'tillbook_app.deepLink.emailVerification.linkMalformed',
    defaultMessage: 'The verification link appears to be invalid. Please request a new one.',
  }),
  accountSwitchFailed: message({
    id: 'tillbook_app.deepLink.accountSwitchFailed',
    defaultMessage: 'Unable to switch to the account that this link is for.',
  }),
  modeSwitchFailed: message({
    id: 'tillbook_app.deepLink.modeSwitchFailed',
    defaultMessage: 'Unable to switch to the mode that this link is for.',
  }),
}
