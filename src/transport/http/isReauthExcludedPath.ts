/** The reauthentication's own sign-in request, whose 401 means a wrong password. */
export const REAUTH_EXCLUDED_PATH_PREFIXES = ['/ajax/sessions/ios']

// Requests made during a reauthentication. Waiting for that same reauthentication would deadlock.
const stepPrefixes = ['/ajax/sessions/send_phone_code', '/ajax/sessions/webauthn_challenge/ios_token']

export const isReauthExcludedPath = (url: string) => isBelow(url, REAUTH_EXCLUDED_PATH_PREFIXES)

/** Whether the request is part of a reauthentication, which handles its own 401s. */
export const isPartOfReauth = (url: string) => isReauthExcludedPath(url) || isBelow(url, stepPrefixes)

function isBelow(url: string, prefixes: readonly string[]): boolean {
  const [, afterScheme] = url.split(/:\/\/(.*)/s)
  const path = (afterScheme === undefined ? url : afterScheme.replace(/^[^/]*/, '')).split('?')[0] ?? ''
  return prefixes.some((prefix) => path === prefix || path.startsWith(`${prefix}/`))
}
