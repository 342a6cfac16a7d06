import { spendChallengeSecret } from '../auth/challenges'
import { ApiError } from './errors'

/**
 * Refuses until the request's `challenge_secret` is that of a passed step-up. A secret works once, so call this after
 * the handler's other checks and before it changes anything.
 */
export function requireStepUp(action: string, secret: string | null | undefined): void {
  if (spendChallengeSecret(secret)) return
  // Not 401: the app would ask for the password.
  throw new ApiError(403, {
    code: 'auth_challenge_required',
    message: 'Confirm that it is you to continue.',
    extra_fields: { action },
  })
}
