/*
 * Formats one value as a decimal or a percentage with a formatter kept per style, notation and
 * options. When none is kept yet, the callback merges the options, settles the digit bounds and
 * wraps the CLDR formatter so that values are rounded before they reach it. An error is reported
 * and gives an empty string.
 */
import type { NumberFormatter } from '../cldr/createNumberFormatter'
import { getCldrFormatter } from '../config/getCldrFormatter'
import { handleIntlError } from '../errors/handleIntlError'
import type { IntlAnalytics, IntlConfig, IntlReports, NumberOptions } from '../types'
import { mergeOptions } from './mergeOptions'
import { optionsKey } from './optionsKey'
import { fitFractionDigits, fixNegativeZero, fixRounding } from './rounding'

type Kind = { style: 'decimal' | 'percent'; notation?: 'standard' | 'compact'; maximumFractionDigits: number }

/** Shared by `formatNumber` and `formatPercent`. `kind` holds the style, the notation and the default digits. */
export function formatDecimal(
  config: IntlConfig,
  reports: IntlReports,
  analytics: IntlAnalytics,
  value: number,
  kind: Kind,
  options?: NumberOptions,
): string {
  try {
    const cldr = getCldrFormatter(config, options?.locale ?? config.locale, undefined, reports)
    // The key leaves out `kind.maximumFractionDigits`, so that default must follow from style and
    // notation, or two callers would share a formatter with the wrong digits.
    return cldr.keep(optionsKey(kind.style, kind.notation, options), () => {
      const { style, notation, maximumFractionDigits } = kind
      const merged = mergeOptions(config, { maximumFractionDigits }, reports, options, { style, notation })
      const compact = notation === 'compact'
      const digits = fitFractionDigits(options ?? {}, { minimumFractionDigits: 0, maximumFractionDigits })
      const format = cldr.numberFormatter({ ...merged, ...digits, compact })
      // Round beforehand only when fraction digits apply to the value itself: not in compact or significant-digit form.
      const isWrittenInFull = !compact && !merged.minimumSignificantDigits && !merged.maximumSignificantDigits
      // A percentage shows the ratio times 100, so its digits sit two places further right: 0.0512
      // with one digit is rounded to three places, 0.051, and shows as 5.1%.
      const places = digits.maximumFractionDigits + (style === 'percent' ? 2 : 0)
      return rounding(format, isWrittenInFull ? places : undefined, merged.roundingMode)
    })(value)
  } catch (error) {
    handleIntlError(reports, analytics, config.locale, error)
    return ''
  }
}

function rounding(
  format: NumberFormatter,
  places: number | undefined,
  mode: NumberOptions['roundingMode'],
): NumberFormatter {
  return (value) => format(fixRounding(fixNegativeZero(value), places, mode))
}
