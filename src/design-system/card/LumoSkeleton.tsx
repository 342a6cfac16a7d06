/*
 * Draws a block in one of two theme colours and, when shimmer is on and motion is not reduced,
 * lays a pulsing layer of the other colour over it. The animation lives in the overlay, so a block
 * without shimmer starts none.
 */
import { useEffect } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import { useReducedMotion } from '@/platform/accessibility'
import { wispColor } from '../classic/wispColor'
import { getThemeStyles, useThemeStyles } from '../theme/useThemeStyles'

type Variant = 'surface' | 'offset'

export type LumoSkeletonProps = {
  width?: number | `${number}%`
  height?: number
  radius?: number
  variant?: Variant
  shimmer?: boolean
  style?: StyleProp<ViewStyle>
}

const themeColors = getThemeStyles((isDark): Record<Variant, string> => ({
  surface: wispColor('color.background.surface', isDark),
  offset: wispColor('color.background.offset', isDark),
}))

/** Stands in for a text or a figure that is still loading. */
export function LumoSkeleton({
  width = 32,
  height = 12,
  radius = 4,
  variant = 'surface',
  shimmer = false,
  style,
}: LumoSkeletonProps) {
  const colors = useThemeStyles(themeColors)
  const isMotionReduced = useReducedMotion()
  // The overlay needs a contrast to the block: a 'surface' block pulses towards 'offset', and the
  // reverse.
  const otherColor = colors[variant === 'surface' ? 'offset' : 'surface']
  return (
    <View
      style={[styles.block, { backgroundColor: colors[variant], width, height, borderRadius: radius }, style]}
    >
      {shimmer && !isMotionReduced && <ShimmerOverlay radius={radius} color={otherColor} />}
    </View>
  )
}

/**
 * The overlay never fades out fully: at its weakest it still covers the block at 40%.
 */
const faintest = 0.4
const pulse = { duration: 800, easing: Easing.inOut(Easing.ease) }

function ShimmerOverlay({ radius, color }: { radius: number; color: string }) {
  const opacity = useSharedValue(faintest)

  useEffect(() => {
    // Each second run goes backwards, so the opacity moves from 0.4 to 1 and back in 800 ms each
    // way, without a jump.
    opacity.set(withRepeat(withTiming(1, pulse), -1, true))
    // Setting a plain value also ends the endless animation.
    return () => opacity.set(faintest)
  }, [opacity])

  const style = useAnimatedStyle(() => ({ opacity: opacity.get() }))
  return (
    <Animated.View
      testID="lumo-skeleton-shimmer"
      style={[StyleSheet.absoluteFill, { backgroundColor: color, borderRadius: radius }, style]}
    />
  )
}

const styles = StyleSheet.create({ block: { overflow: 'hidden' } })
