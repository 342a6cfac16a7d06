/*
 * Draws a short, centred bar in a strip of fixed height.
 */
import { StyleSheet, View } from 'react-native'
import { useSemanticColors } from '../theme/useTheme'
import { dsSizes } from '../tokens2026/dsSizes'

/**
 * With 5 of padding above the bar and 5 for the bar itself, 6 remain below it.
 */
const GRABBER_AREA_HEIGHT = 16

/** The bar that shows that a sheet can be dragged. */
export function Grabber() {
  const { stroke } = useSemanticColors()
  // `collapsable={false}` keeps the outer view in the native tree, where a surrounding gesture
  // detector needs a view to attach to.
  return (
    <View collapsable={false} style={styles.area}>
      <View style={[styles.bar, { backgroundColor: stroke.default.primary }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flexShrink: 0, alignItems: 'center', height: GRABBER_AREA_HEIGHT, paddingTop: 5 },
  bar: { width: 36, height: 5, borderRadius: dsSizes.borderRadius.rounded },
})
