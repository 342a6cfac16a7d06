/*
 * Draws one page title of a tab header. With a pager position and at least two tabs, two stacked
 * copies of the label fade into each other as the pager moves. Otherwise a single plain text
 * switches its style when `isActive` changes.
 */
import { StyleSheet, Text, View } from 'react-native'
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
} from 'react-native-reanimated'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { getTabActiveOpacityConfig } from './tabLabelGeometry'

export type AnimatedTabLabelProps = {
  label: string
  tabIndex: number
  tabCount: number
  activeColor: string
  inactiveColor: string
  /** The pager's position, in pages. */
  animatedPosition?: SharedValue<number> | undefined
  /**
   * Has an effect only in the plain label; the cross-fading one goes by the pager's position
   * alone.
   */
  isActive: boolean
}

export function AnimatedTabLabel({ animatedPosition, ...props }: AnimatedTabLabelProps) {
  // A single tab has no neighbor to fade towards, so it gets the plain label even if a position is
  // given.
  if (animatedPosition && props.tabCount >= 2) {
    return <CrossFadingLabel {...props} animatedPosition={animatedPosition} />
  }
  const { label, isActive, activeColor, inactiveColor } = props
  return (
    <Text
      style={
        isActive
          ? [TYPOGRAPHY.headingSemiBold, { color: activeColor }]
          : [TYPOGRAPHY.headingSubdued, { color: inactiveColor }]
      }
    >
      {label}
    </Text>
  )
}

type CrossFadingLabelProps = AnimatedTabLabelProps & { animatedPosition: SharedValue<number> }

/** Overlays the active and inactive labels and cross-fades them by the pager's position, without re-rendering. */
function CrossFadingLabel({
  label,
  tabIndex,
  tabCount,
  activeColor,
  inactiveColor,
  animatedPosition,
}: CrossFadingLabelProps) {
  const { inputRange, outputRange } = getTabActiveOpacityConfig(tabIndex, tabCount)
  // Clamping keeps the opacity within the output range when the pager is beyond the input range.
  const activeOpacity = useDerivedValue(() =>
    interpolate(animatedPosition.get(), inputRange, outputRange, Extrapolation.CLAMP),
  )
  const activeStyle = useAnimatedStyle(() => ({ opacity: activeOpacity.get() }))
  // The two opacities add up to 1: at 0.25 for the active copy, this one has 0.75.
  const inactiveStyle = useAnimatedStyle(() => ({ opacity: 1 - activeOpacity.get() }))
  return (
    <View>
      <Animated.Text style={[TYPOGRAPHY.headingSemiBold, { color: activeColor }, activeStyle]}>
        {label}
      </Animated.Text>
      <Animated.Text
        aria-hidden
        style={[TYPOGRAPHY.headingSubdued, { color: inactiveColor }, styles.over, inactiveStyle]}
      >
        {label}
      </Animated.Text>
    </View>
  )
}

/**
 * Out of the layout flow, the inactive copy adds no size: the active copy alone sets the label's
 * width, which therefore stays the same during a swipe.
 */
const styles = StyleSheet.create({ over: { position: 'absolute', top: 0, left: 0 } })
