import { StyleSheet, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'

const row = spacing(10)
const rows = 5
const strongest = 0.3

/** Ruled lines, as in a till book. The logo in front sits on the last line. */
export function LedgerLines() {
  const backgroundColor = wispColor('color.text.onAction.primary', false)
  return (
    <View style={styles.page} aria-hidden>
      {Array.from({ length: rows }, (_, index) => {
        const position = { marginTop: (0.5 - index) * row, opacity: strongest * (1 - index / rows) }
        return <View key={index} style={[styles.line, position, { backgroundColor }]} />
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  page: StyleSheet.absoluteFill,
  line: { position: 'absolute', top: '50%', width: '100%', height: 1 },
})
