/*
 * Draws an on/off switch whose state belongs to the parent: a press only reports the opposite of
 * `value`, and the thumb moves when the parent passes the new value back. One shared number
 * between 0 and 1 drives both the track colour and the thumb position, so the two stay in step
 * during the slide.
 */
import { useEffect } from 'react'
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import Animated, {
  Easing,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { useSemanticColors } from '../theme/useTheme'
import { dsSizes } from '../tokens2026/dsSizes'

export type DSSwitchProps = {
  value: boolean
  onValueChange?: (value: boolean) => void
  disabled?: boolean
  style?: StyleProp<ViewStyle>
  accessibilityLabel?: string
  testID?: string
}

const THUMB_OFF_X = 3
/**
 * The track is 42 wide and the thumb 20, so 19 leaves 42 - 20 - 19 = 3 on the right, the same gap
 * as on the left. Change it together with those sizes.
 */
const THUMB_ON_X = 19
const slide = { duration: 180, easing: Easing.inOut(Easing.ease) }

export function DSSwitch({
  value,
  onValueChange,
  disabled = false,
  style,
  accessibilityLabel,
  testID = 'ds-switch',
}: DSSwitchProps) {
  const { background, button } = useSemanticColors()
  // A switch without a callback is announced as disabled and ignores presses, but only `disabled`
  // fades it.
  const isInteractive = !disabled && onValueChange !== undefined
  // Starts at the end position, so a switch that is first shown on does not slide there.
  const progress = useSharedValue(value ? 1 : 0)

  useEffect(() => {
    progress.set(withTiming(value ? 1 : 0, slide))
  }, [progress, value])

  const offColor = button.secondary.background.default
  const onColor = button.primary.background.default
  const track = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.get(), [0, 1], [offColor, onColor]),
  }))
  const thumb = useAnimatedStyle(() => ({
    transform: [{ translateX: THUMB_OFF_X + (THUMB_ON_X - THUMB_OFF_X) * progress.get() }],
  }))

  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      aria-checked={value}
      aria-disabled={!isInteractive}
      disabled={!isInteractive}
      hitSlop={dsSizes.padding.spacing3}
      testID={testID}
      onPress={() => onValueChange?.(!value)}
      style={style}
    >
      <Animated.View style={[styles.track, disabled && styles.disabled, track]}>
        <Animated.View style={[styles.thumb, { backgroundColor: background.surface }, thumb]} />
      </Animated.View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  track: { width: 42, height: 26, borderRadius: 13, flexDirection: 'row', alignItems: 'center' },
  thumb: {
    width: 20,
    height: 20,
    borderRadius: 10,
    shadowColor: '#000000',
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.15,
    shadowRadius: 2,
    elevation: 2,
  },
  disabled: { opacity: 0.4 },
})
