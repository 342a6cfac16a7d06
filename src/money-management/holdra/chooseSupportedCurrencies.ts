/*
 * Decides which currencies a merchant's accounts may hold, and whether the answer must wait for
 * eligibility to load. The checks run in a fixed order and the first match wins: US onboarding,
 * crypto only, still loading, no storage. What is left takes the configured storage currencies and
 * adjusts them for stablecoins.
 */
import type { CryptoEligibility } from './CryptoEligibility'
import {
  FINANCIAL_ACCOUNT_DIGITAL_DOLLAR_CURRENCIES,
  FINANCIAL_ACCOUNT_US_CURRENCIES,
} from './financialAccountCurrencies'
import type { HoldraCurrency } from './HOLDRA_CURRENCY_CONFIGS'
import type { HoldraMerchantConfig } from './HoldraMerchantConfig'
import { getStorageCurrencies } from './storageCurrencies'

export type SupportedCurrenciesOptions = {
  forOnboarding?: boolean
  /** Also includes currencies that the merchant is eligible for but has not enabled. */
  includeEligible?: boolean
}

export type SupportedCurrencies = { supportedCurrencies: readonly HoldraCurrency[]; isLoading: boolean }

const digitalDollarsWithOusd: readonly HoldraCurrency[] = [
  ...FINANCIAL_ACCOUNT_DIGITAL_DOLLAR_CURRENCIES,
  'ousd',
]
const none: readonly HoldraCurrency[] = []
const stillLoading: SupportedCurrencies = { supportedCurrencies: none, isLoading: true }
const known = (supportedCurrencies: readonly HoldraCurrency[]): SupportedCurrencies => ({
  supportedCurrencies,
  isLoading: false,
})

/** The currencies that a merchant's accounts may hold. */
export function chooseSupportedCurrencies(
  country: string,
  config: HoldraMerchantConfig | null,
  eligibility: CryptoEligibility,
  { forOnboarding = false, includeEligible = false }: SupportedCurrenciesOptions = {},
): SupportedCurrencies {
  const digitalDollars = eligibility.ousdEnabled
    ? digitalDollarsWithOusd
    : FINANCIAL_ACCOUNT_DIGITAL_DOLLAR_CURRENCIES
  const isLoading =
    eligibility.isCorvaneFinancialAccountsEligibilityLoading || eligibility.isBorderedCryptoEligibilityLoading

  // Onboarding outside the US falls through to the ordinary rules below.
  if (forOnboarding && country === 'US') return forNewMerchant(eligibility, digitalDollars)
  // Comes before the loading check because this answer does not depend on it.
  if (eligibility.borderedCryptoOnlyEnabled) return known(digitalDollars)
  // Elsewhere, or without `borderedCryptoEnabled`, the answer is given at once even while
  // eligibility loads.
  if (eligibility.borderedCryptoEnabled && country === 'US' && isLoading) return stillLoading
  // A null configuration also ends here, so such a merchant can still hold digital dollars when
  // crypto is enabled.
  if (!config?.financialAccount.storage.supported) {
    return known(eligibility.cryptoEnabled ? digitalDollars : none)
  }
  const mayHoldCrypto = eligibility.cryptoEnabled || (includeEligible && eligibility.borderedCryptoEligible)
  return known(withStablecoins(getStorageCurrencies(config), mayHoldCrypto, eligibility.ousdEnabled))
}

function forNewMerchant(
  { onboardingCurrencyEligibility: eligibility }: CryptoEligibility,
  digitalDollars: readonly HoldraCurrency[],
): SupportedCurrencies {
  if (eligibility.isLoading) return stillLoading
  if (eligibility.stablecoinOnlyEligible) return known(digitalDollars)
  // Tested before the add-on, so an add-on without fiat eligibility yields nothing.
  if (!eligibility.fiatEligible) return known(none)
  const addon = eligibility.stablecoinAddonEligible ? digitalDollars : none
  return known([...FINANCIAL_ACCOUNT_US_CURRENCIES, ...addon])
}

function withStablecoins(currencies: HoldraCurrency[], mayHoldCrypto: boolean, ousdEnabled: boolean) {
  const hasOusd = mayHoldCrypto && ousdEnabled
  // Drops stablecoins that are configured but not permitted; other currencies pass untouched.
  const allowed = currencies.filter(
    (currency) => (currency !== 'usdc' || mayHoldCrypto) && (currency !== 'ousd' || hasOusd),
  )
  // Only 'ousd' is ever appended, and not twice: usd, gbp, eur, usdc with both conditions true
  // becomes usd, gbp, eur, usdc, ousd. A configuration without 'usdc' does not gain it here.
  return hasOusd && !allowed.includes('ousd') ? [...allowed, 'ousd' as const] : allowed
}
