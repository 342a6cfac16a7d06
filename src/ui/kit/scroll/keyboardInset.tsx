import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import {
  useKeyboardState,
  useReanimatedKeyboardAnimation,
  useResizeMode,
} from 'react-native-keyboard-controller'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { useTabBarHeight } from '@/navigation/tabs/useTabBarHeight'

/** How much of a list the keyboard covers. The part of it that lies over the tab bar covers nothing. */
export function useKeyboardInset(): number {
  useResizeMode()
  const keyboardHeight = useKeyboardState(({ isVisible, height }) => (isVisible ? Math.abs(height) : 0))
  return Math.max(0, keyboardHeight - useTabBarHeight())
}

type KeyboardAnimatedEmptyStateProps = { bottomTabBarHeight: number; children: ReactNode }

/** Keeps an empty state centred in the space above the keyboard while that moves. */
export function KeyboardAnimatedEmptyState({
  bottomTabBarHeight,
  children,
}: KeyboardAnimatedEmptyStateProps) {
  const { height } = useReanimatedKeyboardAnimation()
  const inset = useAnimatedStyle(() => ({
    paddingBottom: Math.max(0, Math.abs(height.get()) - bottomTabBarHeight),
  }))
  return <Animated.View style={[styles.fill, inset]}>{children}</Animated.View>
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
