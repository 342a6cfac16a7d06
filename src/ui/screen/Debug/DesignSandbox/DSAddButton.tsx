/*
 * Draws a round button that owns its plus or cross state and flips it on each press before telling
 * the caller. The type picks the colours, the size picks the circle and icon dimensions, and
 * loading swaps the icon for a spinner while blocking presses.
 */
import { useState } from 'react'
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { type DSButtonType, getButtonColors } from '@/design-system/button/getButtonColors'
import { Spinner2026 } from '@/design-system/button/Spinner2026'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { AnimatedAddGlyph } from '@/ui/headers/AnimatedAddGlyph'

/**
 * Also the keys of the sizes table below, so a new size needs an entry there.
 */
export type DSAddButtonSize = 'small' | 'medium' | 'large'

/**
 * All optional. The activated state is not among them: a caller hears of presses through onPress
 * but cannot set or read which icon is shown.
 */
export type DSAddButtonProps = {
  onPress?: () => void
  type?: DSButtonType
  size?: DSAddButtonSize
  enabled?: boolean
  loading?: boolean
  accessibilityLabel?: string
  style?: StyleProp<ViewStyle>
  testID?: string
}

const { padding, borderRadius } = dsSizes

/**
 * The box is the circle's width and height, and the icon size serves both the glyph and the
 * spinner, so loading does not change the layout.
 */
const sizes = {
  small: { box: padding.spacing8 + padding.spacing2, icon: padding.spacing5 },
  medium: { box: padding.spacing7 + padding.spacing6, icon: padding.spacing6 },
  large: { box: padding.spacing8 + padding.spacing6, icon: padding.spacing7 },
}

/** A button whose icon toggles between a plus and a cross on each press. */
export function DSAddButton({
  onPress,
  type = 'primary',
  size = 'large',
  enabled = true,
  loading = false,
  accessibilityLabel = 'Add',
  style,
  testID,
}: DSAddButtonProps) {
  const semanticColors = useSemanticColors()
  // Kept here rather than in the glyph, so it survives the time when the spinner takes the glyph's
  // place.
  const [isActivated, setActivated] = useState(false)
  const { background, text } = getButtonColors(type, semanticColors)
  const { box, icon } = sizes[size]
  // Loading counts as disabled, so a busy button ignores presses even with enabled left true.
  const isDisabled = !enabled || loading
  // Disabled is tested before pressed, so it wins if both hold. The result is the key for both the
  // background and the icon colour.
  const stateOf = (pressed: boolean) => (isDisabled ? 'disabled' : pressed ? 'pressed' : 'default')
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      aria-disabled={isDisabled}
      aria-busy={loading}
      disabled={isDisabled}
      testID={testID}
      onPress={() => {
        // The icon flips even when no onPress was given.
        setActivated(!isActivated)
        onPress?.()
      }}
      style={({ pressed }) => [
        styles.circle,
        { width: box, height: box, backgroundColor: background[stateOf(pressed)] },
        type === 'tertiary' && { borderWidth: 1, borderColor: semanticColors.stroke.default.primary },
        style,
      ]}
    >
      {({ pressed }) =>
        loading ? (
          <Spinner2026 size={icon} color={text.default} />
        ) : (
          <AnimatedAddGlyph activated={isActivated} size={icon} color={text[stateOf(pressed)]} />
        )
      }
    </Pressable>
  )
}

/**
 * Just the shape and centring are fixed; the caller's style comes last in the array and can
 * override these values.
 */
const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', borderRadius: borderRadius.rounded },
})
