/*
 * Draws a pill-shaped button with a text label, as used by the scrolling row and the quick bar.
 * Its colours come from the current theme on each render. The caller's style is applied last, so
 * it can override the layout and even the background.
 */
import { type PressableProps, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'
import { LumoPressable } from '../modal/LumoPressable'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'

export type ActionChipProps = {
  label: string
  onPress?: PressableProps['onPress']
  disabled?: boolean
  isDestructive?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function ActionChip({
  label,
  onPress,
  disabled = false,
  isDestructive = false,
  style,
  testID,
}: ActionChipProps) {
  const { button, text } = useSemanticColors()
  const { background } = button.secondary
  // Disabled comes before destructive: a chip that is both gets the disabled text colour, not the
  // critical one.
  const color = disabled ? button.secondary.text.disabled : isDestructive ? text.critical : text.primary
  return (
    <LumoPressable
      accessibilityRole="button"
      accessibilityLabel={label}
      clipAndroidRipple
      ios_pressedColor="color.background.action.secondary.pressed"
      disabled={disabled}
      testID={testID}
      onPress={onPress}
      style={[styles.chip, { backgroundColor: disabled ? background.disabled : background.default }, style]}
    >
      <Text style={[TYPOGRAPHY.labelMediumEmphasized550, { color }]}>{label}</Text>
    </LumoPressable>
  )
}

const { padding, borderRadius } = dsSizes

/**
 * `flex-start` keeps the chip from stretching to the full width of a column. The height is a
 * minimum, so the chip can grow with larger text.
 */
const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: padding.spacing7 + padding.spacing6,
    borderRadius: borderRadius.rounded,
    paddingHorizontal: padding.spacing5,
    paddingVertical: padding.spacing3,
  },
})
