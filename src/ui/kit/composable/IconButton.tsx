/*
 * Draws an icon in a square, rounded or round frame, with an optional caption below that belongs
 * to the same press target. Without a caption the pressable itself is the frame; with one it
 * becomes a column, and the frame moves to a view inside it. The caption learns through a context
 * whether the control is disabled, and loading counts as disabled. Sizes and themed colours are
 * looked up in the tables at the end.
 */
import { createContext, type ReactNode, useContext } from 'react'
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import type { WispTypographyToken } from '@/design-system/classic/wispTypography'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { spacing } from '@/design-system/theme/spacing'
import { getThemeStyles, useThemeStyles } from '@/design-system/theme/useThemeStyles'
import LumoSpinner from '../LumoSpinner'

export type IconButtonProps = {
  icon: IconComponent
  variant?: 'circle' | 'rounded' | 'transparent'
  size?: 'xsmall' | 'small' | 'medium' | 'large' | 'xlarge'
  onPress?: () => void
  disabled?: boolean
  loading?: boolean
  /** Applies to the whole control, including the caption. */
  style?: StyleProp<ViewStyle>
  testID?: string
  /** For a button without a caption. */
  accessibilityLabel?: string
  /** A caption below the icon, usually an `IconButtonText`. */
  children?: ReactNode
}

/**
 * False by default, so a caption outside an `IconButton` takes the enabled colour.
 */
const DisabledContext = createContext(false)

export function IconButton({
  icon: Icon,
  variant = 'circle',
  size = 'large',
  onPress,
  disabled = false,
  loading = false,
  style,
  testID,
  accessibilityLabel,
  children,
}: IconButtonProps) {
  const theme = useThemeStyles(themes)
  const isDisabled = disabled || loading
  // `radius` is used by the `rounded` variant alone.
  const { box, icon, radius } = sizes[size]

  // Order matters, as later entries win: `transparent` has to follow the theme's background to
  // remove it, both at rest and while pressed. The fixed width and height come last and keep the
  // frame square.
  const frame = (pressed: boolean): StyleProp<ViewStyle> => [
    styles.frame,
    pressed ? theme.pressed : theme.rest,
    variant === 'rounded' && { borderRadius: radius },
    variant === 'circle' && styles.circle,
    variant === 'transparent' && styles.transparent,
    { width: box, height: box },
  ]
  // The spinner replaces the icon at the same size, so the frame does not change when loading
  // starts or ends.
  const glyph = loading ? (
    <LumoSpinner size="small" style={{ width: icon, height: icon }} />
  ) : (
    <Icon width={icon} height={icon} fill={isDisabled ? theme.disabledIcon : theme.icon} />
  )

  // With a caption, `style` goes on the column and the pressed colour on the inner frame only;
  // without one, both land on the pressable. `onPress` is wrapped so that the press event does not
  // reach the caller's function.
  return (
    <DisabledContext value={isDisabled}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        aria-disabled={isDisabled}
        aria-busy={loading}
        testID={testID}
        disabled={isDisabled}
        hitSlop={Math.max(0, (smallestTarget - box) / 2)}
        onPress={onPress && (() => onPress())}
        style={({ pressed }) => (children ? [styles.column, style] : [frame(pressed), style])}
      >
        {children
          ? ({ pressed }) => (
              <>
                <View style={frame(pressed)}>{glyph}</View>
                {children}
              </>
            )
          : glyph}
      </Pressable>
    </DisabledContext>
  )
}

type IconButtonTextProps = {
  children?: ReactNode
  style?: StyleProp<TextStyle>
  typography?: WispTypographyToken
  numberOfLines?: number
}

export function IconButtonText({
  children,
  style,
  typography = 'label.medium.emphasized',
  numberOfLines = 1,
}: IconButtonTextProps) {
  // Also true while the control loads, so the caption turns grey along with the spinner.
  const isDisabled = useContext(DisabledContext)
  return (
    <LumoText
      typography={typography}
      numberOfLines={numberOfLines}
      color={isDisabled ? 'color.neutral.500' : 'color.text'}
      style={[styles.caption, style]}
    >
      {children}
    </LumoText>
  )
}

/**
 * Smaller boxes are extended to this size by `hitSlop`, half of the difference on each side: a box
 * of 40 gets 2 per side. For a larger box the result would be negative, so it is held at 0.
 */
const smallestTarget = 44

const sizes = {
  xsmall: { box: spacing(2.5), icon: spacing(1), radius: spacing(0.75) },
  small: { box: spacing(4), icon: spacing(1.5), radius: spacing(1) },
  medium: { box: spacing(5), icon: spacing(2), radius: spacing(1.5) },
  large: { box: spacing(5.5), icon: spacing(2), radius: spacing(1.5) },
  xlarge: { box: spacing(7), icon: spacing(2), radius: spacing(1.5) },
}

/**
 * `transparent` has no colours of its own here; it takes these and then clears the background.
 */
const themes = getThemeStyles((isDark) => ({
  rest: { backgroundColor: wispColor('color.neutral.25', isDark) },
  pressed: { backgroundColor: wispColor('color.neutral.50', isDark) },
  icon: wispColor('color.icon', isDark),
  disabledIcon: wispColor('color.neutral.500', isDark),
}))

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  circle: { borderRadius: 999 },
  transparent: { backgroundColor: 'transparent' },
  column: { alignItems: 'center', gap: spacing(1) },
  caption: { textAlign: 'center' },
})
