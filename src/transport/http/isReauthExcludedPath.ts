/** The sign-in of a reauthentication itself: its own 401 means a wrong password. */
export const REAUTH_EXCLUDED_PATH_PREFIXES = ['/ajax/sessions/ios']

// What a reauthentication asks for on the way. To wait for that same reauthentication would never end.
const stepPrefixes = ['/ajax/sessions/send_phone_code', '/ajax/sessions/webauthn_challenge/ios_token']

export const isReauthExcludedPath = (url: string) => isBelow(url, REAUTH_EXCLUDED_PATH_PREFIXES)

/** Whether the request belongs to a reauthentication, so that its 401 is the reauthentication's own business. */
export const isPartOfReauth = (url: string) => isReauthExcludedPath(url) || isBelow(url, stepPrefixes)

function isBelow(url: string, prefixes: readonly string[]): boolean {
  const [, afterScheme] = url.split(/:\/\/(.*)/s)
  const path = (afterScheme === undefined ? url : afterScheme.replace(/^[^/]*/, '')).split('?')[0] ?? ''
  return prefixes.some((prefix) => path === prefix || path.startsWith(`${prefix}/`))
}
