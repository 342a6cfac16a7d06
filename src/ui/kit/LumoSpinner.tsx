/*
 * Shows the platform's activity indicator centred in a fixed box, with an accessible loading
 * label. Its colour comes from the variant if that names a button tone, otherwise from the web
 * fallback. On native the `default` variant leaves the colour undefined, and the indicator uses
 * its own.
 */
import { ActivityIndicator, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { spinnerMessages } from '@/design-system/button/spinnerMessages'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'
import { useIntl } from '@wisp/intl'

type Tone = 'primary' | 'primaryPressed' | 'secondary' | 'secondaryPressed'

/** On a button, matches the label's colour. The variant names the theme, regardless of the current one. */
export type LumoSpinnerVariant = 'default' | `${Tone}${'Light' | 'Dark'}`

export type LumoSpinnerProps = {
  size?: 'small' | 'large'
  variant?: LumoSpinnerVariant
  style?: StyleProp<ViewStyle>
  spinnerStyle?: StyleProp<ViewStyle>
  testID?: string
}

export default function LumoSpinner({
  size = 'small',
  variant = 'default',
  style,
  spinnerStyle,
  testID,
}: LumoSpinnerProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // On web there is no platform colour, and the library's default matches neither theme.
  const platformColor = Platform.OS === 'web' ? wispColor('color.icon.subdued', isDark) : undefined
  return (
    <View testID={testID} style={[styles.box, styles[size], style]}>
      <ActivityIndicator
        accessibilityLabel={intl.formatMessage(spinnerMessages.loading)}
        size={size}
        color={getColor(variant) ?? platformColor}
        style={spinnerStyle}
      />
    </View>
  )
}

/**
 * Splits the variant into the parts of a colour token and a theme: `primaryPressedDark` gives
 * `color.text.onAction.primary.pressed` in the dark theme, `secondaryLight` gives
 * `color.text.onAction.secondary` in the light one.
 */
function getColor(variant: string): string | undefined {
  // `exec` returns null for `default`; the empty array then leaves every part undefined instead of
  // throwing.
  const [, action, pressed, theme] = /^(primary|secondary)(Pressed)?(Light|Dark)$/.exec(variant) ?? []
  if (!action) return undefined
  return wispColor(`color.text.onAction.${action}${pressed ? '.pressed' : ''}`, theme === 'Dark')
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  small: { width: 20, height: 20 },
  large: { width: 40, height: 40 },
})
