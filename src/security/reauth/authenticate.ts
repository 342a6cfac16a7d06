/*
 * Posts the credentials to the sign-in endpoint and returns either a success, after storing the
 * new session, or a refusal with an error type. If the backend wants a second factor, the code
 * sends an SMS, leaves an authenticator app to the user, or runs a security key challenge and
 * calls itself again with the response. Requests and challenges run between two checks that the
 * caller still wants the result, and a caller who has left gets 'cancelled'. Network failures,
 * unreadable bodies and incomplete sessions reject instead.
 */
import { z } from 'zod'
import type { Analytics } from '@/analytics/useAnalytics'
import { SecureStorageKeys } from '@/storage/keyNames'
import { endCarryOver } from '@/storage/migration/carryOverEnd'
import { updateStorageState } from '@/storage/useStorageState'
import { CookieNames } from '@/transport/http/CookieNames'
import { DEPRECATED_CSRF_TOKEN } from '@/transport/http/csrfToken'
import type { KelmorFetch } from '@/transport/http/KelmorFetch'
import { trackJsonParseFailure } from '@/transport/http/trackRequestFetchError'
import { performWebAuthnChallenge } from './performWebAuthnChallenge'
import { sendAuthenticationSMS, SmsRefusedError } from './sendAuthenticationSMS'
import type { SessionMutations } from './sessionMutations'

export type TwoFAType = 'sms' | 'app' | 'webauthn'

export type AuthenticationInput = {
  email: string
  password: string
  /** A one-time code, or a security key's response. */
  verificationCode?: string
  twoFAType?: TwoFAType | undefined
  scaResource?: string | undefined
  /** `fresh`: the user has just entered credentials or used a security key. */
  verificationSource: 'fresh' | 'continuation'
  signal?: AbortSignal
}

export type AuthenticationRefusal = {
  success: false
  /**
   * Usually the backend's own type. This module adds 'unknown' for a refusal it cannot parse and
   * 'cancelled' for a caller who has left.
   */
  errorType: string
  errorMessage?: string
  twoFAType?: TwoFAType | undefined
  shouldObfuscate2FA?: boolean | undefined
  /** Set when a code is required but the SMS could not be sent. */
  smsErrorType?: string
}

export type AuthenticationResult = { success: true; freshVerification: boolean } | AuthenticationRefusal

const path = '/ajax/sessions/ios'
const cancelled: AuthenticationResult = { success: false, errorType: 'cancelled' }

const successSchema = z.object({ session_api_key: z.string() })

const details = {
  error_type: z.string().optional(),
  two_factor_primary_method: z.string().optional(),
  two_factor_options: z.array(z.string()).optional(),
  redact_code: z.boolean().optional(),
}
// Some responses have the details next to `error`, others inside it.
const refusalSchema = z
  .object({ ...details, error: z.object({ ...details, message: z.string() }) })
  .transform(({ error, ...outer }) => ({ ...outer, ...error }))
  .pipe(z.object({ ...details, message: z.string(), error_type: z.string() }))

type Refusal = z.infer<typeof refusalSchema>

/** Thrown when the request was aborted or the caller is no longer current. Replaces the step's own error. */
class Unwanted extends Error {}

/**
 * Signs the user in again. On success it stores the new session, so the next request already uses it. Stores nothing
 * once the signal has aborted or `isCurrent` returns false.
 */
export async function authenticate(
  request: KelmorFetch,
  input: AuthenticationInput,
  analytics: Analytics,
  mutations: SessionMutations,
  testMode = false,
  isCurrent: () => boolean = () => true,
): Promise<AuthenticationResult> {
  const assertWanted = () => {
    if (input.signal?.aborted || !isCurrent()) throw new Unwanted()
  }
  // Checks before the step, so nothing starts needlessly, and again after it. Because the second
  // check stands in `finally`, its error replaces both the step's value and the step's own error,
  // such as the one an aborted fetch throws.
  const run = async <Value>(step: () => Promise<Value>): Promise<Value> => {
    assertWanted()
    try {
      return await step()
    } finally {
      assertWanted()
    }
  }

  try {
    const response = await run(() =>
      request(path, {
        method: 'POST',
        body: createForm(input),
        headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
        signal: input.signal,
      }),
    )
    // The body is read before the status is looked at, so a body that is not JSON rejects for
    // either outcome.
    const body: unknown = await run(() => response.json())
    if (response.ok) {
      storeSession(body, response.headers.get('Set-Cookie'))
      return { success: true, freshVerification: input.verificationSource === 'fresh' }
    }
    // Details inside `error` override those beside it: { error: { message: 'No' }, error_type:
    // 'rate_limit' } gives 'rate_limit', but a type inside `error` would win. With a type in
    // neither place the parse fails.
    const { data: refusal, error } = refusalSchema.safeParse(body)
    if (!refusal) {
      trackJsonParseFailure(path, error)
      return { success: false, errorType: 'unknown' }
    }
    if (refusal.error_type !== 'need_otp') return toResult(refusal)

    const twoFAType = chooseSecondFactor(refusal.two_factor_options)
    void analytics.track('reauth_otp_required', { two_fa_type: twoFAType })
    const { email, password, scaResource, signal } = input
    if (twoFAType === 'sms') {
      const { sendPhoneCode } = mutations
      // A refused SMS becomes a value here, so the user still reaches the code step. Other errors
      // pass through and reject.
      const smsErrorType = await run(() =>
        sendAuthenticationSMS({ email, password, sendPhoneCode, testMode }).catch(readSmsRefusal),
      )
      return { ...toResult(refusal, twoFAType), ...(smsErrorType && { smsErrorType }) }
    }
    if (twoFAType === 'app') return toResult(refusal, twoFAType)

    const { webAuthnToken } = mutations
    const verificationCode = await run(() =>
      performWebAuthnChallenge({ email, password, webAuthnToken, testMode, isCurrent, signal }),
    )
    // Without a response, as after the user cancels, the refusal names the security key as the
    // factor and no second request is sent.
    if (!verificationCode) {
      return { success: false, errorType: 'need_otp', errorMessage: refusal.message, twoFAType }
    }
    const answer = { email, password, verificationCode, twoFAType, scaResource, signal } as const
    // Using the key is a verification in itself, so the repeated request counts as fresh even if
    // the first one was a continuation.
    const next: AuthenticationInput = { ...answer, verificationSource: 'fresh' }
    return await authenticate(request, next, analytics, mutations, testMode, isCurrent)
  } catch (error) {
    if (error instanceof Unwanted) return cancelled
    throw error
  }
}

const codeFields: Record<TwoFAType, string> = {
  sms: 'phone_code',
  app: 'otp_code',
  webauthn: 'webauthn_response',
}

function createForm({
  email,
  password,
  scaResource,
  verificationCode,
  twoFAType,
}: AuthenticationInput): string {
  const form = new URLSearchParams({ email, password, csrf_token: DEPRECATED_CSRF_TOKEN })
  if (scaResource !== undefined) form.append('sca_resource', scaResource)
  // A code is sent only together with its type, which picks the field: '123' with 'app' becomes
  // otp_code=123.
  if (verificationCode && twoFAType) form.append(codeFields[twoFAType], verificationCode)
  return form.toString()
}

function storeSession(body: unknown, cookies: string | null): void {
  // Both parts are checked before either is written, so a bad answer leaves the old session whole.
  const { data, error } = successSchema.safeParse(body)
  if (!data) {
    trackJsonParseFailure(path, error)
    throw new Error('Invalid authentication response')
  }
  // For 'a=b; Path=/, __Host-session=sid; Secure' the first split leaves 'sid; Secure' and the
  // second 'sid'.
  const sessionId = cookies?.split(`${CookieNames.session}=`)[1]?.split(';')[0]
  if (!sessionId) throw new Error('Cannot find session ID in response cookies')
  void endCarryOver('sign_in')
  updateStorageState(SecureStorageKeys.sessionAPIKey, data.session_api_key)
  updateStorageState(SecureStorageKeys.sessionID, sessionId)
}

/**
 * An SMS is preferred to an app. A missing list counts as empty and gives the security key.
 */
function chooseSecondFactor(options: readonly string[] = []): TwoFAType {
  if (options.includes('phone')) return 'sms'
  return options.includes('totp') ? 'app' : 'webauthn'
}

const toResult = (refusal: Refusal, twoFAType?: TwoFAType): AuthenticationRefusal => ({
  success: false,
  errorType: refusal.error_type,
  errorMessage: refusal.message,
  twoFAType,
  shouldObfuscate2FA: refusal.redact_code,
})

function readSmsRefusal(error: unknown): string {
  // Only a refusal by the backend has an error type to show, so anything else is thrown again.
  if (error instanceof SmsRefusedError) return error.errorType
  throw error
}
