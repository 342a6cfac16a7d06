/*
 * Shares the dashed card for an empty section, a centred sheet title and the spacing of a
 * section's body and rows.
 */
import { StyleSheet, Text } from 'react-native'
import { DSCard } from '@/design-system/card/DSCard'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'

/** Says that a section has nothing to show. */
export function EmptyCard({ text }: { text: string }) {
  const { text: colors } = useSemanticColors()
  return (
    <DSCard variant="dashed" style={styles.empty}>
      <Text style={[TYPOGRAPHY.bodyMedium, styles.centred, { color: colors.secondary }]}>{text}</Text>
    </DSCard>
  )
}

/**
 * Must stand above the style sheets, which read it while the module loads.
 */
const { padding } = dsSizes

/**
 * `as const` keeps `textAlign` the literal 'center'; as a plain string it would not fit React
 * Native's text style type.
 */
export const sheetTitle = { ...TYPOGRAPHY.headingHeading, textAlign: 'center' } as const

export const sectionStyles = StyleSheet.create({
  body: { gap: padding.spacing4, paddingHorizontal: padding.spacing6 },
  row: { paddingHorizontal: padding.spacing5 },
})

const styles = StyleSheet.create({
  empty: { paddingHorizontal: padding.spacing5, paddingVertical: padding.spacing7 },
  centred: { textAlign: 'center' },
})
