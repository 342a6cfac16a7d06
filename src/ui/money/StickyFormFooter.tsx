import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewProps, type ViewStyle } from 'react-native'
import { KeyboardStickyView } from 'react-native-keyboard-controller'
import { useSafeAreaKeyboardAwareBottomPadding } from '@/navigation/useSafeAreaKeyboardAwareBottomPadding'

export type StickyFormFooterProps = Pick<ViewProps, 'onLayout'> & {
  /** Padding, background and border. */
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Holds a form's main button below the scrolling fields, and above the keyboard while it is open. */
export default function StickyFormFooter({ style, onLayout, children }: StickyFormFooterProps) {
  const { paddingBottom, paddingVertical, padding } = StyleSheet.flatten(style) ?? {}
  const ownPadding = paddingBottom ?? paddingVertical ?? padding ?? 0
  const phonePadding = useSafeAreaKeyboardAwareBottomPadding()
  return (
    <KeyboardStickyView
      onLayout={onLayout}
      style={[style, typeof ownPadding === 'number' && { paddingBottom: Math.max(ownPadding, phonePadding) }]}
    >
      {children}
    </KeyboardStickyView>
  )
}
