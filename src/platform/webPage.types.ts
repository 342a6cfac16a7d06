import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type WebPageCookie = { name: string; value: string }

/** The text is the page's own: check it before use. */
export type WebPageMessage = { name: string; message: string; cookies: readonly WebPageCookie[] }

export type WebPageLoad = {
  url: string
  /** The page was loaded ahead of time and has been ready to use since then. */
  preloadedInteractive: boolean
}

/** The codes are those of the phone's own web view. */
export type WebPageError = { code: number | string; description?: string; url: string }

export type WebPageHandle = {
  /** Sends a named message to the page, but only while it still is at a trusted origin. */
  post: (name: string, payload: unknown) => void
  reload: () => void
  goBack: () => void
  goForward: () => void
  canGoBack: () => boolean
  canGoForward: () => boolean
}

/** The one view for web pages inside the app. Give it another key to load its page afresh. */
export type WebPageProps = {
  ref?: Ref<WebPageHandle>
  url: string
  /** What the page is called for people who don't see it. */
  title: string
  /** Set before the page's first request: read them before you draw this view. */
  cookies?: readonly WebPageCookie[]
  /** The host that gets the cookies, with those below it. The page's own host unless said otherwise. */
  cookieDomain?: string
  /** Messages from any other origin are dropped. The page's own origin unless said otherwise. */
  trustedOrigins?: readonly string[]
  /** Loads the page unseen, so that the next view of the same address shows it at once. */
  isPreload?: boolean
  onMessage?: (message: WebPageMessage) => void
  onLoad?: (load: WebPageLoad) => void
  /** True when the app deals with the failure itself and the view need not show it. */
  onError?: (error: WebPageError) => boolean
  /** The phone has ended the page's process. Nothing of the page works any more. */
  onProcessGone?: () => void
  style?: StyleProp<ViewStyle>
  testID?: string
}
