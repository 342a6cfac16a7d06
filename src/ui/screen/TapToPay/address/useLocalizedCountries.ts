/*
 * Builds the list of countries to choose from, and sorts it again only when intl changes. A code
 * without a display name appears as the code itself.
 */
import { useMemo } from 'react'
import { countryDataByCode } from '@/money-management/countries'
import { useIntl } from '@wisp/intl'

export type LocalizedCountry = { code: string; name: string }

/** Every country, sorted by its name in the user's language. */
export function useLocalizedCountries(): LocalizedCountry[] {
  const intl = useIntl()
  return useMemo(() => {
    // Compares by the rules of the user's language; a plain string sort would put accented names
    // after Z.
    const { compare } = new Intl.Collator(intl.locale)
    return Object.keys(countryDataByCode)
      .map((code) => ({ code, name: intl.formatDisplayName(code, { type: 'region' }) || code }))
      .sort((one, other) => compare(one.name, other.name))
  }, [intl])
}
