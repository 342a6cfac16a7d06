import type { CldrDocument } from '../types'
import { createDateFormatter, type DateFormatter } from './createDateFormatter'
import {
  createNumberFormatter,
  createPartsFormatter,
  type Digits,
  type NumberFormatter,
  type NumberSymbols,
  type PartsFormatter,
  type SignDisplay,
} from './createNumberFormatter'
import { parsePluralRules, type PluralRules } from './pluralRules'

type Tree = { readonly [key: string]: unknown }

export type NumberStyle = Digits & {
  style: 'decimal' | 'percent'
  compact?: boolean
  useGrouping?: boolean
  signDisplay?: SignDisplay
}

export type CurrencyFormatterOptions = Digits & {
  style: 'standard' | 'accounting'
  compact?: boolean
  useGrouping?: boolean
  /** The currency symbol or code to display. */
  currency: string
  /** The number of minor-unit digits in an amount: 2 for cents. */
  minorDigits: number
}

/** Formats for one locale using only the CLDR data loaded into it, because Intl support varies between devices. */
export class CldrFormatter {
  private readonly main: Tree = {}
  private readonly supplemental: Tree = {}
  private readonly kept = new Map<string, unknown>()

  constructor(readonly locale: string) {}

  load(document: CldrDocument): void {
    if (isTree(document.supplemental)) merge(this.supplemental, document.supplemental)
    if (isTree(document.main)) {
      for (const sections of Object.values(document.main)) merge(this.main, sections as Tree)
    }
  }

  /** The string at a path in the locale's data, if there is one. */
  text(...path: string[]): string | undefined {
    const found = lookUp(this.main, path)
    return typeof found === 'string' ? found : undefined
  }

  /** The subtree at a path in the locale's data. Throws if it is missing. */
  tree(...path: string[]): Tree {
    const found = lookUp(this.main, path)
    if (!isTree(found)) throw new Error(`The data of "${this.locale}" lacks ${path.join('/')}`)
    return found
  }

  texts(...path: string[]): Readonly<Record<string, string>> {
    return this.tree(...path) as Record<string, string>
  }

  supplement(...path: string[]): unknown {
    return lookUp(this.supplemental, path)
  }

  /** Creates a formatter once per key and caches it. */
  keep<Formatter>(key: string, create: () => Formatter): Formatter {
    let formatter = this.kept.get(key) as Formatter | undefined
    if (formatter === undefined) this.kept.set(key, (formatter = create()))
    return formatter
  }

  numberFormatter(options: NumberStyle): NumberFormatter {
    const { style, compact, useGrouping, signDisplay } = options
    const { minimumFractionDigits, maximumFractionDigits } = options
    const { minimumSignificantDigits, maximumSignificantDigits } = options
    const key = `number ${style} ${compact} ${useGrouping} ${signDisplay} ${minimumFractionDigits} ${maximumFractionDigits} ${minimumSignificantDigits} ${maximumSignificantDigits}`
    return this.keep(key, () =>
      createNumberFormatter({
        ...options,
        ...this.numberBasics(compact, useGrouping),
        pattern: this.texts('numbers', `${style}Formats-numberSystem-latn`).standard!,
        compactPatterns: compact
          ? this.texts('numbers', 'decimalFormats-numberSystem-latn', 'short', 'decimalFormat')
          : undefined,
      }),
    )
  }

  currencyFormatter(options: CurrencyFormatterOptions): PartsFormatter {
    const section = 'currencyFormats-numberSystem-latn'
    return createPartsFormatter({
      ...options,
      ...this.numberBasics(options.compact, options.useGrouping),
      shift: -options.minorDigits,
      pattern: this.texts('numbers', section)[options.style]!,
      compactPatterns: options.compact ? this.texts('numbers', section, 'short', 'standard') : undefined,
    })
  }

  /** How many fraction digits a currency is usually displayed with, which may differ from its minor-unit digits. */
  currencyFractionDigits(code: string): number {
    const fractions = this.supplement('currencyData', 'fractions') as Record<string, { _digits: string }>
    return Number((fractions[code] ?? fractions.DEFAULT)?._digits ?? 2)
  }

  dateFormatter(pattern: string, timeZone: string): DateFormatter {
    return this.keep(`${timeZone} ${pattern}`, () => createDateFormatter(pattern, timeZone, this))
  }

  plural(type: 'cardinal' | 'ordinal'): PluralRules {
    return this.keep(type, () => {
      const rules = this.supplement(`plurals-type-${type}`, this.locale.split('-')[0]!)
      return parsePluralRules(rules as Record<string, string>)
    })
  }

  private numberBasics(compact = false, useGrouping = true) {
    const minimumGroupingDigits = Number(this.text('numbers', 'minimumGroupingDigits') ?? 1)
    return {
      symbols: this.texts('numbers', 'symbols-numberSystem-latn') as NumberSymbols,
      pluralRules: this.plural('cardinal'),
      useGrouping,
      minimumGroupingDigits: compact ? 2 : minimumGroupingDigits,
    }
  }
}

function isTree(value: unknown): value is Tree {
  return typeof value === 'object' && value !== null
}

function lookUp(tree: Tree, path: readonly string[]) {
  return path.reduce<unknown>(
    (found, key) => (isTree(found) && Object.hasOwn(found, key) ? found[key] : undefined),
    tree,
  )
}

/** Merges one level deep: a locale's documents share top-level keys (numbers, dates, …) but nothing below them. */
function merge(target: Tree, source: Tree) {
  for (const [key, value] of Object.entries(source)) {
    const present = target[key]
    const joined = isTree(present) && isTree(value) ? { ...present, ...value } : value
    Object.assign(target, { [key]: joined })
  }
}
