/*
 * Renders a pressable whose label and icon style themselves from a shared context. The outer
 * component works out the variant, size and disabled state, and the parts placed inside it read
 * these instead of taking their own props. Colours sit in one themed table, looked up by variant
 * and then by state, so the box, label and icon change together. Loading counts as disabled and
 * adds a spinner ahead of the caller's content.
 */
import { createContext, type ReactNode, useContext } from 'react'
import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { spacing } from '@/design-system/theme/spacing'
import { getThemeStyles, useThemeStyles } from '@/design-system/theme/useThemeStyles'
import LumoSpinner from '../LumoSpinner'

export type ButtonVariant = 'primary' | 'secondary' | 'tertiary' | 'text'

export type ButtonProps = {
  variant?: ButtonVariant
  size?: 'large' | 'small'
  onPress?: () => void
  disabled?: boolean
  loading?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
  /** For an icon-only button. */
  accessibilityLabel?: string
  children?: ReactNode
}

/**
 * Here `disabled` is the combined result, so it is also true while the button loads.
 */
type ButtonState = { variant: ButtonVariant; size: 'large' | 'small'; pressed: boolean; disabled: boolean }

/**
 * Used by a `ButtonText` or `ButtonIcon` that has no `Button` above it, which then looks like part
 * of a large, enabled primary button.
 */
const ButtonContext = createContext<ButtonState>({
  variant: 'primary',
  size: 'large',
  pressed: false,
  disabled: false,
})

/** The caller composes its content from a `ButtonIcon` and a `ButtonText`. */
export function Button({
  variant = 'primary',
  size = 'large',
  onPress,
  disabled = false,
  loading = false,
  style,
  testID,
  accessibilityLabel,
  children,
}: ButtonProps) {
  const { boxes } = useThemeStyles(themes)
  // A loading button must not be pressed twice, so it blocks presses and takes the disabled
  // colours. A loading primary button gets the `color.brand.300` box and a white label at 0.6
  // opacity.
  const isDisabled = disabled || loading
  // Anything other than `large` gets the small measures, so the lookup cannot come back empty.
  const measures = sizes[size === 'large' ? 'large' : 'small']
  // Passed to the spinner's outer and inner styles alike, so that it takes up the same square as a
  // `ButtonIcon` of this size.
  const spinner = { width: measures.icon, height: measures.icon }
  // `onPress` is wrapped to keep the press event from reaching the caller's function as an
  // argument, and stays undefined if none was given. In the style list, later entries win: the
  // pill radius replaces the base one, and the caller's `style` can override everything before it.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      aria-disabled={isDisabled}
      aria-busy={loading}
      testID={testID}
      disabled={isDisabled}
      hitSlop={measures.hitSlop}
      onPress={onPress && (() => onPress())}
      style={({ pressed }) => [
        styles.base,
        measures.box,
        boxes[variant][isDisabled ? 'disabled' : pressed ? 'pressed' : 'rest'],
        variant === 'text' && styles.pill,
        style,
      ]}
    >
      {({ pressed }) => (
        <ButtonContext value={{ variant, size, pressed, disabled: isDisabled }}>
          {loading && (
            <LumoSpinner
              variant={variant === 'primary' ? 'primaryLight' : 'default'}
              style={spinner}
              spinnerStyle={spinner}
            />
          )}
          {children}
        </ButtonContext>
      )}
    </Pressable>
  )
}

type ButtonTextProps = { children?: ReactNode; style?: StyleProp<TextStyle>; testID?: string }

export function ButtonText({ children, style, testID }: ButtonTextProps) {
  // Labels and icons have no `pressed` entry, so only the box changes while a finger is down.
  const { labels } = useThemeStyles(themes)
  const { variant, size, disabled } = useContext(ButtonContext)
  return (
    <LumoText
      testID={testID}
      numberOfLines={1}
      typography={size === 'large' ? 'label.large.emphasized' : 'label.medium.emphasized'}
      color="color.text"
      style={[labels[variant][disabled ? 'disabled' : 'rest'], style]}
    >
      {children}
    </LumoText>
  )
}

export function ButtonIcon({ icon: Icon }: { icon: IconComponent }) {
  const { icons } = useThemeStyles(themes)
  const { variant, size, disabled } = useContext(ButtonContext)
  // Must pick the size as `Button` does, or the icon and the spinner would differ in size.
  const side = sizes[size === 'large' ? 'large' : 'small'].icon
  return <Icon width={side} height={side} fill={icons[variant][disabled ? 'disabled' : 'rest']} />
}

/**
 * `hitSlop` widens the touch area beyond the drawn box: the small button reacts up to 8 units
 * outside each edge, the large one only within its bounds.
 */
const sizes = {
  large: {
    box: { minHeight: spacing(5.5), paddingHorizontal: spacing(2), gap: spacing(1) },
    icon: spacing(2),
    hitSlop: 0,
  },
  small: {
    box: {
      minHeight: spacing(3.5),
      paddingHorizontal: spacing(1),
      paddingVertical: spacing(0.5),
      gap: spacing(0.5),
    },
    icon: spacing(1.5),
    hitSlop: 8,
  },
}

const themes = getThemeStyles((isDark) => {
  const color = (token: string) => wispColor(token, isDark)
  const fill = (token: string) => ({ backgroundColor: color(token) })
  // `tertiary` uses this at rest and when disabled; while pressed, a fill takes its place rather
  // than being added to it.
  const outline = { borderWidth: 1, borderColor: color('color.border') }

  // Shared by the three variants without a brand fill, so a change here affects `secondary`,
  // `tertiary` and `text` together.
  const plainLabel = { rest: { color: color('color.text') }, disabled: { color: color('color.neutral.500') } }
  const plainIcon = { rest: color('color.icon'), disabled: color('color.neutral.500') }
  const white = color('color.neutral.0')
  // The `text` variant still needs an entry for each state, because the box lookup reads variant
  // and state without a fallback.
  const none = {}
  return {
    boxes: {
      primary: {
        rest: fill('color.brand.500'),
        pressed: fill('color.brand.600'),
        disabled: fill('color.brand.300'),
      },
      secondary: {
        rest: fill('color.neutral.25'),
        pressed: fill('color.neutral.50'),
        disabled: fill('color.neutral.25'),
      },
      tertiary: { rest: outline, pressed: fill('color.neutral.25'), disabled: outline },
      text: { rest: none, pressed: none, disabled: none },
    },
    labels: {
      primary: { rest: { color: white }, disabled: { color: white, opacity: 0.6 } },
      secondary: plainLabel,
      tertiary: plainLabel,
      text: plainLabel,
    },
    icons: {
      primary: { rest: white, disabled: color('color.neutral.200') },
      secondary: plainIcon,
      tertiary: plainIcon,
      text: plainIcon,
    },
  }
})

const styles = StyleSheet.create({
  base: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: spacing(0.75),
  },
  pill: { borderRadius: 100 },
})
