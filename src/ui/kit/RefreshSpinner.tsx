/*
 * Draws a round disc with an arc that fades out towards one end. Two nested views rotate the arc
 * and their angles add up: the outer one takes the caller's `rotationStyle`, for instance to
 * follow a pull, and the inner one turns endlessly while `showSpinner` is true. The whole is
 * positioned absolutely at the top of its parent, so it takes no space in the layout.
 */
import { type ComponentProps, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import Svg, { Circle, Defs, LinearGradient, Stop } from 'react-native-svg'
import { useSurfaceColor } from '@/design-system/classic/Surface'
import { useGradientId } from './scroll/useGradientId'

export const SPINNER_SIZE = 24
/**
 * Also used by the web `RefreshControl` to size its disc and work out its travel.
 */
export const SPINNER_BACKGROUND_SIZE = 32

type AnimatedStyle = ComponentProps<typeof Animated.View>['style']

export type RefreshSpinnerProps = {
  /** The arc turns only while this is true. */
  showSpinner: boolean
  containerStyle?: AnimatedStyle
  rotationStyle?: AnimatedStyle
  backgroundColor?: string
}

const grey = '#818DA0'
/**
 * Linear, so that the speed does not dip where one turn ends and the next begins.
 */
const turn = { duration: 800, easing: Easing.linear }
/**
 * The 16 must match the radius of the circle below. The result is about 100.5, which makes a dash
 * of about 90.5 and a gap of about 10.
 */
const circumference = 2 * Math.PI * 16

/** The app's own refresh indicator for lists. */
export function RefreshSpinner({
  showSpinner,
  containerStyle,
  rotationStyle,
  backgroundColor,
}: RefreshSpinnerProps) {
  const surfaceColor = useSurfaceColor()
  const id = useGradientId('refreshSpinner')
  const angle = useSharedValue(0)

  // The angle is reset first because each repetition runs from the starting value to 360: starting
  // at 200 would sweep only 160 degrees and then jump back. Repeating from 0 hides the jump, since
  // 360 looks the same. The cleanup cancels the animation when `showSpinner` turns false or the
  // spinner unmounts, as -1 repeats it without end.
  useEffect(() => {
    if (!showSpinner) return
    angle.set(0)
    angle.set(withRepeat(withTiming(360, turn), -1, false))
    return () => cancelAnimation(angle)
  }, [angle, showSpinner])

  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }))
  const discColor = backgroundColor ?? surfaceColor
  return (
    <Animated.View testID="refresh-spinner" style={[styles.place, containerStyle]}>
      <View style={[styles.disc, { backgroundColor: discColor }]}>
        <Animated.View style={rotationStyle}>
          <Animated.View style={turning}>
            <Svg width={SPINNER_SIZE} height={SPINNER_SIZE} viewBox="0 0 40 40" fill="none">
              <Defs>
                <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
                  <Stop offset="0" stopColor={grey} stopOpacity={0} />
                  <Stop offset="1" stopColor={grey} stopOpacity={1} />
                </LinearGradient>
              </Defs>
              <Circle
                cx={20}
                cy={20}
                r={16}
                stroke={`url(#${id})`}
                strokeWidth={4}
                strokeDasharray={[0.9 * circumference, 0.1 * circumference]}
              />
            </Svg>
          </Animated.View>
        </Animated.View>
      </View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, left: 0, right: 0, alignItems: 'center', zIndex: 1 },
  disc: {
    width: SPINNER_BACKGROUND_SIZE,
    height: SPINNER_BACKGROUND_SIZE,
    borderRadius: SPINNER_BACKGROUND_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
