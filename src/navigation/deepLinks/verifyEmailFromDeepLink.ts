import { AppLogger } from '@/observability/AppLogger'
import type { useConfirmEmailAction } from '@/session/records/operations/sessionActions'
import { extractErrorCode } from '@/transport/errors/apiErrors'
import { classifyFailure } from '@/transport/errors/isOutcomeUnknown'

export type ConfirmEmail = ReturnType<typeof useConfirmEmailAction>

export type EmailVerification =
  | { status: 'verified' | 'malformed' | 'expired' }
  /** The server did not judge the token, so the link may still work. */
  | { status: 'failed'; error: unknown }

/** Never rejects. */
export async function verifyEmailFromDeepLink(
  t: string,
  confirmEmail: ConfirmEmail,
): Promise<EmailVerification> {
  // A mail client has broken the link across lines.
  if (/\s/.test(t)) return { status: 'malformed' }
  try {
    const { error } = await confirmEmail({ variables: { input: { t }, v1Context: {} } })
    if (!error) return { status: 'verified' }
    // Only the code: the server's message may quote the token.
    AppLogger.warn('[EmailVerification] Failed:', { code: extractErrorCode(error) })
    return classifyFailure(error) === 'refused' ? { status: 'expired' } : { status: 'failed', error }
  } catch (error) {
    AppLogger.warn('[EmailVerification] Error:', error)
    return { status: 'failed', error }
  }
}
