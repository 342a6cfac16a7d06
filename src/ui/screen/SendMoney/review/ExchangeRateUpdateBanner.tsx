/*
 * Sets the expired exchange rate and its amount above the new pair, so that the user can see what
 * changed before confirming again. One row builder makes both halves, which therefore carry the
 * same labels and differ in their figures. The new rows are used twice, once drawn and once joined
 * into the text of the live region, so the spoken version gives the new figures and leaves out the
 * expired ones.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import type { PayoutDetails, RateUpdate } from '@/money-management'
import { LiveRegion } from '@/platform/liveRegion'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import { useIntl } from '@wisp/intl'
import { rateUpdateMessages as messages } from './reviewMessages'

type Props = { payoutDetails: PayoutDetails; rateUpdate: RateUpdate }

/** Compares the figures before and after the exchange rate moved. */
export function ExchangeRateUpdateBanner({ payoutDetails, rateUpdate }: Props) {
  // Both hooks run before the early return below, because React needs the same hooks on every
  // render. Without a destination amount there is no conversion to compare, and nothing is drawn.
  const { isDark } = useTheme()
  const { formatMessage, formatCurrency } = useIntl()
  const { amount, destinationAmount, lockedField } = payoutDetails
  if (!destinationAmount) return null

  const formatRate = (rate: number) => {
    // A rate goes in as whole units, unlike the amounts further down, which are in minor units:
    // 0.9 comes out as 0.90000 here, while 9000 euro cents come out as €90.00 there.
    const format = (value: number, currency: string, digits: number) =>
      formatCurrency(value, {
        currency,
        style: 'code',
        arbitraryPrecision: true,
        minimumFractionDigits: digits,
        maximumFractionDigits: digits,
      })
    // Pairs one unit of the source currency with its worth in the other. The rate is rounded to
    // the five digits shown: 0.9123456 becomes 91234.56, then 91235, then 0.91235.
    return formatMessage(messages.rate, {
      initialAmount: format(1, amount.currency, 0),
      convertedAmount: format(Math.round(rate * 100_000) / 100_000, destinationAmount.currency, 5),
    })
  }
  // The locked side is the one the user typed and a new rate leaves it alone, so the row names the
  // other side. If the rate falls from 0.9 to 0.8, a typed $100.00 gives €80.00 instead of €90.00,
  // and a typed €90.00 costs $112.50 instead of $100.00.
  const amountLabel = formatMessage(
    lockedField === 'destination' ? messages.payoutAmount : messages.recipientReceives,
  )
  // The amount is taken from the update as it stands and isn't worked out from the rate here.
  const getRows = (rate: number, { value, currency }: RateUpdate['newAmount']) => [
    { label: formatMessage(messages.rateLabel), value: formatRate(rate) },
    { label: amountLabel, value: formatCurrency(value, { currency }) },
  ]
  const description = formatMessage(messages.description)
  const updated = formatMessage(messages.updated)
  const updatedRows = getRows(rateUpdate.newRate, rateUpdate.newAmount)
  return (
    <LiveRegion
      testID="exchange-rate-update-banner"
      text={[description, updated, ...updatedRows.map(({ label, value }) => `${label}: ${value}`)].join(' ')}
      style={[
        styles.box,
        {
          borderColor: wispColor('color.border', isDark),
          backgroundColor: wispColor('color.background.offset', isDark),
        },
      ]}
    >
      <LumoText typography="body.medium.emphasized" color="color.text">
        {description}
      </LumoText>
      <Section
        title={formatMessage(messages.original)}
        rows={getRows(rateUpdate.expiredRate, rateUpdate.expiredAmount)}
      />
      <HorizontalDivider />
      <Section title={updated} rows={updatedRows} />
    </LiveRegion>
  )
}

/**
 * Labels serve as React keys, so two rows of one section must not share a label. A long value
 * shrinks to stay on one line.
 */
function Section({ title, rows }: { title: string; rows: { label: string; value: string }[] }) {
  return (
    <View style={styles.section}>
      <LumoText typography="label.medium.emphasized" color="color.text">
        {title}
      </LumoText>
      {rows.map(({ label, value }) => (
        <View key={label} style={styles.row}>
          <LumoText typography="body.small" color="color.text.subdued">
            {label}
          </LumoText>
          <LumoText
            typography="body.small"
            color="color.text"
            numberOfLines={1}
            adjustsFontSizeToFit
            style={styles.value}
          >
            {value}
          </LumoText>
        </View>
      ))}
    </View>
  )
}

/**
 * When label and value don't fit side by side the value wraps to its own line, where growing and
 * right alignment keep it at the right edge. Tabular figures give digits one width, so old and new
 * amounts line up.
 */
const styles = StyleSheet.create({
  box: { gap: spacing(1.5), padding: spacing(2), borderWidth: 1, borderRadius: spacing(1) },
  section: { gap: spacing(0.5) },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing(2),
  },
  value: { ...tabularFigures, flexGrow: 1, textAlign: 'right' },
})
