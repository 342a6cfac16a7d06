/*
 * Turns the error type of a failed sign-in into a message for the user and into decisions about
 * the saved password and tracking. The functions keep no state and leave the clearing and tracking
 * to their caller.
 */
import type { Analytics } from '@/analytics/useAnalytics'
import type { IntlObject } from '@wisp/intl'
import type { AuthenticationResult } from './authenticate'
import type { reauthMessages } from './reauthMessages'

type Messages = typeof reauthMessages

/**
 * A type that is not listed, such as 'unknown', gets the generic message.
 */
const texts = new Map<string, keyof Messages>([
  ['bad_otp', 'errorBadOtp'],
  ['login_failure', 'errorLoginFailure'],
  ['incompatible_app_version', 'errorIncompatibleAppVersion'],
  ['bad_auth_challenge', 'errorBadAuthChallenge'],
  ['two_factor_setup_required', 'errorTwoFactorSetupRequired'],
  ['rate_limit', 'errorRateLimit'],
  ['webauthn_challenge_failed', 'errorWebAuthnChallengeFailed'],
])

export const getErrorMessage = (errorType: string, intl: IntlObject, messages: Messages): string =>
  String(intl.formatMessage(messages[texts.get(errorType) ?? 'errorGeneric']))

/** A saved password that the backend rejects is outdated. */
export const shouldClearPasswordOnError = (errorType: string): boolean => errorType === 'login_failure'

type ErrorDecision = { shouldClearPassword: boolean; shouldTrackError: boolean; errorType: string }

/** Decides whether a failed sign-in clears the saved password and is tracked as an error. */
export function handleAuthenticationError(
  result: AuthenticationResult,
  _analytics?: Analytics,
): ErrorDecision {
  if (result.success) return { shouldClearPassword: false, shouldTrackError: false, errorType: '' }
  // Being asked for a code is a normal step and is not tracked as an error. For 'rate_limit' the
  // error is tracked and the password kept, while 'login_failure' is tracked and clears it.
  const { errorType } = result
  return {
    shouldClearPassword: shouldClearPasswordOnError(errorType),
    shouldTrackError: errorType !== 'need_otp',
    errorType,
  }
}

export function trackErrorAnalytics(errorType: string, { track }: Analytics): void {
  void track('reauth_error', { error_type: errorType })
}
