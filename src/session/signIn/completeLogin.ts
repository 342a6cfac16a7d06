/*
 * Turns the login message of a web page into a sign-in of the app. It gathers the cookies, hands
 * the machine identifiers to storage, and then parses the message. An unusable message ends the
 * flow through refuse, while a usable one is reported and passed to signIn. For a sign-up, the
 * route after sign-in differs and the signup is tracked as well.
 */
import { trackSignup } from '@/analytics/attribution'
import showToast from '@/design-system/toast/showToast'
import { AppLogger } from '@/observability/AppLogger'
import { runAfterAndroidInteractions } from '@/platform/interactions'
import { releaseSharedWebView } from '@/platform/releaseSharedWebView'
import { readWebCookies } from '@/platform/webCookies'
import type { WebPageCookie, WebPageMessage } from '@/platform/webPage.types'
import { CookieNames } from '@/transport/http/CookieNames'
import { storeMachineIdentifiers } from '@/transport/http/machineIdentifiers'
import { TillbookUrls } from '@/transport/http/TillbookUrls'
import type { AuthActions } from '../records/sessionContexts'
import { parseLogin } from './pageMessages'

export type CompleteLoginNeeds = {
  signIn: AuthActions['signIn']
  getText: (name: 'signInInterrupted') => string
}

type Visit = {
  flowId: string
  isSignUp: boolean
  elapsedSeconds: () => number
  report: (fields: object) => void
  /**
   * Called when the message does not parse. Nothing is reported and signIn is not called after
   * that.
   */
  refuse: (text: string, error: unknown) => void
}

/** Handles the page's `did_login` message: passes the credentials to the session. */
export async function completeLogin(
  { message, cookies: posted }: WebPageMessage,
  { signIn, getText }: CompleteLoginNeeds,
  { flowId, isSignUp, elapsedSeconds, report, refuse }: Visit,
): Promise<void> {
  // The order decides between duplicates: find returns the first match, so a cookie read from the
  // platform wins over a posted one of the same name.
  const cookies = [...(await readPageCookies()), ...posted]
  const valueOf = (name: string) => cookies.find((cookie) => cookie.name === name)?.value
  const session = valueOf(CookieNames.session)
  const authToken = valueOf(CookieNames.authToken)
  const machineId = valueOf(CookieNames.machineIdentifier)
  const privateMachineId = valueOf(CookieNames.privateMachineIdentifier)
  AppLogger.log('Login cookies received', {
    has_session_cookie: session !== undefined,
    has_auth_token_cookie: authToken !== undefined,
    has_machine_identifier_cookie: machineId !== undefined,
    has_private_machine_identifier_cookie: privateMachineId !== undefined,
  })
  // This starts before the message is parsed and is not awaited. The identifiers are handed to
  // storage even if the login is refused, and a failed write does not hold up the sign-in.
  storeMachineIdentifiers(machineId ?? null, privateMachineId ?? null).catch((error: unknown) =>
    AppLogger.error('Failed to store machine identifiers:', error),
  )

  const { data: login, error } = parseLogin(message)
  if (!login) return refuse('Login message parse failed', error)

  const flow_elapsed_time = elapsedSeconds()
  const methods = { login_method: login.loginMethod, two_fa_method: login.twoFactorMethod }
  AppLogger.info('Login succeeded', { flow_id: flowId, flow_elapsed_time, ...methods })
  report(isSignUp ? { flow_elapsed_time } : { flow_elapsed_time, ...methods })

  // Nothing waits for this callback, so completeLogin can resolve before signIn has settled. A
  // rejected sign-in is therefore handled here, with a log entry and a toast, and does not reach
  // the caller.
  runAfterAndroidInteractions(() => {
    const options = isSignUp ? ({ postSignInRoute: 'activation' } as const) : undefined
    signIn(login.sessionAPIKey, session ?? '', authToken, options).catch((failure: unknown) => {
      AppLogger.error('Failed to sign in', failure)
      showToast('error', getText('signInInterrupted'))
    })
  })
  releaseSharedWebView()
  if (!isSignUp) return
  trackSignup().catch((failure: unknown) => AppLogger.warn('[Attribution] Signup tracking failed', failure))
}

/** The page cannot post the session's cookie if only the server may read it. */
async function readPageCookies(): Promise<WebPageCookie[]> {
  // A failed read gives an empty list, so the login goes on with the posted cookies alone.
  try {
    return await readWebCookies(TillbookUrls.signIn)
  } catch (error) {
    AppLogger.error('Failed to read the cookies of the sign-in page:', error)
    return []
  }
}
