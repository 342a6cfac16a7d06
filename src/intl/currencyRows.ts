import { currencyNames } from './currencyNames'

export type CurrencyRow = { code: string; fullName: string }

/** Cached by locale and code: creating an Intl formatter is slow, and the list needs the names on every keystroke. */
const platformNames = new Map<string, string>()

/** "USD – US dollars", in the given locale; just the code if the currency has no known name. */
export function currencyRow(locale: string, code: string): CurrencyRow {
  const upper = code.toUpperCase()
  const name = platformName(locale, upper) || englishCurrencyName(code)
  return { code, fullName: name ? `${upper} – ${name}` : upper }
}

/** The rows whose name contains `search`, sorted by name. An empty search returns the rows unchanged. */
export function filterCurrencyRows(rows: readonly CurrencyRow[], search: string): readonly CurrencyRow[] {
  if (search === '') return rows
  const wanted = search.toLowerCase()
  return rows
    .filter(({ fullName }) => fullName.toLowerCase().includes(wanted))
    .sort((one, other) => one.fullName.localeCompare(other.fullName))
}

/** Also covers currencies that Intl does not know. */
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

/** Intl gives a currency's name only as part of a formatted amount, so format 1 and strip the number. */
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
    // For an unknown currency, Intl returns the code as the name.
    return name.toUpperCase() === code ? '' : name.charAt(0).toUpperCase() + name.slice(1)
  } catch {
    return ''
  }
}
