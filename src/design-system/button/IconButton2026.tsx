/*
 * Draws a round button around an icon, with colours that depend on its variant and state. The
 * styles are layered in order: circle, background, tertiary border, active border, disabled
 * opacity and finally the caller's style, so a later layer overrides an earlier one.
 */
import type { ReactElement } from 'react'
import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { selectedButtonProps } from '@/platform/accessibilityProps'
import { SEARCH_BAR_HEIGHT } from '../field/searchBarSizes'
import { useSemanticColors } from '../theme/useTheme'
import { dsSizes } from '../tokens2026/dsSizes'

export type IconButton2026Props = {
  /**
   * Rendered as given: its size and colour are up to the caller, also when the button is disabled.
   */
  icon: ReactElement
  onPress?: PressableProps['onPress']
  /**
   * Gives screen readers a name for the button, which has no text label of its own.
   */
  accessibilityLabel?: string
  disabled?: boolean
  active?: boolean
  variant?: 'primary' | 'secondary' | 'tertiary'
  hitSlop?: PressableProps['hitSlop']
  style?: StyleProp<ViewStyle>
}

export function IconButton2026({
  icon,
  onPress,
  accessibilityLabel,
  disabled = false,
  active = false,
  variant = 'secondary',
  hitSlop,
  style,
}: IconButton2026Props) {
  const { button, stroke } = useSemanticColors()
  const { background } = button[variant]
  // `active || undefined` turns false into undefined, so an inactive button is not described by an
  // explicit false. For a tertiary button that is active, the border of 2 replaces the one of 1.
  // Disabled is checked before pressed, so it decides the background.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      aria-disabled={disabled}
      {...selectedButtonProps(active || undefined)}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={disabled ? undefined : onPress}
      style={({ pressed }) => [
        styles.circle,
        {
          backgroundColor: disabled ? background.disabled : pressed ? background.pressed : background.default,
        },
        variant === 'tertiary' && { borderWidth: 1, borderColor: stroke.default.primary },
        active && { borderWidth: 2, borderColor: stroke.default.active },
        disabled && styles.disabled,
        style,
      ]}
    >
      {icon}
    </Pressable>
  )
}

/**
 * The diameter is the height of the search bar, so changing that constant resizes these buttons
 * too.
 */
const styles = StyleSheet.create({
  circle: {
    width: SEARCH_BAR_HEIGHT,
    height: SEARCH_BAR_HEIGHT,
    borderRadius: dsSizes.borderRadius.rounded,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  disabled: { opacity: 0.4 },
})
