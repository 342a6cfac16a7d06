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
  /** Loads the page hidden, so that it opens faster later. */
  preloadOnly?: boolean
}

/** Shows Tillbook's web page for signing in or creating an account. */
export function Authentication({ type, preloadOnly = false }: AuthenticationProps) {
  const intl = useIntl()
  const { cookies, isLoading } = useUnauthenticatedWebViewCookies()
  // Wait for the sign-out to clear the web view's cookies, or the page would continue as the previous user.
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
