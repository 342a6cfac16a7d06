/*
 * Shows an error text beside a warning icon in the same destructive colour. The polite live region
 * lets a screen reader on Android announce a changed text without interrupting what it is reading.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { WarningIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

const color = 'color.text.action.destructive'

export default function InlineErrorMessage({ text }: { text: string }) {
  const { isDark } = useTheme()
  return (
    <View testID="error-view" style={styles.row}>
      <WarningIcon width={16} height={16} fill={wispColor(color, isDark)} />
      <LumoText accessibilityLiveRegion="polite" typography="body.small" color={color} style={styles.text}>
        {text}
      </LumoText>
    </View>
  )
}

/**
 * `flex: 1` gives the text the width that the icon leaves, so a long message wraps inside the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  text: { flex: 1 },
})
