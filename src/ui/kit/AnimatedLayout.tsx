import type { ReactNode } from 'react'
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated'
import { useSurfaceColor } from '@/design-system/classic/Surface'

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
