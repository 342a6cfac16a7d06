/*
 * Looks up the country's configuration under the current flags and passes it to
 * `chooseSupportedCurrencies`, which also accepts the null found where Holdra is not offered.
 */
import {
  chooseSupportedCurrencies,
  type SupportedCurrencies,
  type SupportedCurrenciesOptions,
} from './chooseSupportedCurrencies'
import type { CryptoEligibility } from './CryptoEligibility'
import { useHoldraMerchantConfig } from './useHoldraMerchantConfig'

export function useFinancialAccountSupportedCurrencies(
  country: string,
  eligibility: CryptoEligibility,
  options?: SupportedCurrenciesOptions,
): SupportedCurrencies {
  return chooseSupportedCurrencies(country, useHoldraMerchantConfig(country), eligibility, options)
}
