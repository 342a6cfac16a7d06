import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

type HeaderFadeProps = {
  testID: string
  width: number
  color: string
  /** From the start edge to the end edge, one strip each. */
  opacities: readonly number[]
  style?: StyleProp<ViewStyle>
}

/** Fades out the edge of a row, using strips instead of a gradient. */
export function HeaderFade({ testID, width, color, opacities, style }: HeaderFadeProps) {
  return (
    <View testID={testID} style={[styles.fade, { width }, style]}>
      {opacities.map((opacity, index) => (
        <View key={index} style={[styles.strip, { opacity, backgroundColor: color }]} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  fade: { flexDirection: 'row', pointerEvents: 'none' },
  strip: { flex: 1 },
})
