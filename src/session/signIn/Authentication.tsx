import { StyleSheet } from 'react-native'
import { WebPage } from '@/platform/webPage'
import { TillbookUrls } from '@/transport/http/TillbookUrls'
import { useUnauthenticatedWebViewCookies } from '@/transport/http/useWebViewCookies'
import { useIntl } from '@wisp/intl'
import { useSessionLoading } from '../records/useSession'
import type { AuthenticationType } from './authAnalytics'
import { authenticationMessages } from './authenticationMessages'
import { AuthenticationScreen } from './AuthenticationScreen'

export type AuthenticationProps = {
  type: AuthenticationType
  /** Loads the page unseen, for whoever opens it next. */
  preloadOnly?: boolean
}

/** The web Tillbook's own page for signing in or creating an account. */
export function Authentication({ type, preloadOnly = false }: AuthenticationProps) {
  const intl = useIntl()
  const { cookies, isLoading } = useUnauthenticatedWebViewCookies()
  // Until the last user's session has left the web view, the page would go on as that person.
  const isReady = !useSessionLoading().isSigningOut && !isLoading
  const page = {
    url: TillbookUrls[type],
    title: intl.formatMessage(authenticationMessages[`${type}Title`]),
    cookies,
    cookieDomain: TillbookUrls.webViewCookieDomain,
  }
  if (!preloadOnly) return <AuthenticationScreen type={type} page={page} isReady={isReady} />
  return isReady && <WebPage {...page} isPreload style={styles.unseen} />
}

const styles = StyleSheet.create({
  unseen: { ...StyleSheet.absoluteFill, opacity: 0, pointerEvents: 'none' },
})
