import { useImperativeHandle, useRef } from 'react'
import { Platform, StyleSheet } from 'react-native'
import { KeyboardAvoidingView } from 'react-native-keyboard-controller'
import { WebView } from 'react-native-webview'
import { isOpenableUrl, isWebUrl } from '@/utils/urls'
import { links } from './links'
import type { WebPageProps } from './webPage.types'
import { cookieHeader, cookieHost, cookieScript } from './webPageCookies'
import { originOf, readPageMessage } from './webPageMessage'

// A native web view cannot be moved between screens, but a preload still warms its cache.
export function WebPage({
  ref,
  url,
  title,
  cookies = [],
  cookieDomain,
  trustedOrigins = [new URL(url).origin],
  onMessage,
  onLoad,
  onError,
  onProcessGone,
  style,
  testID,
}: WebPageProps) {
  const view = useRef<WebView>(null)
  const history = useRef({ url, canGoBack: false, canGoForward: false })
  const domain = cookieHost(url, cookieDomain)
  const isTrusted = (address: string) => trustedOrigins.includes(originOf(address) ?? '')

  useImperativeHandle(ref, () => ({
    post: (name, payload) => {
      const { url: shown } = history.current
      if (isTrusted(shown)) view.current?.injectJavaScript(postScript(shown, { name, payload }))
    },
    reload: () => view.current?.reload(),
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    canGoBack: () => history.current.canGoBack,
    canGoForward: () => history.current.canGoForward,
  }))

  const page = (
    <WebView
      ref={view}
      source={{ uri: url, headers: cookieHeader(url, domain, cookies) }}
      injectedJavaScriptBeforeContentLoaded={cookieScript(domain, cookies)}
      accessibilityLabel={title}
      testID={testID}
      style={style}
      // The web view would itself open any URL that is not on this list, in whichever app claims its scheme.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={(request) => followLink(request.url)}
      onNavigationStateChange={(state) => (history.current = state)}
      onLoad={({ nativeEvent }) => {
        // The web view reports the new history only after this event, and callers ask for it here.
        history.current = nativeEvent
        onLoad?.({ url: nativeEvent.url, preloadedInteractive: false })
      }}
      onError={(event) => {
        if (onError?.(event.nativeEvent)) event.preventDefault()
      }}
      onRenderProcessGone={onProcessGone}
      onContentProcessDidTerminate={onProcessGone}
      onMessage={(event) => {
        // On Android, `url` is that of the frame that sent the message, not of the top-level page.
        const { url: sender, data } = event.nativeEvent
        const message = isTrusted(sender) ? readPageMessage(parse(data)) : null
        if (message) onMessage?.(message)
      }}
    />
  )
  if (Platform.OS !== 'android') return page
  // The window does not shrink for the keyboard, and before Android 10 neither does the page.
  return (
    <KeyboardAvoidingView behavior="padding" automaticOffset style={styles.fill}>
      {page}
    </KeyboardAvoidingView>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })

/** Returns whether the web view may load the URL. E-mail and telephone links open outside it. */
function followLink(url: string): boolean {
  if (isWebUrl(url) || url.startsWith('about:')) return true
  // Without an e-mail or telephone app, the link does nothing.
  if (isOpenableUrl(url)) links.open(url).catch(() => undefined)
  return false
}

/**
 * Dispatches the same event as the web view's `postMessage`, but only at the origin of `url`. The app hears of a
 * navigation late, so another site's page may be there by the time the script runs.
 */
function postScript(url: string, message: object): string {
  const target = Platform.OS === 'android' ? 'document' : 'window'
  const event = `new MessageEvent('message', { data: ${JSON.stringify(JSON.stringify(message))} })`
  return `if (location.origin === ${JSON.stringify(originOf(url))}) ${target}.dispatchEvent(${event}); true`
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return null
  }
}
