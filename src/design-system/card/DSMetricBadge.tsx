/*
 * Shows a label on a small coloured block that is as wide as its text, not as its parent. The tone
 * picks one group of feedback colours, and both the background and the text colour come from it.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { tabularFigures } from '../tokens2026/tabularFigures'

export type DSMetricBadgeProps = {
  label: string
  tone?: 'positive' | 'negative' | 'neutral'
  style?: StyleProp<ViewStyle>
  testID?: string
}

/**
 * Two tones have another name among the feedback colours: 'negative' reads the `critical` group
 * and 'neutral' the `default` one.
 */
const groups = { positive: 'positive', negative: 'critical', neutral: 'default' } as const

export function DSMetricBadge({
  label,
  tone = 'positive',
  style,
  testID = 'ds-metric-badge',
}: DSMetricBadgeProps) {
  const colors = useSemanticColors().feedback[groups[tone]]
  return (
    <View testID={testID} style={[styles.badge, { backgroundColor: colors.primary }, style]}>
      <Text style={[TYPOGRAPHY.labelSmall, tabularFigures, { color: colors.tertiary }]}>{label}</Text>
    </View>
  )
}

const { padding, borderRadius } = dsSizes

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    borderRadius: borderRadius.xsmall,
    paddingHorizontal: padding.spacing3,
    paddingVertical: padding.spacing2,
  },
})
