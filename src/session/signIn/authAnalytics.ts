import { TillbookUrls } from '@/transport/http/TillbookUrls'

export type AuthenticationType = 'signIn' | 'signUp'

type AuthEvent =
  | 'viewed'
  | 'loaded'
  | 'redirect'
  | 'network_error'
  | 'error'
  | 'open_browser_url'
  | 'attempt.success'
  | 'ui_interactive'
  | 'button_tapped'

export function getAuthAnalyticsEventName(type: AuthenticationType, event: AuthEvent): string {
  // Taps are tracked under one name on both pages.
  return type === 'signUp' && event !== 'button_tapped' ? `sign_up.web.${event}` : `login.web.${event}`
}

const signInPath = new URL(TillbookUrls.signIn).pathname
const signUpPath = new URL(TillbookUrls.signUp).pathname

/** Whether a URL is the sign-in or the sign-up page. Any other page keeps the previous type. */
export function resolveAuthAnalyticsType(url: string, previous: AuthenticationType): AuthenticationType {
  if (!URL.canParse(url, TillbookUrls.signIn)) return previous
  const { pathname } = new URL(url, TillbookUrls.signIn)
  if (pathname === signUpPath) return 'signUp'
  return pathname === signInPath ? 'signIn' : previous
}

/** Queries and fragments carry tokens. */
export const stripQueryAndFragment = (url: string): string => url.replace(/[?#].*/s, '')
