import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewProps, type ViewStyle } from 'react-native'
import { KeyboardStickyView } from 'react-native-keyboard-controller'
import { useTabBarHeight } from '@/navigation/tabs/useTabBarHeight'
import { useDoubleTapGuard } from './useDoubleTapGuard'
import { useSafeAreaKeyboardAwareBottomPadding } from './useSafeAreaKeyboardAwareBottomPadding'

export type StickyFormFooterProps = Pick<ViewProps, 'onLayout'> & {
  /** Padding, background and border. */
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Holds a form's main button below the scrolling fields, and above the keyboard while it is open. */
export default function StickyFormFooter({ style, onLayout, children }: StickyFormFooterProps) {
  const { paddingBottom, paddingVertical, padding } = StyleSheet.flatten(style) ?? {}
  const ownPadding = paddingBottom ?? paddingVertical ?? padding ?? 0
  const safeAreaPadding = useSafeAreaKeyboardAwareBottomPadding()
  // Above a tab bar, the footer is clear of the safe area and has a shorter way to the keyboard.
  const tabBarHeight = useTabBarHeight()
  const phonePadding = tabBarHeight ? 0 : safeAreaPadding
  return (
    <KeyboardStickyView
      {...useDoubleTapGuard()}
      onLayout={onLayout}
      offset={{ opened: tabBarHeight }}
      style={[style, typeof ownPadding === 'number' && { paddingBottom: Math.max(ownPadding, phonePadding) }]}
    >
      {children}
    </KeyboardStickyView>
  )
}
