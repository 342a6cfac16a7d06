/*
 * Hosts the web page for adding a second factor and acts on the messages it sends. The cookies are
 * loaded first, then the page loads unseen behind a spinner until `useReveal` shows it.
 * `handleMessage` receives the page's requests: to be shown, to be dismissed, to open a link, or
 * to note that the factor was added. Links go through `useAuthenticatorLinks`, which also supplies
 * the dialog for a missing authenticator app.
 */
import { useEffect, useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { useAnalytics } from '@/analytics/useAnalytics'
import { useSurfaceColor } from '@/design-system/classic/Surface'
import { router } from '@/navigation/router'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { AppLogger } from '@/observability/AppLogger'
import type { WebPageLoad, WebPageMessage } from '@/platform/webPage.types'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useAuthActions, useUser } from '@/session/records/useSession'
import { getSafeUrlMetadata } from '@/transport/http/getSafeUrlMetadata'
import { TillbookUrls } from '@/transport/http/TillbookUrls'
import { useCrateoReloadBurstDetector } from '@/transport/http/useCrateoReloadBurstDetector'
import { useWebViewCookies } from '@/transport/http/useWebViewCookies'
import { baseScreenStyles } from '@/ui/detail/baseScreenStyles'
import LumoConfirmDialog from '@/ui/kit/LumoConfirmDialog'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { WebPageWithRetry } from '@/ui/kit/WebPageWithRetry'
import { isOpenableUrl } from '@/utils/urls'
import { message, useIntl } from '@wisp/intl'
import { twoFactorAddedBy } from './activationSteps'

const messages = {
  page: message({
    id: 'tillbook_app.activation.twoFactorSetup.pageTitle',
    defaultMessage: 'Two-step authentication',
  }),
  title: message({
    id: 'tillbook_app.activation.twoFactorSetup.authenticatorUnavailableTitle',
    defaultMessage: 'Authenticator app not found',
  }),
  message: message({
    id: 'tillbook_app.activation.twoFactorSetup.authenticatorUnavailableMessage',
    defaultMessage: 'To continue two-factor setup, install an authenticator app and return to this screen.',
  }),
  install: message({
    id: 'tillbook_app.activation.twoFactorSetup.installGoogleAuthenticator',
    defaultMessage: 'Install Google Authenticator',
  }),
  cancel: message({ id: 'tillbook_app.activation.twoFactorSetup.cancel', defaultMessage: 'Cancel' }),
}

/**
 * Counted from the first load and not from mounting, so a slow connection doesn't use it up.
 */
const revealFallbackMs = 3000

/**
 * Every platform other than iOS gets the second link.
 */
const authenticatorStoreUrl =
  Platform.OS === 'ios'
    ? 'https://apps.apple.com/app/id388497605'
    : 'https://play.google.com/store/apps/details?id=com.google.android.apps.authenticator2'

/** The web Tillbook's page for adding a second factor. */
export function TwoFactorSetup() {
  const intl = useIntl()
  const { track } = useAnalytics()
  const { token } = useCurrentAccount()
  const userToken = useUser()?.token
  const { refreshAccount } = useAuthActions()
  const { cookies, isLoading } = useWebViewCookies()
  const detectReloadBurst = useCrateoReloadBurstDetector('two_factor_setup')
  const { isHidden, reveal, hide, handleLoad } = useReveal()
  const { openLink, dialog } = useAuthenticatorLinks()

  useEffect(() => AppLogger.log(`[2FA] Initial cookies count: ${cookies.length}`), [cookies])

  const handleMessage = ({ name, message: text }: WebPageMessage) => {
    switch (name) {
      case 'pageLoaded.v1':
        return reveal()
      case 'requestPageDismiss.v1':
        return router.back()
      // The message's text is the link itself. `openLink` checks it before anything is opened.
      case 'manuallyHandleNavigation':
        return openLink(text)
      case 'twoFactorAdded.v1':
        void track('account_activation.step_completed', { step: 'two_factor_setup' })
        // Set before the refresh starts, so that the record doesn't depend on how the refresh
        // ends. Nothing here leaves the screen; that waits for the page's own
        // `requestPageDismiss.v1`.
        twoFactorAddedBy.set(userToken)
        return void refreshAccount()
      // An unknown event changes nothing and is only logged.
      default:
        AppLogger.error(`Unhandled CrateoWebview event: ${name}`)
    }
  }

  // The page is mounted only when the cookies are there, so that its first request can carry them.
  // While hidden it is transparent rather than unmounted, because it has to go on loading to send
  // `pageLoaded.v1`. `isHidden` starts as true, so the spinner covers the wait for the cookies
  // too. An error also reveals the page, or the spinner would stay for good.
  return (
    <SafeAreaView style={[styles.fill, { backgroundColor: useSurfaceColor() }]}>
      {!isLoading && (
        <WebPageWithRetry
          testID="two-factor-page"
          url={TillbookUrls.twoFactorSetup(token)}
          title={intl.formatMessage(messages.page)}
          cookies={cookies}
          cookieDomain={TillbookUrls.webViewCookieDomain}
          onMessage={handleMessage}
          onLoad={(load) => {
            // `handleLoad` cares about the first load only, while the burst detector has to be
            // told of each one.
            handleLoad(load)
            detectReloadBurst(load)
          }}
          onError={reveal}
          onRetry={hide}
          style={[styles.fill, isHidden && styles.hidden]}
        />
      )}
      {isHidden && (
        <View style={baseScreenStyles.centeredInScreen}>
          <LumoSpinner size="large" testID="activity-indicator" />
        </View>
      )}
      {dialog}
    </SafeAreaView>
  )
}

/** Keeps the page hidden until it reports that it is ready, or for a while after its first load if it never does. */
function useReveal() {
  // The two values make three states: hidden without a URL waits for a load, hidden with a URL has
  // the timer running, and visible is done.
  const [isHidden, setIsHidden] = useState(true)
  const [firstUrl, setFirstUrl] = useState<string>()

  // With a load at 1 s, the page is revealed at 4 s at the latest. If it reports at 2 s,
  // `isHidden` changes and the cleanup cancels the timer, so no warning is logged. Unmounting
  // cancels it as well.
  useEffect(() => {
    if (!isHidden || firstUrl === undefined) return
    const timer = setTimeout(() => {
      AppLogger.warn(
        '[2FA] pageLoaded.v1 not received after native WebView load; revealing WebView. url=',
        getSafeUrlMetadata(firstUrl),
      )
      setIsHidden(false)
    }, revealFallbackMs)
    return () => clearTimeout(timer)
  }, [isHidden, firstUrl])

  const handleLoad = ({ url }: WebPageLoad) => {
    AppLogger.log('onLoad: event=', getSafeUrlMetadata(url))
    // Keeps the first URL. If later loads replaced it, each redirect or reload would restart the
    // timer and could put off the reveal again and again.
    setFirstUrl((first) => first ?? url)
  }
  const hide = () => {
    setIsHidden(true)
    // Without this a retry would start the timer at once, with the old URL, instead of waiting for
    // the new load.
    setFirstUrl(undefined)
  }
  return { isHidden, reveal: () => setIsHidden(false), hide, handleLoad }
}

/**
 * `protocol` ends in a colon, which `slice` removes: "https:" becomes "https". `canParse` comes
 * first because `new URL` throws on text that is not a URL.
 */
const getUrlScheme = (url: string) =>
  URL.canParse(url) ? new URL(url).protocol.slice(0, -1).toLowerCase() : 'unknown'

const missingApp =
  /No Activity found to handle Intent|(Could not|Cannot) open URL|Unable to open URL:? .*otpauth:\/\//i

/**
 * Accepts an `Error` or a bare string; any other value counts as a different failure.
 */
function isMissingApp(error: unknown): boolean {
  const text = error instanceof Error ? error.message : error
  return typeof text === 'string' && missingApp.test(text)
}

// Never log the error itself: it quotes the URL, and an authenticator's URL contains the secret.
const describeFailure = (error: unknown) => ({
  platform: Platform.OS,
  failure_code: isMissingApp(error) ? 'unsupported_authenticator' : 'external_open_failed',
})

/** Opens the page's links outside the app, and offers to install an authenticator app if there is none. */
function useAuthenticatorLinks() {
  const intl = useIntl()
  const { openUrlExternal } = useOpenUrl()
  const [isDialogVisible, setIsDialogVisible] = useState(false)

  const openLink = (url: string) => {
    const scheme = getUrlScheme(url)
    const isAuthenticator = url.toLowerCase().startsWith('otpauth://')
    // Authenticator links skip the `isOpenableUrl` check, and every other link must pass it. A
    // refused link is logged by its scheme alone.
    if (!isAuthenticator && !isOpenableUrl(url))
      return AppLogger.warn('[2FA] Refusing to open a link', { scheme })
    openUrlExternal(url).catch((error: unknown) => {
      // Both conditions are needed: installing an authenticator wouldn't help with an ordinary
      // link that has no app to open it.
      if (isAuthenticator && isMissingApp(error)) {
        AppLogger.warn('[2FA] Unsupported authenticator app URL', {
          platform: Platform.OS,
          scheme,
          result: 'fallback',
        })
        setIsDialogVisible(true)
      } else {
        AppLogger.error('[2FA] Failed to open external authenticator URL', {
          ...describeFailure(error),
          scheme,
        })
      }
    })
  }
  const install = () => {
    // Closes the dialog first, whether or not the store then opens. The page stays mounted, so the
    // user can return to it.
    setIsDialogVisible(false)
    openUrlExternal(authenticatorStoreUrl).catch((error: unknown) =>
      AppLogger.error('[2FA] Failed to open authenticator app install URL', describeFailure(error)),
    )
  }

  // Returned as an element, so the screen can place it beside the page while its state stays in
  // this hook.
  const dialog = (
    <LumoConfirmDialog
      isVisible={isDialogVisible}
      title={intl.formatMessage(messages.title)}
      message={intl.formatMessage(messages.message)}
      confirmText={intl.formatMessage(messages.install)}
      onConfirm={install}
      dismissText={intl.formatMessage(messages.cancel)}
      onDismiss={() => setIsDialogVisible(false)}
    />
  )
  return { openLink, dialog }
}

const styles = StyleSheet.create({ fill: { flex: 1 }, hidden: { opacity: 0 } })
