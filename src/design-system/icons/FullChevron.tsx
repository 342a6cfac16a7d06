import { StyleSheet, View } from 'react-native'
import { ChevronRightIcon } from './icons'

/** The icon fills only half its grid, so it is rendered at twice the size to fill this square with a visible stroke. */
export function FullChevron({ size, fill }: { size: number; fill: string }) {
  return (
    <View style={[styles.square, { width: size, height: size }]}>
      {/* Without this wrapper, a browser would shrink the SVG to fit the square. */}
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
