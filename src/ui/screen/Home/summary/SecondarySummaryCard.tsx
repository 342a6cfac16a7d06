/*
 * Combines the pressable summary card with a title and a metric given as finished text. It holds
 * no state of its own: loading swaps the metric for its skeleton and shortens the spoken label to
 * the title, while the card stays pressable.
 */
import { StyleSheet, Text } from 'react-native'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { MetricValue } from './MetricValue'
import { SummaryCard } from './SummaryCard'

type Props = {
  title: string
  current: string
  previous: string
  accessibilityLabel: string
  loading: boolean
  onPress: () => void
  testID: string
}

export function SecondarySummaryCard({
  title,
  current,
  previous,
  accessibilityLabel,
  loading,
  onPress,
  testID,
}: Props) {
  const { text } = useSemanticColors()
  // Side by side, flex: 1 gives the cards equal widths. In a stacked column it would act on their
  // height instead, so it is left out there.
  const { stackRow } = useRowStacking()
  return (
    <SummaryCard
      accessibilityLabel={loading ? title : accessibilityLabel}
      onPress={onPress}
      testID={testID}
      style={[styles.card, !stackRow && styles.beside]}
    >
      <Text style={[TYPOGRAPHY.bodyMediumEmphasized, { color: text.primary }]}>{title}</Text>
      <MetricValue
        current={current}
        previous={previous}
        loading={loading}
        primaryColor={text.primary}
        secondaryColor={text.secondary}
      />
    </SummaryCard>
  )
}

const styles = StyleSheet.create({
  card: { gap: dsSizes.padding.spacing2 },
  beside: { flex: 1, minWidth: 0 },
})
