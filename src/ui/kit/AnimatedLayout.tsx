import type { ReactNode } from 'react'
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated'
import { useSurfaceColor } from '@/design-system/classic/Surface'

export type AnimatedLayoutProps = {
  children?: ReactNode
  /** Fades in on mount and out on unmount. */
  fade?: boolean
  withBackground?: boolean
  /** Turns off all animations. */
  disabled?: boolean
}

/** Animates changes in its content's position or size. */
export function AnimatedLayout({ children, fade, withBackground, disabled }: AnimatedLayoutProps) {
  const surfaceColor = useSurfaceColor()
  const fades = fade && !disabled
  return (
    <Animated.View
      layout={disabled ? undefined : LinearTransition}
      entering={fades ? FadeIn : undefined}
      exiting={fades ? FadeOut : undefined}
      style={withBackground && { backgroundColor: surfaceColor }}
    >
      {children}
    </Animated.View>
  )
}
