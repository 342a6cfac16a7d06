import { isValidElement, type ReactNode, useEffect, useRef } from 'react'
import { Platform, Text, type TextProps, View, type ViewProps } from 'react-native'
import { announce } from './screenReader'

/** A view whose `text` is spoken when it appears and when it changes. */
export function LiveRegion({ text, ...props }: ViewProps & { text: string | undefined }) {
  useLiveText(text)
  return <View accessibilityLiveRegion="polite" {...props} />
}

/** A text that is spoken when it appears and when it changes. `LumoText` is one if it is an alert or live region. */
export function LiveText(props: TextProps) {
  useLiveText(props.accessibilityLabel ?? getText(props.children))
  return <Text accessibilityLiveRegion="polite" {...props} />
}

/** iOS has no live regions, so there this announces the text of one. */
export function useLiveText(text: string | undefined) {
  const spoken = useRef<string>(undefined)
  useEffect(() => {
    // An effect may run again without a change.
    if (Platform.OS !== 'ios' || text === spoken.current) return
    spoken.current = text
    if (text) announce(text)
  }, [text])
}

function getText(node: ReactNode): string {
  if (typeof node === 'string' || typeof node === 'number') return String(node)
  if (Array.isArray(node)) return node.map(getText).join('')
  return isValidElement<{ children?: ReactNode }>(node) ? getText(node.props.children) : ''
}
