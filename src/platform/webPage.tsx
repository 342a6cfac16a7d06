import { useImperativeHandle, useRef } from 'react'
import { WebView } from 'react-native-webview'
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
      if (isTrusted(history.current.url)) view.current?.postMessage(JSON.stringify({ name, payload }))
    },
    reload: () => view.current?.reload(),
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    canGoBack: () => history.current.canGoBack,
    canGoForward: () => history.current.canGoForward,
  }))

  return (
    <WebView
      ref={view}
      source={{ uri: url, headers: cookieHeader(url, domain, cookies) }}
      injectedJavaScriptBeforeContentLoaded={cookieScript(domain, cookies)}
      accessibilityLabel={title}
      testID={testID}
      style={style}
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
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return null
  }
}
