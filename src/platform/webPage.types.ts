import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type WebPageMessage = { origin: string; data: unknown }

export type WebPageHandle = {
  /** Posts to the page, but only while it still is at `origin`. */
  post: (message: unknown, origin: string) => void
  reload: () => void
}

/** A web page inside the app. Whoever listens says from which origins; all other messages are dropped here. */
export type WebPageProps = {
  ref?: Ref<WebPageHandle>
  url: string
  trustedOrigins: readonly string[]
  onMessage?: (message: WebPageMessage) => void
  onLoad?: (url: string) => void
  onError?: (reason: string) => void
  style?: StyleProp<ViewStyle>
}
