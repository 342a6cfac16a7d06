import { useImperativeHandle, useRef } from 'react'
import { WebView } from 'react-native-webview'
import type { WebPageProps } from './webPage.types'

const originOf = (url: string) => new URL(url).origin

export function WebPage({ ref, url, trustedOrigins, onMessage, onLoad, onError, style }: WebPageProps) {
  const view = useRef<WebView>(null)
  const current = useRef(url)

  useImperativeHandle(ref, () => ({
    post: (message, origin) => {
      if (originOf(current.current) !== origin) return
      view.current?.postMessage(JSON.stringify(message))
    },
    reload: () => view.current?.reload(),
  }))

  return (
    <WebView
      ref={view}
      source={{ uri: url }}
      style={style}
      onNavigationStateChange={(state) => (current.current = state.url)}
      onLoad={(event) => onLoad?.(event.nativeEvent.url)}
      onError={(event) => onError?.(event.nativeEvent.description)}
      onMessage={(event) => {
        const origin = originOf(event.nativeEvent.url)
        if (trustedOrigins.includes(origin)) onMessage?.({ origin, data: parse(event.nativeEvent.data) })
      }}
    />
  )
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}
