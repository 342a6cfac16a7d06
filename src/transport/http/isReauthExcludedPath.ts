/** The reauthentication's own sign-in request, whose 401 means a wrong password. */
export const REAUTH_EXCLUDED_PATH_PREFIXES = ['/ajax/sessions/ios']

// Requests made during a reauthentication. Waiting for that same reauthentication would deadlock.
const stepPrefixes = ['/ajax/sessions/send_phone_code', '/ajax/sessions/webauthn_challenge/ios_token']

export const isReauthExcludedPath = (url: string) => isBelow(url, REAUTH_EXCLUDED_PATH_PREFIXES)

// Nobody should have to sign in again in order to sign out.
const signOutPath = '/ajax/sessions'

/** Whether the request's 401 must not start a reauthentication. */
export const handlesOwn401 = (url: string) =>
  isReauthExcludedPath(url) || isBelow(url, stepPrefixes) || pathOf(url) === signOutPath

function pathOf(url: string): string {
  const [, afterScheme] = url.split(/:\/\/(.*)/s)
  return (afterScheme === undefined ? url : afterScheme.replace(/^[^/]*/, '')).split('?')[0] ?? ''
}

function isBelow(url: string, prefixes: readonly string[]): boolean {
  const path = pathOf(url)
  return prefixes.some((prefix) => path === prefix || path.startsWith(`${prefix}/`))
}
