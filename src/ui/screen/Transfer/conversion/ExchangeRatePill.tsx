/*
 * Shows the exchange rate of a quote in a small rounded box. It has three states: nothing, an
 * empty circle while a rate is loading, and the formatted rate.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import type { FxQuote } from '@/money-management/currencyConversion/price/FxQuote'
import { formatExchangeRate } from '@/ui/money/formatExchangeRate'
import { useIntl } from '@wisp/intl'

type Props = {
  /**
   * Null and undefined both mean that there is no quote.
   */
  fxQuote: Pick<FxQuote, 'fromCurrency' | 'toCurrency' | 'baseRate'> | null | undefined
  loading: boolean
}

/** The rate between the two amounts of a conversion. */
export function ExchangeRatePill({ fxQuote, loading }: Props) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // Returns null only when idle without a quote. Loading wins over a quote that is already there:
  // the old rate is hidden behind the placeholder until the new one has come.
  if (!loading && !fxQuote) return null
  return (
    <View
      testID="exchange-rate-pill"
      style={[
        loading ? styles.placeholder : styles.pill,
        { backgroundColor: wispColor('color.background.offset', isDark) },
      ]}
    >
      {!loading && fxQuote && (
        <LumoText typography="label.small" color="color.text.subdued" style={styles.rate}>
          {formatExchangeRate(intl, fxQuote.fromCurrency, fxQuote.toCurrency, fxQuote.baseRate)}
        </LumoText>
      )}
    </View>
  )
}

/**
 * Shared by the placeholder and the pill, so the row doesn't shrink when one replaces the other.
 * It must stay above the styles, which read it as the module loads.
 */
const height = spacing(3.5)

/**
 * Equal width and height with half of that as radius make the placeholder a circle. The pill has
 * only a minimum height, so larger text can stretch it.
 */
const styles = StyleSheet.create({
  placeholder: { width: height, height, borderRadius: height / 2 },
  pill: {
    minHeight: height,
    justifyContent: 'center',
    paddingHorizontal: spacing(1.5),
    paddingVertical: spacing(0.5),
    borderRadius: height / 2,
  },
  rate: { textAlign: 'center' },
})
