/*
 * Lays out an optional image, an optional icon in a round pill and a label in one line. The pill
 * stands alone without an image, and overlaps the image's right edge when there is one. The label
 * takes the width that is left, and wraps within it.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'

export type DSListRowFooterProps = {
  label: string
  icon?: ReactNode
  image?: ReactNode
  style?: StyleProp<ViewStyle>
}

export function DSListRowFooter({ label, icon, image, style }: DSListRowFooterProps) {
  const { background, text } = useSemanticColors()
  // Without an icon there is no pill, and an image is then shown alone. With both, the negative
  // margin pulls the pill 6 units to the left, and it lies on top of the image because it is
  // rendered after it.
  const pill = icon && (
    <View
      style={[
        styles.pill,
        { backgroundColor: background.fill },
        // A ring in the surface colour separates it from the image that it overlaps.
        Boolean(image) && [styles.overlapping, { borderColor: background.surface }],
      ]}
    >
      {icon}
    </View>
  )
  return (
    <View style={[styles.footer, style]}>
      {image ? (
        <View style={styles.marks}>
          <View style={styles.image}>{image}</View>
          {pill}
        </View>
      ) : (
        pill
      )}
      <Text style={[TYPOGRAPHY.bodyMedium, styles.label, { color: text.secondary }]}>{label}</Text>
    </View>
  )
}

const { padding, borderRadius } = dsSizes

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing3,
    paddingRight: padding.spacing5,
  },
  marks: { flexDirection: 'row', alignItems: 'center' },
  image: {
    width: padding.spacing6,
    height: padding.spacing6,
    borderRadius: borderRadius.rounded,
    overflow: 'hidden',
  },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: padding.spacing2,
    borderRadius: borderRadius.rounded,
  },
  overlapping: { borderWidth: 2, marginLeft: -6 },
  label: { flex: 1 },
})
