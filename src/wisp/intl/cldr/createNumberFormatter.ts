/*
 * Turns a number into text by a CLDR pattern, as one string or as its separate parts. The value
 * first becomes a string of decimal digits, is shifted and rounded in that form, and then gets its
 * padding zeros, group separators and affixes. Affixes and digit layout are worked out once, when
 * the formatter is created, and a compact pattern is parsed when a number first needs it. Without
 * compact patterns a number goes straight to the standard writer; with them its size selects the
 * pattern, and the standard writer serves numbers that are not shortened.
 */
import type { NumberParts } from '../types'
import { type Decimal, decimalOf, roundDecimal } from './decimal'
import { type NumberPattern, parseNumberPattern } from './numberPattern'
import { type PluralRules, pluralOperands } from './pluralRules'

export type NumberSymbols = Readonly<
  Record<'decimal' | 'group' | 'percentSign' | 'plusSign' | 'minusSign', string>
>

/**
 * 'auto' and 'negative' give the same result here, because a number that rounds to zero loses its
 * minus sign in both.
 */
export type SignDisplay = 'auto' | 'always' | 'never' | 'exceptZero' | 'negative'

export type Digits = {
  minimumFractionDigits: number
  maximumFractionDigits: number
  /** When set, significant digits take precedence over fraction digits. */
  minimumSignificantDigits?: number
  /**
   * If only the minimum is set, up to 21 significant digits are kept.
   */
  maximumSignificantDigits?: number
}

export type NumberFormatterOptions = Digits & {
  symbols: NumberSymbols
  /** A CLDR pattern. */
  pattern: string
  /** CLDR's patterns for thousands, millions, …: "1000-count-one" and so on. */
  compactPatterns?: Readonly<Record<string, string>>
  pluralRules: PluralRules
  useGrouping: boolean
  /** Numbers with fewer digits before their last group stay ungrouped: "1234" but "12.345" in Spanish. */
  minimumGroupingDigits: number
  /** Replaces "¤" in the pattern. An empty string also removes the adjacent space. */
  currency?: string
  signDisplay?: SignDisplay
  /** Shifts the decimal point, to convert cents to dollars without a floating-point division that could lose a cent. */
  shift?: number
}

export type NumberFormatter = (value: number) => string

export type PartsFormatter = (value: number) => NumberParts

/**
 * `fraction` already starts with the decimal symbol, or is empty, so plain concatenation is
 * enough.
 */
export const joinParts = ({ prefix, whole, fraction, suffix }: NumberParts): string =>
  prefix + whole + fraction + suffix

export function createNumberFormatter(options: NumberFormatterOptions): NumberFormatter {
  const format = createPartsFormatter(options)
  return (value) => joinParts(format(value))
}

/** For finite numbers only. */
export function createPartsFormatter(options: NumberFormatterOptions): PartsFormatter {
  const { compactPatterns } = options
  const standard = createWriter(parseNumberPattern(options.pattern), options)
  // A percent pattern moves the point two places, so 0.125 becomes 12.5. An explicit `shift`
  // replaces these two places and is not added to them.
  const { shift = options.pattern.includes('%') ? 2 : 0 } = options
  const compact = compactPatterns && createCompactWriters(compactPatterns, standard, options)

  return (value) => {
    const decimal = decimalOf(value)
    // Zero has no digits and must keep its point at 0, or a shift of 2 would write it as "00".
    if (decimal.digits) decimal.point += shift
    return compact ? compact(decimal) : standard(roundToDigits(decimal, options))
  }
}

function roundToDigits(decimal: Decimal, options: Digits, minimumPlaces = -Infinity): Decimal {
  const { maximumSignificantDigits = options.minimumSignificantDigits && 21, maximumFractionDigits } = options
  // Significant digits are turned into decimal places: 12,345 has its point at 5, so three digits
  // give -2 places and 12,300, while two digits of 0.00123 give 4 places and 0.0012.
  const places = maximumSignificantDigits ? maximumSignificantDigits - decimal.point : maximumFractionDigits
  return roundDecimal(decimal, Math.max(places, minimumPlaces))
}

// ---- compact notation (thousands, millions, …)

type Writer = (decimal: Decimal) => NumberParts

function createCompactWriters(
  patterns: Readonly<Record<string, string>>,
  standard: Writer,
  options: NumberFormatterOptions,
): Writer {
  // The power of ten is the count of zeros in the key: "1000-count-one" gives 3.
  const powers = Object.keys(patterns).map((key) => key.indexOf('-') - 1)
  const highest = Math.max(...powers)
  const writers = new Map<string, Writer>()

  function scaleOf({ digits, point }: Decimal) {
    // The leading digit's power selects the pattern: 12,345 has its point at 5, so its power is 4.
    // Larger numbers than the patterns cover use the highest one.
    const power = Math.min(point - 1, highest)
    const pattern = digits && power > 0 && patterns[`1${'0'.repeat(power)}-count-other`]
    // "0" alone: the language does not shorten numbers of this size.
    if (!pattern || pattern === '0') return { power, shift: 0 }
    // The zeros in the pattern say how many integer digits remain: power 4 with "00K" shifts by 4
    // + 1 - 2 = 3, so 12,345 becomes 12.345 before rounding.
    return { power, shift: power + 1 - pattern.replace(/[^0]/g, '').length }
  }

  function scaled(decimal: Decimal, shift: number) {
    // Written in full, 12,345 rounded to three digits would look exact: "12.300" in German.
    const minimumPlaces = shift === 0 ? 0 : undefined
    return roundToDigits({ ...decimal, point: decimal.point - shift }, options, minimumPlaces)
  }

  return (decimal) => {
    let { power, shift } = scaleOf(decimal)
    let rounded = scaled(decimal, shift)
    // 999,999 rounds up to the next magnitude: "1M", not "1000K".
    const next = scaleOf({ ...rounded, point: rounded.point + shift })
    if (next.power !== power) {
      ;({ power, shift } = next)
      // Starts again from the unrounded decimal, so that the number is not rounded twice.
      rounded = scaled(decimal, shift)
    }
    // Zero, small numbers and sizes the language does not shorten use the standard pattern.
    if (shift === 0) return standard(rounded)
    // The plural form must agree with the digits shown, so it is chosen after rounding: 1.04
    // rounded to 1 counts as 1.
    const count = options.pluralRules(pluralOperands(rounded, shift))
    const zeros = `1${'0'.repeat(power)}`
    const key = `${zeros}-count-${count}` in patterns ? `${zeros}-count-${count}` : `${zeros}-count-other`
    let writer = writers.get(key)
    if (!writer) {
      // The compact pattern supplies just the affixes; integer digits and grouping still come from
      // the standard pattern.
      const pattern = { ...parseNumberPattern(options.pattern), ...affixesOf(patterns[key]!) }
      writers.set(key, (writer = createWriter(pattern, options)))
    }
    return { ...writer(rounded), isShortened: true }
  }
}

/**
 * The undefined `negative` overwrites the standard pattern's negative affixes, which would
 * otherwise replace the compact ones, such as "K", for numbers below zero.
 */
function affixesOf(pattern: string) {
  const { prefix, suffix } = parseNumberPattern(pattern)
  return { prefix, suffix, negative: undefined }
}

// ---- one pattern

function createWriter(pattern: NumberPattern, options: NumberFormatterOptions): Writer {
  const { symbols, signDisplay = 'auto' } = options
  const plain = affixTexts(pattern, options)
  // Without negative affixes of its own, a pattern gets the minus sign before its whole prefix:
  // "-$5".
  const minus = pattern.negative
    ? affixTexts(pattern.negative, options)
    : { prefix: symbols.minusSign + plain.prefix, suffix: plain.suffix }
  const plus = { prefix: symbols.plusSign + plain.prefix, suffix: plain.suffix }

  function affixesFor({ negative, digits }: Decimal) {
    if (signDisplay === 'never') return plain
    // Must come before the test of `negative`, which survives rounding: -0.001 rounded to two
    // places is written without a minus sign.
    if (!digits) return signDisplay === 'always' ? plus : plain
    if (negative) return minus
    return signDisplay === 'always' || signDisplay === 'exceptZero' ? plus : plain
  }

  return (decimal) => {
    const { prefix, suffix } = affixesFor(decimal)
    const { whole, fraction } = writeDigits(decimal, pattern, options)
    return { prefix, whole, fraction, suffix, isShortened: false }
  }
}

function writeDigits(
  { digits, point }: Decimal,
  { minimumIntegerDigits, groupSize }: NumberPattern,
  options: NumberFormatterOptions,
) {
  const { symbols, useGrouping, minimumGroupingDigits, minimumSignificantDigits } = options
  const written = point > 0 ? digits.slice(0, point).padEnd(point, '0') : ''
  const whole = written.padStart(minimumIntegerDigits, '0')
  // A negative point stands for zeros after the decimal symbol: digits "5" with point -2 give
  // "005", as in 0.005.
  const fraction = point < 0 ? '0'.repeat(-point) + digits : digits.slice(point)
  // With three significant digits at least, 1.5 needs 3 - 1 = 2 fraction digits, "1.50". Zero
  // counts as one integer digit, and a negative result adds no padding.
  const minimumFraction =
    minimumSignificantDigits || options.maximumSignificantDigits
      ? (minimumSignificantDigits ?? 1) - (digits ? point : 1)
      : options.minimumFractionDigits
  const padded = fraction.padEnd(minimumFraction, '0')
  const isGrouped = useGrouping && groupSize > 0 && whole.length >= groupSize + minimumGroupingDigits
  const grouped = isGrouped ? group(whole, groupSize, symbols.group) : whole
  return { whole: grouped, fraction: padded && symbols.decimal + padded }
}

function group(whole: string, size: number, separator: string) {
  let end = whole.length
  let grouped = ''
  // Cuts groups from the right and stops at a full leading group, so "123456" becomes "123,456"
  // with no separator in front.
  for (; end > size; end -= size) grouped = separator + whole.slice(end - size, end) + grouped
  return whole.slice(0, end) + grouped
}

// ---- prefixes and suffixes

/** Signs that may touch a digit. Any other currency text is separated by a space: "CHF 10" but "$10". */
const CURRENCY_SIGN = /[$¢-¥֏؋৲৳฿៛₠-₿﷼＄￠￡￥￦\s]/

/**
 * Symbols are replaced before the currency is inserted, so a "-" or "%" inside the currency text
 * stays as it is.
 */
function affixTexts({ prefix, suffix }: { prefix: string; suffix: string }, options: NumberFormatterOptions) {
  return {
    prefix: withCurrency(withSymbols(prefix, options.symbols), options.currency, 'before'),
    suffix: withCurrency(withSymbols(suffix, options.symbols), options.currency, 'after'),
  }
}

function withSymbols(affix: string, { minusSign, plusSign, percentSign }: NumberSymbols) {
  const texts: Record<string, string> = { '-': minusSign, '+': plusSign, '%': percentSign }
  return affix.replace(/[-+%]/g, (sign) => texts[sign]!)
}

function withCurrency(affix: string, currency: string | undefined, side: 'before' | 'after') {
  if (currency === undefined || !affix.includes('¤')) return affix
  if (currency === '') return affix.replace(/\s*¤\s*/, '')
  // A space is considered just where the currency is next to the digits, and the character nearest
  // to them decides: the "F" of "CHF" needs one. It is non-breaking, so a line cannot end between
  // the two.
  const touchesDigits = side === 'before' ? affix.endsWith('¤') : affix.startsWith('¤')
  const nearest = side === 'before' ? currency.at(-1)! : currency.at(0)!
  const blank = touchesDigits && !CURRENCY_SIGN.test(nearest) ? '\u00a0' : ''
  // A replacement function inserts the currency literally, whereas "$" can have a special meaning
  // in a replacement string.
  return affix.replace('¤', () => (side === 'before' ? currency + blank : blank + currency))
}
