import type { ReactNode } from 'react'
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'

export type AnimatedLayoutProps = {
  children?: ReactNode
  /** Fades in when it comes and out when it goes. */
  fade?: boolean
  withBackground?: boolean
  /** Nothing moves or fades. */
  disabled?: boolean
}

/** Lets its content glide to a new place or size. */
export function AnimatedLayout({ children, fade, withBackground, disabled }: AnimatedLayoutProps) {
  const { isDark } = useTheme()
  const fades = fade && !disabled
  return (
    <Animated.View
      layout={disabled ? undefined : LinearTransition}
      entering={fades ? FadeIn : undefined}
      exiting={fades ? FadeOut : undefined}
      style={withBackground && { backgroundColor: wispColor('color.background.surface', isDark) }}
    >
      {children}
    </Animated.View>
  )
}
