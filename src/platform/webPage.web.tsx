/*
 * Shows a web page in a frame that `takeFrame` supplies and the layout effect owns. The effect
 * sets the cookies, takes the frame and shows it in the container; its cleanup parks a preloaded
 * frame and closes any other. The handle reaches the current frame through a ref.
 */
import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import { type PageFrame, parkFrame, takeFrame } from './pageFrame.web'
import { setWebCookies } from './webCookies.web'
import type { WebPageError, WebPageLoad, WebPageMessage, WebPageProps } from './webPage.types'
import { cookieHost } from './webPageCookies'

/** An iframe replaces the native web view. The browser guarantees the origin of each message. */
export function WebPage({
  ref,
  url,
  title,
  cookies = [],
  cookieDomain,
  trustedOrigins = [new URL(url).origin],
  isPreload = false,
  onMessage,
  onLoad,
  onError,
  style,
  testID,
}: WebPageProps) {
  const container = useRef<HTMLDivElement>(null)
  const frame = useRef<PageFrame>(null)

  // Before the frame opens and after cleanup the ref is null: the commands then do nothing and
  // both queries return false.
  useImperativeHandle(ref, () => ({
    post: (name, payload) => frame.current?.post(name, payload),
    reload: () => frame.current?.move(0),
    goBack: () => frame.current?.move(-1),
    goForward: () => frame.current?.move(1),
    canGoBack: () => frame.current?.canMove(-1) ?? false,
    canGoForward: () => frame.current?.canMove(1) ?? false,
  }))

  // Cookies come first, so that a newly loaded page's request carries them. As an effect event, it
  // reads the latest `title` and `cookies` without reopening the frame when they change.
  const open = useEffectEvent(() => {
    setWebCookies(cookieHost(url, cookieDomain), cookies)
    return takeFrame(url, title)
  })
  const tellMessage = useEffectEvent((message: WebPageMessage) => onMessage?.(message))
  const tellLoad = useEffectEvent((load: WebPageLoad) => onLoad?.(load))
  const tellError = useEffectEvent((error: WebPageError) => onError?.(error) ?? false)
  // The default list is a new array on each render; as a dependency of the effect it would reopen
  // the frame every time.
  const getTrustedOrigins = useEffectEvent(() => trustedOrigins)

  // A layout effect, so cleanup runs before the container leaves the DOM; otherwise a preloaded frame would reload.
  useLayoutEffect(() => {
    if (!container.current) return
    const opened = open()
    frame.current = opened
    opened.show(container.current, {
      isTrusted: (origin) => getTrustedOrigins().includes(origin),
      onMessage: tellMessage,
      onLoad: tellLoad,
      onError: tellError,
    })
    // Uses the `isPreload` of the run that ends: when it turns from true to false, the frame is
    // parked before the next run asks for one.
    return () => {
      frame.current = null
      if (isPreload) parkFrame(opened)
      else opened.close()
    }
  }, [url, isPreload])

  return (
    <View style={style} testID={testID}>
      <div ref={container} style={{ flex: 1, visibility: isPreload ? 'hidden' : 'inherit' }} />
    </View>
  )
}
