import type { CurrencyOptions, IntlObject, NumberParts } from '@wisp/intl'

type ChartValue = {
  value: number
  currency?: string | null | undefined
  isPercentage?: boolean | undefined
  abbreviated?: boolean | undefined
  /** Never abbreviates. */
  isExact?: boolean | undefined
}

/** Amounts of this size and above are abbreviated. In minor units. */
const SHORT_AMOUNT = 1_000_000

/** Formats every figure of a chart: on its line, on its axes and in its header. */
export function formatChartValue(
  intl: Pick<IntlObject, 'formatCurrency' | 'formatNumber' | 'formatPercent'>,
  { value, currency, isPercentage, abbreviated, isExact }: ChartValue,
): string {
  if (isPercentage) {
    return intl.formatPercent(value / 10_000, { minimumFractionDigits: 2, maximumFractionDigits: 2 })
  }
  if (!currency) {
    return abbreviated
      ? intl.formatNumber(value, { notation: 'compact', maximumFractionDigits: 0 })
      : intl.formatNumber(value)
  }
  return intl.formatCurrency(
    value,
    isExact ? { currency, style: 'symbol-narrow' } : getMoneyOptions(value, currency, abbreviated),
  )
}

/** The same figure for `LargeAmount`, which needs money in parts. */
export function formatLargeChartValue(intl: IntlObject, chartValue: ChartValue): NumberParts | string {
  const { value, currency, isPercentage, abbreviated } = chartValue
  return currency && !isPercentage
    ? intl.formatCurrencyToParts(value, getMoneyOptions(value, currency, abbreviated))
    : formatChartValue(intl, chartValue)
}

function getMoneyOptions(value: number, currency: string, abbreviated = false): CurrencyOptions {
  const isShort = abbreviated || Math.abs(value) >= SHORT_AMOUNT
  return { currency, style: 'symbol-narrow', notation: isShort ? 'compact' : 'standard' }
}
