import { useIntl } from '@wisp/intl'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { dailySummaryMessages as messages } from './dailySummaryMessages'

type Props = {
  loading: boolean
  /** A figure is null if it failed to load. The volume is in minor units. */
  grossVolume: number | null
  currency: string
  successfulChargeCount: number | null
  newCustomerCount: number | null
}

/** One day's gross volume, payment count and new customer count. */
export function DailySummaryItem(props: Props) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { loading, grossVolume, currency, successfulChargeCount, newCustomerCount } = props
  // Known counts are shown without grouping.
  const plain = (count: number | null) => (Number.isNaN(count) ? intl.formatNumber(count) : count)
  const blocks = [
    {
      label: messages.grossVolume,
      value: grossVolume === null ? null : intl.formatCurrency(grossVolume, { currency }),
    },
    { label: messages.successfulChargeCount, value: plain(successfulChargeCount) },
    { label: messages.newCustomerCount, value: plain(newCustomerCount) },
  ]
  return (
    <View style={[styles.box, { borderColor: wispColor('color.border', isDark) }]}>
      {blocks.map(({ label, value }) => (
        <View key={label.id} style={styles.block}>
          <LumoText typography="body.small" color="color.text">
            {intl.formatMessage(label)}
          </LumoText>
          <LumoText
            typography="heading.medium"
            color="color.text"
            numberOfLines={1}
            adjustsFontSizeToFit
            style={tabularFigures}
          >
            {loading || value === null ? '-' : value}
          </LumoText>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    // With large text, whole figures wrap to the next line instead of breaking their labels.
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: spacing(1),
    padding: spacing(2),
    borderRadius: 12,
    borderWidth: 1,
  },
  block: { flexShrink: 1, gap: spacing(0.5) },
})
