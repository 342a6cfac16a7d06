/*
 * Picks currency, percent or a plain compact number from the axis settings, in that order.
 */
import { getCurrencyDigits, type IntlObject } from '@wisp/intl'
import { recordOf } from '../../serverValues'
import type { MirrelChartContent } from './chartData'

/** The label of a value on a chart's axis. Amounts of money are in minor units. */
export function formatValueLabel(
  intl: IntlObject,
  value: number,
  { yAxis, yAxisUnit }: MirrelChartContent,
): string {
  const { type, currencyCode } = recordOf(recordOf(yAxis)['format'])
  if (type === 'currency' && typeof currencyCode === 'string' && currencyCode) {
    // Only three letters go to the currency formatter. A longer code such as "usdc" is scaled by
    // its own digits, 12,000,000 / 10 ** 6 = 12, and shown without a symbol.
    return /^[a-z]{3}$/i.test(currencyCode)
      ? intl.formatCurrency(value, { currency: currencyCode, notation: 'compact', style: 'symbol-narrow' })
      : formatCompactNumber(intl, value / 10 ** getCurrencyDigits(currencyCode))
  }
  // An explicit type of "number" overrides the unit. The formatter takes a ratio, so 45 is passed
  // as 0.45.
  if (yAxisUnit === '%' && type !== 'number') return intl.formatPercent(value / 100)
  return formatCompactNumber(intl, value)
}

export const formatCompactNumber = (intl: IntlObject, value: number) =>
  intl.formatNumber(value, { notation: 'compact', maximumFractionDigits: 0 })
