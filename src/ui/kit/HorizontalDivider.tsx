/*
 * Draws a line one hairline thick, the thinnest the platform can show, in the border colour of the
 * current theme; the caller's style comes last and can override both.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'

export default function HorizontalDivider({ style }: { style?: StyleProp<ViewStyle> }) {
  const { isDark } = useTheme()
  return (
    <View
      testID="horizontal-divider"
      style={[styles.line, { backgroundColor: wispColor('color.border', isDark) }, style]}
    />
  )
}

const styles = StyleSheet.create({ line: { height: StyleSheet.hairlineWidth } })
