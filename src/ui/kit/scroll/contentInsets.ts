import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

type ContentStyle = StyleProp<ViewStyle>

const numberOr0 = (value: unknown) => (typeof value === 'number' ? value : 0)

/** Adds the insets to `paddingBottom` and `paddingTop` only: on a side with an inset, `padding` is overridden. */
export function padScrollContent(style: ViewStyle | undefined, inset: number, topInset = 0) {
  if (!inset && !topInset) return style
  return {
    ...style,
    ...(inset && { paddingBottom: numberOr0(style?.paddingBottom) + inset }),
    ...(topInset && { paddingTop: numberOr0(style?.paddingTop) + topInset }),
  }
}

export function padFlatListContent(style: ContentStyle, inset: number): ContentStyle {
  if (!inset) return style
  const { paddingBottom, paddingVertical, padding } = StyleSheet.flatten(style) ?? {}
  return [style, { paddingBottom: numberOr0(paddingBottom ?? paddingVertical ?? padding) + inset }]
}

/** The inset replaces the caller's bottom padding. */
export function padSectionListContent(style: ContentStyle, inset: number): ContentStyle {
  return inset ? [style, { paddingBottom: inset }] : style
}
