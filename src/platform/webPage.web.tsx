import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { WebPageProps } from './webPage.types'

/** A frame stands in for the phone's web view. The browser itself vouches for the sender of each message. */
export function WebPage({ ref, url, trustedOrigins, onMessage, onLoad, onError, style }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null)

  useImperativeHandle(ref, () => ({
    post: (message, origin) => frame.current?.contentWindow?.postMessage(message, origin),
    reload: () => {
      if (frame.current) frame.current.src = url
    },
  }))

  const receive = useEffectEvent((event: MessageEvent<unknown>) => {
    if (event.source !== frame.current?.contentWindow || !trustedOrigins.includes(event.origin)) return
    onMessage?.({ origin: event.origin, data: event.data })
  })
  useEffect(() => {
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [])

  return (
    <View style={style}>
      <iframe
        ref={frame}
        src={url}
        title="Web page"
        style={StyleSheet.flatten([styles.frame]) as object}
        onLoad={() => onLoad?.(url)}
        onError={() => onError?.('The page did not load')}
      />
    </View>
  )
}

const styles = StyleSheet.create({ frame: { flex: 1, borderWidth: 0, width: '100%', height: '100%' } })
