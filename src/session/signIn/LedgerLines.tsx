import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'

const row = spacing(10)
const rows = 5
const strongest = 0.3

/** A ruled page, as in a till book. The logo stands on its last line. */
export function LedgerLines() {
  const { top, bottom } = useSafeAreaInsets()
  const backgroundColor = wispColor('color.text.onAction.primary', false)
  return (
    <View style={[styles.page, { top: -top - spacing(2), bottom: -bottom - spacing(2) }]} aria-hidden>
      {Array.from({ length: rows }, (_, index) => {
        const position = { marginTop: (0.5 - index) * row, opacity: strongest * (1 - index / rows) }
        return <View key={index} style={[styles.line, position, { backgroundColor }]} />
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { position: 'absolute', left: -spacing(2), right: -spacing(2), pointerEvents: 'none' },
  line: { position: 'absolute', top: '50%', width: '100%', height: 1 },
})
