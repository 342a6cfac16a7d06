/*
 * Draws a ring with only its top edge coloured and turns it for as long as it is mounted. An
 * effect drives one shared angle, and the animated style reads it as a rotation, so no frame needs
 * a React render.
 */
import { useEffect } from 'react'
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import { useIntl } from '@wisp/intl'
import { spinnerMessages } from './spinnerMessages'

export type Spinner2026Props = {
  color: string
  size?: number
  /** Milliseconds for a full turn. */
  durationMs?: number
  testID?: string
  accessibilityLabel?: string
}

export function Spinner2026({
  color,
  size = 16,
  durationMs = 700,
  testID,
  accessibilityLabel,
}: Spinner2026Props) {
  const intl = useIntl()
  const angle = useSharedValue(0)

  useEffect(() => {
    // A new `durationMs` restarts the effect in mid-turn. Without this reset each repeat would
    // begin at the angle where the last run stopped and jump.
    angle.set(0)
    // -1 repeats without end; false starts each turn at 0 again, which looks the same as 360.
    angle.set(withRepeat(withTiming(360, { duration: durationMs, easing: Easing.linear }), -1, false))
    return () => cancelAnimation(angle)
  }, [angle, durationMs])

  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }))
  return (
    <Animated.View
      accessibilityRole="progressbar"
      accessibilityLabel={accessibilityLabel ?? intl.formatMessage(spinnerMessages.loading)}
      testID={testID}
      style={[
        {
          width: size,
          height: size,
          borderRadius: size / 2,
          borderWidth: 2,
          borderColor: 'transparent',
          borderTopColor: color,
        },
        turn,
      ]}
    />
  )
}
