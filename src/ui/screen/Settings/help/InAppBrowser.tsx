/*
 * Opens a web page inside the app with back, forward, share and close controls. The route's URL is
 * checked first, and one that fails leads to a log entry and a dismissal in place of a page.
 * Otherwise the browser waits for the session cookies, mounts the page, and updates its toolbar
 * from each load the page reports. A spinner covers the page from the start until a load or an
 * error, and again after a retry.
 */
import { useEffect, useRef, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { useSurfaceColor } from '@/design-system/classic/Surface'
import { CancelIcon, ChevronLeftIcon, ChevronRightIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { navigationMessages } from '@/navigation/navigationMessages'
import { shareUrl } from '@/navigation/shareUrl'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useRouterSafeDismiss } from '@/navigation/useRouterSafeDismiss'
import { AppLogger } from '@/observability/AppLogger'
import type { WebPageHandle } from '@/platform/webPage.types'
import { authenticationMessages } from '@/session/signIn/authenticationMessages'
import { getSafeUrlMetadata } from '@/transport/http/getSafeUrlMetadata'
import { isTrustedWebViewUrl, webViewDomain } from '@/transport/http/isTrustedWebViewUrl'
import { useCrateoReloadBurstDetector } from '@/transport/http/useCrateoReloadBurstDetector'
import { useWebViewCookies } from '@/transport/http/useWebViewCookies'
import { baseScreenStyles } from '@/ui/detail/baseScreenStyles'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ToolbarButton } from '@/ui/kit/ToolbarButton'
import { WebPageWithRetry } from '@/ui/kit/WebPageWithRetry'
import { useIntl } from '@wisp/intl'
import { useOpenPageLink } from './useOpenPageLink'

/** Shows one of our own web pages, signed in. Any link can name this route, so it checks the URL itself. */
export function InAppBrowser() {
  const { url } = useRouteParams('/settings/inAppBrowser')
  // A missing URL is refused like an untrusted one. The key gives a new URL a fresh Browser, so
  // history flags, the address and the loading state never carry over from the previous one.
  return url && isTrustedWebViewUrl(url) ? <Browser key={url} url={url} /> : <Refusal />
}

function Refusal() {
  const dismiss = useRouterSafeDismiss()
  // Dismissing is a navigation side effect and must not run during render. The log entry leaves
  // out the refused URL.
  useEffect(() => {
    AppLogger.error('[In-App Browser] Refusing to load an untrusted URL')
    dismiss()
  }, [dismiss])
  return null
}

function Browser({ url }: { url: string }) {
  const intl = useIntl()
  // The page is not mounted until the cookies are there, so that its first request can already
  // carry them.
  const { cookies, isLoading: areCookiesLoading } = useWebViewCookies()
  const detectReloadBurst = useCrateoReloadBurstDetector('in_app_browser')
  // Handles links the page hands over through a manuallyHandleNavigation message; messages with
  // other names are ignored.
  const openLink = useOpenPageLink('[In-App Browser]')
  const dismiss = useRouterSafeDismiss()
  // Empty until the page mounts, hence the optional calls on it; the toolbar is on screen before
  // that.
  const page = useRef<WebPageHandle>(null)
  // Starts as true, so the spinner also covers the wait for cookies, when no page exists that
  // could report a load.
  const [isLoading, setIsLoading] = useState(true)
  // Describes the page on display, which may differ from the url prop once the user follows a
  // link. Until the first load it holds the requested URL with both arrows disabled.
  const [shown, setShown] = useState({ url, canGoBack: false, canGoForward: false })

  // Started by a long press on the address. It shares the page last loaded, not the one the route
  // asked for, and a failure is only logged, without the URL.
  const share = () =>
    void shareUrl({ url: shown.url }).catch(() => AppLogger.warn('[In-App Browser] Failed to share the URL'))

  return (
    <SafeAreaView style={[styles.fill, { backgroundColor: useSurfaceColor() }]}>
      <View style={styles.toolbar}>
        <ToolbarButton
          Icon={ChevronLeftIcon}
          label={intl.formatMessage(authenticationMessages.goBackLabel)}
          disabled={!shown.canGoBack}
          onPress={() => page.current?.goBack()}
        />
        <ToolbarButton
          Icon={ChevronRightIcon}
          label={intl.formatMessage(authenticationMessages.goForwardLabel)}
          disabled={!shown.canGoForward}
          onPress={() => page.current?.goForward()}
        />
        <Pressable onLongPress={share} style={styles.fill}>
          <LumoText
            typography="label.medium"
            color="color.text.subdued"
            numberOfLines={1}
            style={styles.address}
          >
            {shown.url}
          </LumoText>
        </Pressable>
        <ToolbarButton
          Icon={CancelIcon}
          label={intl.formatMessage(navigationMessages.close)}
          onPress={dismiss}
        />
      </View>
      <HorizontalDivider />
      <View style={styles.fill}>
        {!areCookiesLoading && (
          <WebPageWithRetry
            ref={page}
            testID="in-app-browser"
            url={url}
            title={new URL(url).host}
            cookies={cookies}
            cookieDomain={`.${webViewDomain}`}
            onLoad={(load) => {
              detectReloadBurst(load)
              setIsLoading(false)
              // The load event brings the URL, but the history flags are read from the handle at
              // this moment. If the handle is gone, both fall back to false and the arrows are
              // disabled.
              setShown({
                url: load.url,
                canGoBack: page.current?.canGoBack() ?? false,
                canGoForward: page.current?.canGoForward() ?? false,
              })
            }}
            onError={(error) => {
              // Logs the error code and the metadata that getSafeUrlMetadata picks out, not the
              // failed URL itself.
              AppLogger.error('[In-App Browser] WebView load failed', {
                code: error.code,
                ...getSafeUrlMetadata(error.url),
              })
              // An error ends the loading state too; otherwise the spinner would stay over the
              // page's retry view. onRetry turns it on again.
              setIsLoading(false)
            }}
            onRetry={() => setIsLoading(true)}
            onMessage={({ name, message }) => name === 'manuallyHandleNavigation' && openLink(message)}
            style={styles.fill}
          />
        )}
        {isLoading && (
          <View style={baseScreenStyles.centeredInScreen}>
            <LumoSpinner size="large" testID="activity-indicator" />
          </View>
        )}
      </View>
    </SafeAreaView>
  )
}

/**
 * fill serves the screen, the page and the address alike: in the toolbar it gives the address the
 * width left between the buttons.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  toolbar: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: spacing(1) },
  address: { textAlign: 'center' },
})
