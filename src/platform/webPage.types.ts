import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type WebPageCookie = { name: string; value: string }

/** `message` is untrusted input from the page: validate it before use. */
export type WebPageMessage = { name: string; message: string; cookies: readonly WebPageCookie[] }

export type WebPageLoad = {
  url: string
  /** The page was preloaded and had already become interactive. */
  preloadedInteractive: boolean
}

/** The codes are those of the native web view. */
export type WebPageError = { code: number | string; description?: string; url: string }

export type WebPageHandle = {
  /** Sends a named message to the page, but only while it is still at a trusted origin. */
  post: (name: string, payload: unknown) => void
  reload: () => void
  goBack: () => void
  goForward: () => void
  canGoBack: () => boolean
  canGoForward: () => boolean
}

/** The app's only view for web pages. Change its `key` to reload the page from scratch. */
export type WebPageProps = {
  ref?: Ref<WebPageHandle>
  url: string
  /** The page's accessible name. */
  title: string
  /** Set before the page's first request, so load them before rendering this view. */
  cookies?: readonly WebPageCookie[]
  /** The domain that receives the cookies, including its subdomains. Defaults to the page's host. */
  cookieDomain?: string
  /** Messages from any other origin are dropped. Defaults to the page's origin. */
  trustedOrigins?: readonly string[]
  /** Loads the page hidden, so that the next view of the same URL shows it at once. */
  isPreload?: boolean
  onMessage?: (message: WebPageMessage) => void
  onLoad?: (load: WebPageLoad) => void
  /** Return true if the app handles the failure and the view should not show its own error page. */
  onError?: (error: WebPageError) => boolean
  /** Called when the OS has terminated the page's process. The page no longer works. */
  onProcessGone?: () => void
  style?: StyleProp<ViewStyle>
  testID?: string
}
