/*
 * Declares the landing texts: two action labels, a lead sentence and two explanations of why the
 * user has to sign in again.
 */
import { message } from '@wisp/intl'

/**
 * None of these texts has a placeholder, so they can be formatted without values.
 */
export const landingMessages = {
  signIn: message({ id: 'tillbook_app.signIn', defaultMessage: 'Sign in' }),
  createAccount: message({ id: 'tillbook_app.createAccount', defaultMessage: 'Create account' }),
  lead: message({
    id: 'tillbook_app.landing.lead',
    defaultMessage: 'Your payments, payouts, and customers, wherever you are.',
  }),
  savedSessionInvalid: message({
    id: 'tillbook_app.saved_session.invalid',
    defaultMessage: 'Your saved session is no longer valid. Sign in again.',
  }),
  biometricEnrollmentChanged: message({
    id: 'tillbook_app.biometric_enrollment.changed',
    defaultMessage: 'Your device’s biometric settings changed. Sign in again to continue.',
  }),
}
