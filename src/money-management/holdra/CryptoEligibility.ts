/** A merchant's eligibility to hold stablecoins. */
export type CryptoEligibility = {
  cryptoEnabled: boolean
  borderedCryptoOnlyEnabled: boolean
  borderedCryptoEligible: boolean
  borderedCryptoEnabled: boolean
  /**
   * The ineligible default has this and the other loading flags at false, so it reads as a settled
   * answer and not as one still on its way.
   */
  isCorvaneFinancialAccountsEligibilityLoading: boolean
  isBorderedCryptoEligibilityLoading: boolean
  /**
   * Carries its own `isLoading`, apart from the two loading flags above, so wait for that one
   * before relying on these three answers.
   */
  onboardingCurrencyEligibility: {
    fiatEligible: boolean
    stablecoinOnlyEligible: boolean
    stablecoinAddonEligible: boolean
    isLoading: boolean
  }
  ousdEnabled: boolean
}

/** The default for callers that have no eligibility data. */
export const INELIGIBLE_FOR_CRYPTO: CryptoEligibility = {
  cryptoEnabled: false,
  borderedCryptoOnlyEnabled: false,
  borderedCryptoEligible: false,
  borderedCryptoEnabled: false,
  isCorvaneFinancialAccountsEligibilityLoading: false,
  isBorderedCryptoEligibilityLoading: false,
  onboardingCurrencyEligibility: {
    fiatEligible: false,
    stablecoinOnlyEligible: false,
    stablecoinAddonEligible: false,
    isLoading: false,
  },
  ousdEnabled: false,
}
