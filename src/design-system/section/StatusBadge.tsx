/*
 * Draws a small one-line badge whose background and text colours come from the feedback colour
 * group assigned to its type.
 */
import { StyleSheet, Text, View } from 'react-native'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'

/**
 * `negative` and `urgent` share one colour group, so only the label tells them apart.
 */
const groups = {
  neutral: 'default',
  positive: 'positive',
  negative: 'critical',
  info: 'info',
  warning: 'warning',
  // Not the "urgent" colour group, which is too loud to repeat on every row of a list.
  urgent: 'critical',
} as const

/**
 * Derived from the keys, so an entry added to `groups` becomes a valid type at once.
 */
export type StatusBadgeType = keyof typeof groups

export function StatusBadge({ type, label }: { type: StatusBadgeType; label: string }) {
  const colors = useSemanticColors().feedback[groups[type]]
  return (
    <View style={[styles.badge, { backgroundColor: colors.primary }]}>
      <Text numberOfLines={1} style={[TYPOGRAPHY.labelSmall, { color: colors.tertiary }]}>
        {label}
      </Text>
    </View>
  )
}

const { padding, borderRadius } = dsSizes

const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: padding.spacing3,
    paddingVertical: padding.spacing2,
    borderRadius: borderRadius.xsmall,
  },
})
