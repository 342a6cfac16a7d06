/*
 * Renders the shared authentication layout with the translated sign-up title as its only prop.
 */
import { useIntl } from '@wisp/intl'
import { authenticationMessages } from './authenticationMessages'
import { AuthenticationLayout } from './AuthenticationLayout'

export function SignUpLayout() {
  return <AuthenticationLayout title={useIntl().formatMessage(authenticationMessages.signUpTitle)} />
}
