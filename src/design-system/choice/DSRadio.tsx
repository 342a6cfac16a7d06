/*
 * Draws a radio button as a ring, with a dot inside when it is selected. It knows nothing of the
 * other radios in its group: the caller sets `selected` on each one and changes it in response to
 * `onPress`.
 */
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { useSemanticColors } from '../theme/useTheme'
import { dsSizes } from '../tokens2026/dsSizes'

export type DSRadioProps = {
  selected?: boolean
  /**
   * Gets the press event, not a value, and is also called for a radio that is already selected.
   */
  onPress?: PressableProps['onPress']
  disabled?: boolean
  style?: StyleProp<ViewStyle>
  accessibilityLabel?: string
  testID?: string
}

const { padding } = dsSizes

export function DSRadio({
  selected = false,
  onPress,
  disabled = false,
  style,
  accessibilityLabel,
  testID = 'ds-radio',
}: DSRadioProps) {
  const { button, stroke } = useSemanticColors()
  // Without a handler the radio takes no presses and is announced as disabled, but keeps its full
  // opacity; this is how a radio row shows it.
  const isInteractive = !disabled && Boolean(onPress)
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={accessibilityLabel}
      aria-checked={selected}
      aria-disabled={!isInteractive}
      disabled={!isInteractive}
      hitSlop={padding.spacing3}
      testID={testID}
      onPress={onPress}
      style={({ pressed }) => [
        styles.ring,
        { borderColor: selected ? stroke.default.active : stroke.default.primary },
        pressed && isInteractive && styles.pressed,
        disabled && styles.disabled,
        style,
      ]}
    >
      {selected && <View style={[styles.dot, { backgroundColor: button.primary.background.default }]} />}
    </Pressable>
  )
}

/**
 * The ring uses half of this as its radius, which makes it a circle.
 */
const size = padding.spacing5 + padding.spacing2 + padding.spacing1

const styles = StyleSheet.create({
  ring: {
    width: size,
    height: size,
    borderRadius: size / 2,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: padding.spacing4, height: padding.spacing4, borderRadius: padding.spacing4 / 2 },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.4 },
})
