/*
 * Shows two linked amount fields with the exchange rate between them. No amount is kept here: both
 * values and the rate come in as props, and typing in a field only calls that field's callback.
 * Working out the other amount is left to the owner of the props.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import AmountInputPOS from '@/ui/money/AmountInputPOS'
import { formatExchangeRate } from '@/ui/money/formatExchangeRate'
import { useIntl } from '@wisp/intl'
import { payoutDetailsMessages as messages } from './payoutDetailsMessages'

type BidirectionalAmountInputProps = {
  /** In minor units, like the other amounts. */
  sourceAmount: number | null
  /**
   * Null shows as 0, the same as in the source field.
   */
  destinationAmount: number | null
  sourceCurrency: string
  destinationCurrency: string
  /**
   * Null, and 0 too, leaves out the rate text.
   */
  estimatedRate: number | null
  /**
   * True puts a spinner in place of the rate, even when a rate is known.
   */
  loading: boolean
  autoFocus: boolean
  /** Null once the field is empty. */
  onSourceAmountChange: (amount: number | null) => void
  onDestinationAmountChange: (amount: number | null) => void
}

/** What is sent and what arrives. The user types either, and the rate between them gives the other. */
export function BidirectionalAmountInput({
  sourceAmount,
  destinationAmount,
  sourceCurrency,
  destinationCurrency,
  estimatedRate,
  loading,
  autoFocus,
  onSourceAmountChange,
  onDestinationAmountChange,
}: BidirectionalAmountInputProps) {
  const intl = useIntl()
  // The fields take a number, so null becomes 0 on the way in, and a typed 0 becomes null on the
  // way out; a typed 25000 passes unchanged. Only the source field gets autoFocus, as two fields
  // can't hold the focus at once.
  return (
    <View style={styles.column}>
      <AmountInputPOS
        size="large"
        amount={sourceAmount ?? 0}
        currency={sourceCurrency}
        autoFocus={autoFocus}
        onAmountChange={(typed) => onSourceAmountChange(typed || null)}
      />
      <ExchangeRatePill
        loading={loading}
        exchangeRate={
          estimatedRate
            ? formatExchangeRate(intl, sourceCurrency, destinationCurrency, estimatedRate)
            : undefined
        }
      />
      <AmountInputPOS
        size="large"
        amount={destinationAmount ?? 0}
        currency={destinationCurrency}
        onAmountChange={(typed) => onDestinationAmountChange(typed || null)}
      />
    </View>
  )
}

function ExchangeRatePill({ loading, exchangeRate }: { loading: boolean; exchangeRate: string | undefined }) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // With neither a rate nor loading the pill is left out, so no empty box stands between the
  // fields. The hooks stay above this return so that they run on each render.
  if (!loading && !exchangeRate) return null
  return (
    <View
      testID="exchange-rate-pill"
      style={[styles.pill, { backgroundColor: wispColor('color.background.offset', isDark) }]}
    >
      {loading ? (
        <View testID="exchange-rate-spinner">
          <LumoSpinner size="small" />
        </View>
      ) : (
        <LumoText typography="label.small" color="color.text.subdued" style={styles.rate}>
          {intl.formatMessage(messages.exchangeRate, { rate: exchangeRate })}
        </LumoText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', alignItems: 'center', gap: spacing(0.5) },
  // As high with the spinner as with one line of text.
  pill: {
    minHeight: spacing(3.5),
    justifyContent: 'center',
    paddingHorizontal: spacing(1.5),
    paddingVertical: spacing(0.5),
    borderRadius: spacing(1.75),
  },
  rate: { textAlign: 'center' },
})
