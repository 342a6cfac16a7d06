/*
 * Renders text from the classic typography and colour tokens for the current theme, and uses
 * LiveText for alerts and live regions. The caller's `style` comes last, so it overrides both
 * tokens; without a colour token, no colour is set.
 */
import { Text, type TextProps } from 'react-native'
import { LiveText } from '@/platform/liveRegion'
import { useTheme } from '../theme/useTheme'
import { type WispColorToken, wispColor } from './wispColor'
import { type WispTypographyToken, wispTypography } from './wispTypography'

export type LumoTextProps = TextProps & { typography?: WispTypographyToken; color?: WispColorToken }

export default function LumoText({ typography, color, style, ...props }: LumoTextProps) {
  const { isDark } = useTheme()
  // On a phone, an alert is not spoken for its role alone.
  const isLive = props.accessibilityLiveRegion || [props.role, props.accessibilityRole].includes('alert')
  const TextView = isLive ? LiveText : Text
  return (
    <TextView
      {...props}
      style={[typography && wispTypography[typography], { color: wispColor(color, isDark) }, style]}
    />
  )
}
