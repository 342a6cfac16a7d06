import { StyleSheet, View } from 'react-native'
import { ChevronRightIcon } from './icons'

/** A chevron fills half of its grid: drawn at twice the size, it fills this square and keeps a visible stroke. */
export function FullChevron({ size, fill }: { size: number; fill: string }) {
  return (
    <View style={[styles.square, { width: size, height: size }]}>
      {/* A browser would shrink the drawing itself to the square. */}
      <View style={styles.drawing}>
        <ChevronRightIcon width={2 * size} fill={fill} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center' },
  drawing: { flexShrink: 0 },
})
