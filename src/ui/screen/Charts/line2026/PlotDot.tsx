/*
 * Draws a coloured dot inside a ring of the surface colour, which sets it apart from the lines
 * beneath.
 */
import { StyleSheet, View } from 'react-native'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'

const RING = dsSizes.padding.spacing5
const DOT = dsSizes.padding.spacing4

type Props = { x: number; y: number; color: string; surface: string; size?: 'scrub' | 'end' }

/** A view on top of the SVG, since the SVG would clip the dot at its edges. */
export function PlotDot({ x, y, color, surface, size = 'scrub' }: Props) {
  // The end dot is smaller, with a ring showing 2.5 on each side: (DOT + 1 - (DOT - 4)) / 2.
  const [ring, dot] = size === 'scrub' ? [RING, DOT] : [DOT + 1, DOT - 4]
  // `x` and `y` are the centre, so half the ring is taken off to get the top left corner.
  const transform = [{ translateX: x - ring / 2 }, { translateY: y - ring / 2 }]
  return (
    <View
      style={[
        styles.ring,
        { width: ring, height: ring, borderRadius: ring / 2, backgroundColor: surface, transform },
      ]}
    >
      <View style={{ width: dot, height: dot, borderRadius: dot / 2, backgroundColor: color }} />
    </View>
  )
}

const styles = StyleSheet.create({
  ring: {
    position: 'absolute',
    top: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
})
