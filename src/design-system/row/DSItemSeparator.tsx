/*
 * Draws a hairline across its container, inset equally on both sides, in a theme colour, so that
 * it follows a change of theme.
 */
import { StyleSheet, View } from 'react-native'
import { useSemanticColors } from '../theme/useTheme'
import { dsSizes } from '../tokens2026/dsSizes'

export function DSItemSeparator() {
  const { feedback } = useSemanticColors()
  return (
    <View testID="ds-item-separator" style={[styles.line, { backgroundColor: feedback.default.secondary }]} />
  )
}

const styles = StyleSheet.create({
  line: { height: StyleSheet.hairlineWidth, marginHorizontal: dsSizes.padding.spacing5 },
})
