/*
 * Runs one reauthentication screen, from the credentials to the stored preferences. The automatic
 * biometric attempt and the main button both end in one private submit step, which calls
 * authenticate and turns the answer into a finished flow, a request for a code or a message on the
 * form. A submission state guards that step, so a second submission cannot start while one is in
 * flight or after a success. Where a wait may outlast the screen, the code asks again whether the
 * login and the flow are still its own before it touches the form or the preferences.
 */
import type { Analytics } from '@/analytics/useAnalytics'
import { AppLogger } from '@/observability/AppLogger'
import type { Login } from '@/session/provider/useCaptureLogin'
import type { KelmorFetch } from '@/transport/http/KelmorFetch'
import { isExpectedError } from '../biometrics/biometricErrors'
import type { BiometricInteractionActions } from '../biometrics/BiometricInteractionContext'
import type { NativeSteps } from '../biometrics/contracts'
import { authenticate, type AuthenticationInput, type AuthenticationRefusal } from './authenticate'
import { handleAuthenticationError, trackErrorAnalytics } from './authenticationErrors'
import {
  invalidateBiometricAuthentication,
  setBiometricAuthEnabled,
  setReauthBiometricAuthEnabled,
} from './biometricPreferences'
import {
  attemptBiometricLogin,
  type BiometricLoginResult,
  clearStoredPassword,
  savePasswordForBiometric,
} from './biometricReauth'
import type { OneTimeCodeHandle } from './OneTimeCodeField'
import type { ReauthContextValue } from './ReauthContext'
import { sendAuthenticationSMS, SmsRefusedError } from './sendAuthenticationSMS'
import type { SessionMutations } from './sessionMutations'
import type { ReauthState, ReauthStateActions } from './useReauthState'
import { setLastBiometricAuthTime } from './verifyLocalIdentity'

/** Values captured when the screen opens; they stay fixed for its lifetime. */
export type OpenedReauth = {
  flowId: number
  login: Login
  scaResource: string | undefined
  /** Whether biometric reauthentication was enabled when the screen opened. */
  wasBiometricOn: boolean
}

export type SessionReauthNeeds = {
  email: string | undefined
  testMode: boolean
  fetch: KelmorFetch
  analytics: Analytics
  mutations: SessionMutations
  reauth: Pick<ReauthContextValue, 'isFlowCurrent' | 'isLatestFlow' | 'waitForReauth' | 'completeReauth'>
  arbiter: Pick<
    BiometricInteractionActions,
    'runVerification' | 'readAdmission' | 'reconcileSatisfiedWarmUnlock'
  >
  state: ReauthState
  form: ReauthStateActions
  /**
   * Looked up at the moment of use. It may return null, and clearing and focusing are then
   * skipped.
   */
  codeField: () => OneTimeCodeHandle | null
  /** Returns the message for an error type. `getText` covers the messages that have no error type. */
  getErrorText: (errorType: string) => string
  getText: (name: 'smsSent' | 'biometricEnrollmentChanged' | 'enterWebAuthn') => string
  refetch: () => Promise<unknown>
  dismiss: () => void
}

/**
 * `origin` picks the analytics event, while `credentialOrigin` tells where the password came from
 * and decides what happens to the stored one afterwards. The two can differ: a code entered after
 * the saved password was unlocked gives 'otp' and 'biometric'.
 */
type Origin = { origin: 'password' | 'otp' | 'biometric'; credentialOrigin: 'password' | 'biometric' }
type Credentials = Omit<AuthenticationInput, 'signal'>

const smsNoticeTime = 3000

const submitEvents = {
  password: 'reauth_password_submitted',
  otp: 'reauth_otp_submitted',
  // Submitted automatically, so there is no user action to track.
  biometric: undefined,
}

/** Signs the user in again: submits the credentials and handles the result. */
export class SessionReauthFlow {
  /** `terminal`: the backend has accepted. Nothing is submitted after that. */
  private submission: 'idle' | 'in_flight' | 'terminal' = 'idle'
  /**
   * The request whose answer is still awaited. It is set to null as soon as the answer is in, so
   * that completing the flow afterwards does not abort it and make the follow-up work look
   * cancelled.
   */
  private running: AbortController | null = null
  /**
   * Set before the first wait, so a second call during the prompt returns at once.
   */
  private hasTriedBiometrics = false
  /**
   * `wasBiometricOn` stays true after an enrollment change although the preferences have been
   * invalidated. This flag corrects for that: keeping the password must then switch biometrics on
   * again, and forgetting it has nothing left to switch off.
   */
  private hasEnrollmentChanged = false

  constructor(
    private readonly opened: OpenedReauth,
    private needs: SessionReauthNeeds,
  ) {}

  /**
   * Replaces the values that later calls read. A method that has already destructured `needs`
   * keeps the ones it started with, even across its waits, but `isCurrent` reads the newest.
   */
  connect(needs: SessionReauthNeeds): void {
    this.needs = needs
  }

  /** Stays true after this screen's flow has completed, because follow-up work runs then. */
  readonly isCurrent = (): boolean =>
    this.opened.login.isCurrent() && this.needs.reauth.isLatestFlow(this.opened.flowId)

  private get owner() {
    return { generation: this.opened.login.generation, isCurrent: this.isCurrent }
  }

  /**
   * Runs native biometric steps through the arbiter on behalf of this login. The operation must
   * pass on the `steps` it receives.
   */
  private verify<Result>(operation: (steps: NativeSteps) => Promise<Result>): Promise<Result> {
    return this.needs.arbiter.runVerification({ owner: this.owner, purpose: 'reauth' }, operation)
  }

  /** The saved password, if it has been unlocked and the biometrics switch is still on. */
  get readyPassword(): string | null {
    // Turning the switch off hides the unlocked password without erasing it, and the typed
    // password is then used instead.
    const { tempEnableBiometricAuth, biometricPassword } = this.needs.state
    return tempEnableBiometricAuth ? biometricPassword : null
  }

  /** Called when the screen opens: tries to sign in with biometrics and the saved password. */
  async tryBiometrics(): Promise<void> {
    const { email, form } = this.needs
    // A call without an email leaves the attempt unused, so a later call that has one can still
    // try.
    if (this.hasTriedBiometrics || !this.isCurrent() || !this.opened.wasBiometricOn || !email) return
    this.hasTriedBiometrics = true
    form.setLoading(true)
    const result = await this.verify((steps) => attemptBiometricLogin(email, this.isCurrent, steps)).catch(
      (error: unknown): BiometricLoginResult => {
        // Expected errors are not logged. Either way the result becomes a plain failure, which
        // ends the loading state and leaves the password form without a message.
        if (!isExpectedError(error)) AppLogger.error('Reauthentication error:', error)
        return { success: false, reason: 'error' }
      },
    )
    if (!this.isCurrent()) return
    if (result.success) {
      form.setBiometricPassword(result.password)
      form.setWasFromBiometric(true)
      const { scaResource } = this.opened
      // This counts as a continuation, so a success does not record a new biometric time or settle
      // a pending unlock. If a security key is needed on the way, authenticate marks the
      // verification as fresh after all.
      await this.submit(
        { email, password: result.password, scaResource, verificationSource: 'continuation' },
        { origin: 'biometric', credentialOrigin: 'biometric' },
      )
    } else if (result.reason === 'enrollment_changed') await this.fallBackToPassword()
    else form.setLoading(false)
  }

  private async fallBackToPassword(): Promise<void> {
    // Invalidation comes before the check, so it happens even if the user leaves meanwhile. Only
    // the form changes and the flag depend on the screen.
    await invalidateBiometricAuthentication()
    if (!this.isCurrent()) return
    const { form, analytics, getText } = this.needs
    this.hasEnrollmentChanged = true
    form.clearBiometricState()
    form.setTempEnableBiometricAuth(false)
    form.setError(getText('biometricEnrollmentChanged'))
    form.setLoading(false)
    const fields = { context: 'reauthentication', outcome: 'password_fallback' }
    analytics.track('biometric_enrollment_changed', fields).catch(() => {
      AppLogger.warn('[Reauthentication] Enrollment-change analytics failed', {
        operation: 'password_fallback',
      })
    })
  }

  /** Handles the main button when it neither opens an authenticator app nor resends a code. */
  async submitForm(): Promise<void> {
    const { email, state } = this.needs
    if (!email) return
    // An unlocked saved password takes precedence over a typed one. The code step sends the
    // password again together with the code: with step 'otp', type 'sms' and code '123456', the
    // request carries email, password and phone_code=123456.
    const saved = this.readyPassword
    const isCodeStep = state.step === 'otp'
    await this.submit(
      {
        email,
        password: saved ?? state.password,
        scaResource: this.opened.scaResource,
        verificationSource: 'fresh',
        ...(isCodeStep && { verificationCode: state.verificationCode, twoFAType: state.twoFAType }),
      },
      { origin: isCodeStep ? 'otp' : 'password', credentialOrigin: saved ? 'biometric' : 'password' },
    )
  }

  /**
   * Works beside the submission state, since it only asks for another SMS and signs nobody in. A
   * refusal by the backend is shown to the user, while other failures are only logged.
   */
  async resendCode(): Promise<void> {
    const { email, state, mutations, testMode, analytics, form, getErrorText, getText } = this.needs
    if (!email || !this.isCurrent()) return
    void analytics.track('reauth_sms_resend_requested')
    const password = this.readyPassword ?? state.password
    const { sendPhoneCode } = mutations
    try {
      await sendAuthenticationSMS({ email, password, sendPhoneCode, testMode })
    } catch (error) {
      AppLogger.warn('[Reauthentication] No code was sent')
      const isRefused = error instanceof SmsRefusedError && this.isCurrent()
      if (isRefused) form.setError(getErrorText(error.errorType))
      return
    }
    if (!this.isCurrent()) return
    form.setError(null)
    form.setSuccessMessage(getText('smsSent'))
    setTimeout(() => {
      if (this.isCurrent()) form.setSuccessMessage(null)
    }, smsNoticeTime)
  }

  /** Aborts any request and returns to the password step. Does nothing after a success: the screen is closing. */
  returnToPassword(): void {
    if (this.submission === 'terminal') return
    // An aborted request returns from `submit` without resetting the submission. It is therefore
    // reset here, or the password step could not submit again.
    this.running?.abort()
    this.running = null
    this.submission = 'idle'
    const { form } = this.needs
    form.setLoading(false)
    form.setStep('password')
    form.setVerificationCode('')
    form.setError(null)
    form.setSuccessMessage(null)
  }

  cancel(): void {
    // Aborting comes first, so that an answer still on its way cannot store a session for a flow
    // that is about to be reported as not completed.
    this.running?.abort()
    this.needs.reauth.completeReauth(false, undefined, this.opened.flowId)
    this.needs.dismiss()
  }

  /**
   * The one way to `authenticate`. The state changes to 'in_flight' before anything is awaited, so
   * two quick presses send one request and the second returns silently.
   */
  private async submit(credentials: Credentials, origin: Origin): Promise<void> {
    if (!this.isCurrent() || this.submission !== 'idle') return
    this.submission = 'in_flight'
    const { analytics, form, fetch, mutations, testMode, getErrorText, dismiss } = this.needs
    const event = submitEvents[origin.origin]
    if (event) void analytics.track(event)
    const request = new AbortController()
    this.running = request
    this.abortWithFlow(request)
    form.setError(null)
    form.setSuccessMessage(null)
    form.setLoading(true)

    // A request is over when it was aborted or when another login or flow has taken its place. Its
    // answer must then leave the form alone.
    const isOver = () => request.signal.aborted || !this.isCurrent()
    try {
      const input = { ...credentials, signal: request.signal }
      const result = await authenticate(fetch, input, analytics, mutations, testMode, this.isCurrent)
      if (isOver()) return
      this.running = null
      if (result.success) {
        // Set before the follow-up work, so that the catch block can tell a refused sign-in from
        // an accepted one whose follow-up failed. The latter closes the screen instead of showing
        // an error.
        this.submission = 'terminal'
        await this.succeed(credentials.password, result.freshVerification, origin)
      } else {
        form.setLoading(false)
        // The submission opens again only after the refusal has been handled, so a rejected stored
        // password is cleared before the next attempt.
        await this.fail(result, origin)
        this.submission = 'idle'
      }
    } catch (error) {
      if (isOver()) this.submission = 'terminal'
      // The sign-in succeeded; only the follow-up work failed.
      else if (this.hasSucceeded()) dismiss()
      else {
        this.submission = 'idle'
        AppLogger.error('Reauthentication error:', error)
        form.setLoading(false)
        form.setError(getErrorText('unknown'))
      }
    }
  }

  private hasSucceeded = () => this.submission === 'terminal'

  /** Aborts the request if the flow is ended from elsewhere. */
  private abortWithFlow(request: AbortController): void {
    const { isFlowCurrent, waitForReauth } = this.needs.reauth
    // The wait is registered only while this flow is the current one. When it ends, the comparison
    // with `running` limits the abort to a request that has not been answered or replaced.
    if (!isFlowCurrent(this.opened.flowId)) return
    void waitForReauth().then(() => {
      if (this.running === request) request.abort()
    })
  }

  private async succeed(password: string, isFresh: boolean, { credentialOrigin }: Origin): Promise<void> {
    const { reauth, arbiter, analytics, state, refetch, dismiss } = this.needs
    // Read before completing the flow, which may itself start the pending unlock.
    const pendingUnlock = isFresh ? arbiter.readAdmission().unlock : null
    // Recorded before the flow completes, so that work started by the completion already finds the
    // new time.
    if (isFresh) setLastBiometricAuthTime(Date.now())
    reauth.completeReauth(true, undefined, this.opened.flowId)
    // An unlock that was pending for another login generation is not settled by this sign-in.
    if (pendingUnlock?.generation === this.opened.login.generation) {
      arbiter.reconcileSatisfiedWarmUnlock({ owner: this.owner, ...pendingUnlock })
    }
    // Not awaited: saving the password and preferences must not depend on the refetch.
    refetch().catch((error: unknown) => AppLogger.warn('[Reauthentication] Refetch failed', error))
    void analytics.track('reauth_success', {
      used_biometric: credentialOrigin === 'biometric',
      wants_biometric_enabled: state.tempEnableBiometricAuth,
    })
    // A password that came from biometrics is the stored one already, so there is nothing to save
    // or remove. With the switch off, `readyPassword` is null and the typed password is submitted,
    // which leads to `forgetPassword`.
    if (credentialOrigin === 'password') {
      if (state.tempEnableBiometricAuth) await this.keepPassword(password)
      else await this.forgetPassword()
    }
    dismiss()
  }

  private async keepPassword(password: string): Promise<void> {
    const { isCurrent } = this
    if (!(await savePasswordForBiometric(password, isCurrent))) return
    // Both preferences are already on, so replacing the stored password was all that was needed.
    if (this.opened.wasBiometricOn && !this.hasEnrollmentChanged) return
    // Becomes true only after both preferences have been handled. A declined prompt, a user who
    // has left or a rejection leaves it false, and the password just saved is removed again.
    let isGuarded = false
    try {
      await this.verify(async (steps) => {
        const isOn = await setBiometricAuthEnabled(true, isCurrent, steps)
        if (!isOn || !isCurrent()) return
        await setReauthBiometricAuthEnabled(true, isCurrent, steps)
        isGuarded = true
      })
    } finally {
      // Even if the user has left: the password must not stay stored unless biometrics were enabled.
      if (!isGuarded) await clearStoredPassword()
    }
  }

  /**
   * Removes the password first, then switches the preferences off in the reverse order of
   * `keepPassword`. If the user leaves between the two, the general preference may stay on without
   * the reauthentication one, but not the other way round.
   */
  private async forgetPassword(): Promise<void> {
    const { isCurrent } = this
    await clearStoredPassword(isCurrent)
    if (!this.opened.wasBiometricOn || this.hasEnrollmentChanged) return
    await this.verify(async (steps) => {
      await setReauthBiometricAuthEnabled(false, isCurrent, steps)
      if (isCurrent()) await setBiometricAuthEnabled(false, isCurrent, steps)
    })
  }

  private async fail(refusal: AuthenticationRefusal, { credentialOrigin }: Origin): Promise<void> {
    const { form, analytics, getErrorText, getText } = this.needs
    const { errorType, twoFAType, shouldObfuscate2FA, smsErrorType } = refusal
    // A refusal without these details leaves the earlier values in place. After 'bad_otp' the form
    // still knows that the code came by SMS, for instance, and sends the next one under the same
    // field.
    if (twoFAType !== undefined) form.setTwoFAType(twoFAType)
    if (shouldObfuscate2FA !== undefined) form.setShouldObfuscate2FA(shouldObfuscate2FA)

    if (errorType === 'need_otp') {
      this.askForCode()
      form.setStep('otp')
      // A failed SMS does not block the step: the message appears, and a code can still be
      // entered.
      if (smsErrorType) form.setError(getErrorText(smsErrorType))
      if (twoFAType === 'webauthn') form.setSuccessMessage(getText('enterWebAuthn'))
      return
    }
    const { shouldTrackError, shouldClearPassword } = handleAuthenticationError(refusal, analytics)
    if (shouldTrackError) trackErrorAnalytics(errorType, analytics)
    if (shouldClearPassword) {
      await clearStoredPassword(this.isCurrent)
      // The form must drop a saved password that was just rejected. If a typed password was
      // rejected, the biometric state is left as it is.
      if (credentialOrigin === 'biometric') form.clearBiometricState()
    }
    if (errorType === 'bad_otp') this.askForCode()
    if (errorType === 'bad_auth_challenge') {
      AppLogger.error('Reauthentication bad auth challenge', refusal.errorMessage)
    }
    form.setError(getErrorText(errorType))
  }

  private askForCode(): void {
    const { form, codeField } = this.needs
    // The code is held both in the form state and in the field, so both are cleared before the
    // field takes the focus.
    form.setVerificationCode('')
    codeField()?.clear()
    codeField()?.focus()
  }
}
