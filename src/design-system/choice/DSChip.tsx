/*
 * Draws a rounded button with a label and optional icons, which can be marked as active. The
 * caller holds that state; the chip turns it into colours, a border and the announced selection.
 * While loading, a bar takes the place of the label and icons, and presses are blocked.
 */
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native'
import { selectedButtonProps } from '@/platform/accessibilityProps'
import type { IconComponent } from '../icons/createIcon'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'

export type DSChipProps = {
  label: string
  /**
   * Without a handler the chip is announced as disabled, though it is not faded.
   */
  onPress?: PressableProps['onPress']
  size?: 'small' | 'medium'
  active?: boolean
  disabled?: boolean
  /**
   * The chip keeps its padding and minimum height, but its width then follows the bar and not the
   * label.
   */
  loading?: boolean
  leftIcon?: IconComponent
  rightIcon?: IconComponent
  /**
   * Comes last, so it wins over the background, the size and the opacity. The chip's own border is
   * a separate view that this style does not reach.
   */
  style?: StyleProp<ViewStyle>
  /**
   * Falls back to the label, so the chip keeps its name while the bar hides the text.
   */
  accessibilityLabel?: string
  testID?: string
}

export function DSChip({
  label,
  onPress,
  size = 'small',
  active = false,
  disabled = false,
  loading = false,
  leftIcon: LeftIcon,
  rightIcon: RightIcon,
  style,
  accessibilityLabel = label,
  testID = 'ds-chip',
}: DSChipProps) {
  const { background, button, stroke, text } = useSemanticColors()
  // Decides presses, the announced disabled state and the pressed look together, so a chip that is
  // loading never dims under a finger.
  const isInteractive = !disabled && !loading && Boolean(onPress)
  const color = active ? text.active : text.primary
  // An active chip keeps its thick border even when disabled; only an inactive one changes to the
  // secondary stroke.
  const border = active
    ? { borderWidth: 2, borderColor: stroke.default.active }
    : { borderWidth: 1, borderColor: disabled ? stroke.default.secondary : stroke.default.primary }
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      {...selectedButtonProps(active)}
      aria-disabled={!isInteractive}
      aria-busy={loading}
      disabled={!isInteractive}
      testID={testID}
      onPress={onPress}
      style={({ pressed }) => [
        styles.chip,
        { backgroundColor: background.surface },
        size === 'medium' ? styles.medium : styles.small,
        disabled && styles.disabled,
        pressed && isInteractive && styles.pressed,
        style,
      ]}
    >
      {/* An overlay, so that a thicker border does not shift the layout. */}
      <View style={[styles.border, border]} />
      {loading ? (
        <View
          style={[
            size === 'medium' ? styles.mediumBar : styles.smallBar,
            { backgroundColor: button.secondary.background.default },
          ]}
        />
      ) : (
        <>
          {LeftIcon && <LeftIcon width={iconSize} height={iconSize} fill={color} />}
          <Text style={[TYPOGRAPHY.rowPrimaryLabel, { color }]}>{label}</Text>
          {RightIcon && <RightIcon width={iconSize} height={iconSize} fill={color} />}
        </>
      )}
    </Pressable>
  )
}

const { padding, borderRadius } = dsSizes
/**
 * Both chip sizes use the same icon size; they differ in padding and in the width of the loading
 * bar.
 */
const iconSize = padding.spacing4
/**
 * Half the height as the radius gives the bar fully round ends.
 */
const bar = { height: padding.spacing4, borderRadius: padding.spacing4 / 2 }

const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: padding.spacing3,
    minHeight: padding.spacing8 + padding.spacing2,
    borderRadius: borderRadius.rounded,
    overflow: 'hidden',
  },
  small: { paddingHorizontal: padding.spacing4, paddingVertical: padding.spacing2 },
  medium: { paddingHorizontal: padding.spacing6, paddingVertical: padding.spacing4 },
  border: { ...StyleSheet.absoluteFill, borderRadius: borderRadius.rounded, pointerEvents: 'none' },
  smallBar: { ...bar, width: padding.spacing8 },
  mediumBar: { ...bar, width: padding.spacing6 * 2 },
  disabled: { opacity: 0.4 },
  pressed: { opacity: 0.7 },
})
