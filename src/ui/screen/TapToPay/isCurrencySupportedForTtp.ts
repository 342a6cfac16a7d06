import { countryDataByCode } from '@/money-management/countries'
import { lookUp } from '@/utils/lookUp'

/** A reader charges only its own country's currency. An unknown country imposes none. */
export function isCurrencySupportedForTtp(country?: string | null, currency?: string | null) {
  const expectedCurrency = (currency && lookUp(countryDataByCode, country?.toUpperCase())?.currency) || null
  return {
    supported: !expectedCurrency || expectedCurrency === currency?.toLowerCase(),
    expectedCurrency,
  }
}
