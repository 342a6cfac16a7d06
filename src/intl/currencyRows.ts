import { currencyNames } from './currencyNames'

export type CurrencyRow = { code: string; fullName: string }

/** Names by locale and code: the platform takes its time to make a formatter, and the list asks on every letter. */
const platformNames = new Map<string, string>()

/** "USD – US dollars", in the given language; the code alone for a currency that nobody can name. */
export function currencyRow(locale: string, code: string): CurrencyRow {
  const upper = code.toUpperCase()
  const name = platformName(locale, upper) || englishCurrencyName(code)
  return { code, fullName: name ? `${upper} – ${name}` : upper }
}

/** While something is typed: the rows that hold it, in order. */
export function filterCurrencyRows(rows: readonly CurrencyRow[], search: string): readonly CurrencyRow[] {
  if (search === '') return rows
  const wanted = search.toLowerCase()
  return rows
    .filter(({ fullName }) => fullName.toLowerCase().includes(wanted))
    .sort((one, other) => one.fullName.localeCompare(other.fullName))
}

/** Also for currencies that no platform knows. */
export function englishCurrencyName(code: string): string | undefined {
  return Object.hasOwn(currencyNames, code)
    ? currencyNames[code as keyof typeof currencyNames].name
    : undefined
}

function platformName(locale: string, code: string): string {
  const key = `${locale} ${code}`
  let name = platformNames.get(key)
  if (name === undefined) platformNames.set(key, (name = askPlatform(locale, code)))
  return name
}

/** Platforms name a currency only beside an amount, which is taken off again. */
function askPlatform(locale: string, code: string): string {
  try {
    const format = new Intl.NumberFormat(locale, {
      style: 'currency',
      currency: code,
      currencyDisplay: 'name',
    })
    const name = format
      .format(1)
      .replace(/[\d.,\s\u00a0\u202f\u2009]+/g, ' ')
      .trim()
    // A code that the platform does not know comes back as its own name.
    return name.toUpperCase() === code ? '' : name.charAt(0).toUpperCase() + name.slice(1)
  } catch {
    return ''
  }
}
