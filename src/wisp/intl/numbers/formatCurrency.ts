/*
 * Turns an amount of money into display text or into its parts. An amount without a finite value
 * or a currency becomes a dash and is reported. Otherwise its size decides the notation, and a
 * formatter kept under a key of notation and options does the work, so the merging and digit rules
 * below run only when that formatter is built. Fraction digits come from the caller first, then
 * from rules per currency and locale, then from the CLDR data. If building or formatting throws,
 * the error is reported and a plain text of code and number is returned.
 */
import type { CldrFormatter } from '../cldr/CldrFormatter'
import { joinParts, type PartsFormatter } from '../cldr/createNumberFormatter'
import { DEFAULT_LOCALE } from '../config/constants'
import { getCldrFormatter } from '../config/getCldrFormatter'
import { handleCldrFormatterError } from '../errors/handleCldrFormatterError'
import type { CurrencyOptions, CurrencyStyle, IntlConfig, IntlReports, NumberParts } from '../types'
import { isFiniteNumber, reportUnknownValue } from '../unknownValues'
import { getCurrencyDigits, getCurrencyISOCode } from './currencies'
import { mergeOptions } from './mergeOptions'
import { optionsKey } from './optionsKey'
import { resolveFinalNotation } from './resolveFinalNotation'
import { fitFractionDigits } from './rounding'

/**
 * Both sets hold upper-case codes, so they match only after the currency has been upper-cased in
 * the overrides.
 */
const BITCOIN = new Set(['BTC', 'XBT'])
const STABLECOINS = new Set(['USDC', 'EURC', 'OPEN_USD', 'OUSD', 'USDSUI'])

type MergedOptions = CurrencyOptions & { locale: string; style: CurrencyStyle }

/** Formats money for display. `amount` is in minor units, unless `arbitraryPrecision` is set. */
export function formatCurrency(
  config: IntlConfig,
  reports: IntlReports,
  amount: number | null | undefined,
  options: CurrencyOptions,
): string {
  return joinParts(formatCurrencyToParts(config, reports, amount, options))
}

export function formatCurrencyToParts(
  config: IntlConfig,
  reports: IntlReports,
  amount: number | null | undefined,
  options: CurrencyOptions,
): NumberParts {
  // Without its currency, an amount in minor units has no known size either.
  if (!isFiniteNumber(amount) || typeof options.currency !== 'string' || !options.currency) {
    return onePart(reportUnknownValue(reports, 'formatCurrency'))
  }
  // Resolved before the lookup because it depends on the amount and is part of the key. With a
  // threshold of 100000, an amount of 100000 keeps its notation and 100001 becomes compact.
  const notation = resolveFinalNotation(
    options.forceCompactAboveValue,
    amount,
    options.notation ?? 'standard',
  )
  const cldr = getCldrFormatter(config, options.locale ?? config.locale, undefined, reports)
  try {
    // The callback must not use `amount`: the formatter it returns is applied later to other
    // amounts with the same key.
    return cldr.keep(optionsKey('currency', notation, options), () => {
      const defaults = { locale: config.locale, useGrouping: true, style: 'symbol' as const }
      // These win over the caller's options, so the resolved notation replaces the requested one.
      const overrides = { currency: options.currency.toUpperCase(), notation }
      return createFormatter(cldr, mergeOptions(config, defaults, reports, options, overrides))
    })(amount)
  } catch (error) {
    handleCldrFormatterError(error, reports)
    return onePart(`${options.currency.toUpperCase()} ${amount / 10 ** getCurrencyDigits(options.currency)}`)
  }
}

const onePart = (whole: string): NumberParts => ({
  prefix: '',
  whole,
  fraction: '',
  suffix: '',
  isShortened: false,
})

function createFormatter(cldr: CldrFormatter, options: MergedOptions): PartsFormatter {
  const compact = options.notation === 'compact'
  // Setting either bound switches off the compact default of 1 to 3 significant digits; the other
  // bound then stays undefined.
  const asksSignificant =
    options.minimumSignificantDigits !== undefined || options.maximumSignificantDigits !== undefined
  const format = cldr.currencyFormatter({
    style: options.style.startsWith('accounting') ? 'accounting' : 'standard',
    currency: currencyText(cldr, options),
    minorDigits: options.arbitraryPrecision ? 0 : getCurrencyDigits(options.currency),
    compact,
    useGrouping: options.useGrouping,
    ...fractionDigits(cldr, options),
    minimumSignificantDigits: compact && !asksSignificant ? 1 : options.minimumSignificantDigits,
    maximumSignificantDigits: compact && !asksSignificant ? 3 : options.maximumSignificantDigits,
  })
  // Minor units are whole, so 1050.4 is formatted as 1050. An amount in major units skips this, or
  // a rate of 1.2345 would lose its fraction.
  return options.arbitraryPrecision ? format : (amount) => format(Math.round(amount))
}

function fractionDigits(cldr: CldrFormatter, options: MergedOptions) {
  const usual = cldr.currencyFractionDigits(getCurrencyISOCode(options.currency))
  return fitFractionDigits(
    { minimumFractionDigits: options.minimumFractionDigits, maximumFractionDigits: askedMaximum(options) },
    {
      minimumFractionDigits: leastDigits(options) ?? usual,
      maximumFractionDigits: mostDigits(options) ?? usual,
    },
  )
}

/**
 * `fitFractionDigits` treats this 20 as a bound set by the caller, so it holds even against a
 * larger minimum.
 */
function askedMaximum({ arbitraryPrecision, maximumFractionDigits }: MergedOptions) {
  return arbitraryPrecision ? 20 : maximumFractionDigits
}

/**
 * The order matters. A requested maximum of 0 comes first because `arbitraryPrecision` replaces
 * that maximum with 20, and the minimum would otherwise still pad with zeros. Undefined leaves the
 * choice to the CLDR digits.
 */
function leastDigits({ currency, locale, maximumFractionDigits }: MergedOptions) {
  if (maximumFractionDigits === 0) return 0
  if (BITCOIN.has(currency)) return locale === DEFAULT_LOCALE ? getCurrencyDigits(currency) : 2
  if (STABLECOINS.has(currency)) return 2
  return locale === DEFAULT_LOCALE ? getCurrencyDigits(currency) : undefined
}

function mostDigits({ currency }: MergedOptions) {
  if (BITCOIN.has(currency)) return getCurrencyDigits(currency)
  return STABLECOINS.has(currency) ? 2 : undefined
}

function currencyText(cldr: CldrFormatter, { currency, style }: MergedOptions): string {
  if (style === 'no-currency') return ''
  if (style === 'code') return currency
  const symbol = (name: string) => cldr.text('numbers', 'currencies', getCurrencyISOCode(currency), name)
  // The suffix covers both `symbol-narrow` and `accounting-symbol-narrow`. Without a narrow symbol
  // the ordinary one is used, and without that the code.
  const narrow = style.endsWith('narrow') ? symbol('symbol-alt-narrow') : undefined
  return narrow ?? symbol('symbol') ?? currency
}
