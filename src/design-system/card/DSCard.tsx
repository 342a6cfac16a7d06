/*
 * Draws a card as two nested views. The outer one has the border and the caller's style, the inner
 * one clips the children and takes the padding out of that style. Both share one background
 * colour.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSemanticColors } from '../theme/useTheme'
import { dsSizes } from '../tokens2026/dsSizes'

export type DSCardVariant = 'default' | 'dashed' | 'inset'

export type DSCardProps = {
  children?: ReactNode
  variant?: DSCardVariant
  /** Padding is applied to the inner view, so that content that scrolls or fills the card is clipped at its corners. */
  style?: StyleProp<ViewStyle>
  testID?: string
}

const paddingKeys = [
  'padding',
  'paddingBottom',
  'paddingEnd',
  'paddingHorizontal',
  'paddingLeft',
  'paddingRight',
  'paddingStart',
  'paddingTop',
  'paddingVertical',
] as const satisfies readonly (keyof ViewStyle)[]

function splitPadding(style: StyleProp<ViewStyle>) {
  // Copied because the loop deletes keys, and `flatten` can return the caller's own object.
  const outer: ViewStyle = { ...StyleSheet.flatten(style) }
  const padding: ViewStyle = {}
  for (const key of paddingKeys) {
    // Tests for the key, not its value, so a padding of 0 moves too.
    if (!(key in outer)) continue
    padding[key] = outer[key]
    delete outer[key]
  }
  return { outer, padding }
}

export function DSCard({ children, variant = 'default', style, testID }: DSCardProps) {
  const { background, stroke } = useSemanticColors()
  const { outer, padding } = splitPadding(style)
  const frame = frames[variant]
  const fill = { default: background.surface, dashed: 'transparent', inset: background.fill }[variant]
  const backgroundColor = outer.backgroundColor ?? fill
  // A radius that is not a number, such as a percentage, cannot be reduced by the border width, so
  // the inner view then uses the frame's.
  const radius = typeof outer.borderRadius === 'number' ? outer.borderRadius : frame.borderRadius
  // The inner corner follows the inside of the border: a radius of 12 with a border of 1.5 gives
  // 10.5. A radius of 0 stays 0 rather than going negative.
  const innerRadius = Math.max(0, radius - frame.borderWidth)

  return (
    <View
      testID={testID}
      style={[styles.card, frame, { borderColor: stroke.default.primary, backgroundColor }, outer]}
    >
      <View style={[styles.inner, { borderRadius: innerRadius, backgroundColor }, padding]}>{children}</View>
    </View>
  )
}

const { borderRadius } = dsSizes

const frames = {
  default: { borderWidth: 1, borderRadius: borderRadius.large },
  dashed: { borderWidth: 1.5, borderRadius: borderRadius.large, borderStyle: 'dashed' },
  inset: { borderWidth: 0, borderRadius: borderRadius.xsmall },
} as const

const styles = StyleSheet.create({
  card: { borderCurve: 'continuous' },
  inner: { overflow: 'hidden', borderCurve: 'continuous' },
})
