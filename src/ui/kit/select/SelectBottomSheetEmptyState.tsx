/*
 * Shows one centred, subdued message on an offset-coloured card, to stand where a list of options
 * has nothing to show.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

export function SelectBottomSheetEmptyState({ text }: { text?: string }) {
  const { isDark } = useTheme()
  // An empty string counts as no text too, so a list can hand over its optional message unchecked
  // and get no blank card.
  if (!text) return null
  return (
    <View style={styles.section}>
      <View style={[styles.card, { backgroundColor: wispColor('color.background.offset', isDark) }]}>
        <LumoText typography="body.medium" color="color.text.subdued" style={styles.text}>
          {text}
        </LumoText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { marginBottom: spacing(3), paddingHorizontal: spacing(2) },
  card: {
    alignItems: 'center',
    borderRadius: spacing(0.75),
    paddingVertical: spacing(2.5),
    paddingHorizontal: spacing(2),
  },
  text: { textAlign: 'center' },
})
