/*
 * Renders text that acts as a button and changes colour while it is pressed or disabled. The
 * colours for those two states come from the caller or are derived from `color` by `formOf` in the
 * parameter defaults. `Pressable` hands the pressed state to its render function, which picks one
 * colour for the text.
 */
import type { ReactNode } from 'react'
import { Pressable, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { isWispColor, type WispColorToken } from '@/design-system/classic/wispColor'
import type { WispTypographyToken } from '@/design-system/classic/wispTypography'

export type LumoPressableTextProps = {
  children?: ReactNode
  typography?: WispTypographyToken
  color?: WispColorToken
  /** Defaults to the pressed variant of `color`, if there is one. */
  colorPressed?: WispColorToken
  colorDisabled?: WispColorToken
  disabled?: boolean | undefined
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  onPress?: () => void
  onLongPress?: () => void
  testID?: string
  accessibilityLabel?: string
}

/** A line of text is about 20 points high; this extends its touch target to 44. */
const hitSlop = 12

export default function LumoPressableText({
  children,
  typography,
  color,
  colorPressed = formOf(color, 'pressed'),
  colorDisabled = formOf(color, 'disabled'),
  disabled,
  textStyle,
  onPress,
  onLongPress,
  ...props
}: LumoPressableTextProps) {
  // Pressed is tested before disabled. The arrow functions keep the press event from the caller's
  // handlers, and an absent handler stays `undefined`.
  return (
    <Pressable
      {...props}
      accessibilityRole="button"
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={onPress && (() => onPress())}
      onLongPress={onLongPress && (() => onLongPress())}
    >
      {({ pressed }) => (
        <LumoText
          typography={typography}
          color={pressed ? colorPressed : disabled ? colorDisabled : color}
          style={textStyle}
        >
          {children}
        </LumoText>
      )}
    </Pressable>
  )
}

/**
 * For `color.text` and `pressed` this tries `color.text.pressed`. If `isWispColor` rejects the
 * name, the result is the subdued text colour, not `color` itself.
 */
function formOf(color: WispColorToken | undefined, state: 'pressed' | 'disabled'): WispColorToken {
  const token = `${color}.${state}`
  return isWispColor(token) ? token : 'color.text.subdued'
}
