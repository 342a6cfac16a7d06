export type CountryEntry = {
  code: string
  name: string
  description?: string
  searchTerms: readonly string[]
  /** Chosen earlier and no longer offered. */
  disabled: boolean
}

type Texts = {
  getName: (code: string) => string | undefined
  getDescription?: (code: string) => string | undefined
  getSearchTerms?: (code: string) => readonly string[] | undefined
}

/** The offered countries sorted by name, preceded by the selected country if it is not among them. */
export function createCountryEntries(
  countries: readonly string[],
  selectedCountry: string | undefined,
  locale: string,
  { getName, getDescription, getSearchTerms }: Texts,
): readonly CountryEntry[] {
  const createEntry = (code: string, disabled: boolean): CountryEntry => ({
    code,
    name: getName(code) || code,
    description: getDescription?.(code),
    searchTerms: getSearchTerms?.(code) ?? [],
    disabled,
  })
  const { compare } = new Intl.Collator(locale)
  const entries = countries
    .map((code) => createEntry(code, false))
    .sort((one, other) => compare(one.name, other.name))
  // A form that starts without a country may pass an empty string.
  if (!selectedCountry || countries.includes(selectedCountry)) return entries
  return [createEntry(selectedCountry, true), ...entries]
}

/** Ignores accents and case. */
export function filterCountryEntries(
  entries: readonly CountryEntry[],
  search: string,
): readonly CountryEntry[] {
  const wanted = normalize(search.trim())
  if (wanted === '') return entries
  return entries.filter(({ code, name, description = '', searchTerms }) =>
    [name, code, description, ...searchTerms].some((text) => normalize(text).includes(wanted)),
  )
}

/** Locale-independent: Turkish would lower-case the "I" in "India" to a dotless "ı". */
const normalize = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
