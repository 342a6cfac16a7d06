/*
 * Declares the translatable texts for authentication: page titles, labels for going back, going
 * forward and refreshing, and failure messages. SignUpLayout takes its title from here and formats
 * it through useIntl.
 */
import { message } from '@wisp/intl'

/**
 * Code refers to an entry by its key, while the id is a separate string, so changing one does not
 * change the other.
 */
export const authenticationMessages = {
  errorGeneric: message({
    id: 'tillbook_app.authentication.errorGeneric',
    defaultMessage: 'Something went wrong. Please try again.',
  }),
  goBackLabel: message({ id: 'tillbook_app.authentication.goBackLabel', defaultMessage: 'Go back' }),
  goForwardLabel: message({ id: 'tillbook_app.authentication.goForwardLabel', defaultMessage: 'Go forward' }),
  refreshLabel: message({ id: 'tillbook_app.authentication.refreshLabel', defaultMessage: 'Refresh' }),
  signInTitle: message({ id: 'tillbook_app.authentication.signInTitle', defaultMessage: 'Sign in' }),
  signUpTitle: message({ id: 'tillbook_app.authentication.signUpTitle', defaultMessage: 'Sign up' }),
  connectionFailed: message({
    id: 'tillbook_app.authentication.connectionFailed',
    defaultMessage: 'Connection failed. Tap to try again.',
  }),
  signInInterrupted: message({
    id: 'tillbook_app.authentication.signInInterrupted',
    defaultMessage: 'Your sign-in was interrupted. Please try again.',
  }),
}
