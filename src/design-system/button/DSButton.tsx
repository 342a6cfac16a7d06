/*
 * Draws the design system's labelled button. Colours are looked up by type and then by state,
 * while the size gives the padding and the hit slop unless props replace them. While loading, the
 * button ignores presses but keeps its resting colours and its size, with a spinner over the
 * hidden label.
 */
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { useRowStacking } from '../row/rowLayout'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { type DSButtonType, getButtonColors } from './getButtonColors'
import { Spinner2026 } from './Spinner2026'

export type DSButtonSize = 'large' | 'medium' | 'small'

export type DSButtonProps = {
  label: string
  onPress?: PressableProps['onPress']
  type?: DSButtonType
  enabled?: boolean
  /**
   * Blocks presses just as `enabled={false}` does, but leaves the colours as `enabled` has them.
   */
  isLoading?: boolean
  size?: DSButtonSize
  /** For position and shape only; it cannot override the colours, border or padding. */
  style?: StyleProp<ViewStyle>
  /**
   * A text colour in it has no effect, because the button's own colour is applied after it.
   */
  labelStyle?: StyleProp<TextStyle>
  /**
   * Replaces the side padding of the size, and also the reduced one used with large text.
   */
  contentPaddingHorizontal?: number
  contentPaddingVertical?: number
  hitSlop?: PressableProps['hitSlop']
}

/** With `slop` as its hit slop, each size has a touch target 44 points high. */
const measures = {
  large: { horizontal: 48, vertical: 11, slop: 1 },
  medium: { horizontal: 20, vertical: 9, slop: 3 },
  small: { horizontal: 16, vertical: 7, slop: 5 },
}

export function DSButton({
  label,
  onPress,
  type = 'primary',
  enabled = true,
  isLoading = false,
  size = 'small',
  style,
  labelStyle,
  contentPaddingHorizontal,
  contentPaddingVertical,
  hitSlop,
}: DSButtonProps) {
  const semanticColors = useSemanticColors()
  const colors = getButtonColors(type, semanticColors)
  const isInteractive = enabled && !isLoading
  const resting = enabled ? 'default' : 'disabled'
  // Padding and slop add up to the same in each size: 2 × (11 + 1), 2 × (9 + 3) and 2 × (7 + 5)
  // are all 24, which leaves 20 of the 44 points for the label. A size outside the type falls back
  // to small.
  const { horizontal, vertical, slop } = measures[size] ?? measures.small
  // With large text, reduce the large button's side padding to make room for the label.
  const sides = useRowStacking().stackAccessories
    ? Math.min(horizontal, measures.medium.horizontal)
    : horizontal
  // Must stay after `style` in the array below, where later entries win. The border width is 0 and
  // not left out, so that a border in `style` is overridden for the other types as well. With
  // large text, `sides` is 20 for large, the smaller of 48 and 20, while medium keeps 20 and small
  // 16.
  const frame = {
    borderWidth: type === 'tertiary' ? 1 : 0,
    borderColor: semanticColors.stroke.default.primary,
    paddingVertical: contentPaddingVertical ?? vertical,
    paddingHorizontal: contentPaddingHorizontal ?? sides,
  }

  // Both colours check `isInteractive` besides `pressed`, so a button that starts loading while it
  // is held down returns to its resting colours.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-disabled={!isInteractive}
      aria-busy={isLoading}
      disabled={!isInteractive}
      hitSlop={hitSlop ?? slop}
      onPress={onPress}
      style={({ pressed }) => [
        styles.base,
        style,
        frame,
        { backgroundColor: colors.background[pressed && isInteractive ? 'pressed' : resting] },
      ]}
    >
      {({ pressed }) => (
        <View style={styles.content}>
          <Text
            style={[
              TYPOGRAPHY.labelMediumEmphasized,
              styles.label,
              labelStyle,
              { color: colors.text[pressed && isInteractive ? 'pressed' : resting] },
              isLoading && styles.hidden,
            ]}
          >
            {label}
          </Text>
          {isLoading && (
            <View style={styles.spinner} aria-hidden>
              <Spinner2026 color={colors.text[resting]} />
            </View>
          )}
        </View>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  base: { alignItems: 'center', justifyContent: 'center', borderRadius: dsSizes.borderRadius.rounded },
  content: { alignItems: 'center', justifyContent: 'center' },
  label: { textAlign: 'center' },
  // Invisible but still laid out, so that the button keeps its size while loading.
  hidden: { opacity: 0 },
  spinner: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
})
