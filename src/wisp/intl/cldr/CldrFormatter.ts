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
  /** What stands for the currency. */
  currency: string
  /** How many digits of the amounts are minor units. */
  minorDigits: number
}

/** Formats in one language, by the CLDR documents loaded into it alone: phones differ in what their own Intl can do. */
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

  /** The text at a path of the language's documents, if there is one. */
  text(...path: string[]): string | undefined {
    const found = lookUp(this.main, path)
    return typeof found === 'string' ? found : undefined
  }

  /** What stands below a path of the language's documents. */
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

  /** Makes a formatter once for each key. */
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

  /** How many fraction digits people write with a currency; not always as many as it has. */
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

/** Documents of a language share their first level (numbers, dates, …); what is below stands in one of them only. */
function merge(target: Tree, source: Tree) {
  for (const [key, value] of Object.entries(source)) {
    const present = target[key]
    const joined = isTree(present) && isTree(value) ? { ...present, ...value } : value
    Object.assign(target, { [key]: joined })
  }
}
