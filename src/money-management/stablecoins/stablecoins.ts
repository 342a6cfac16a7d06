const STABLECOIN_CURRENCIES = ['USDC', 'USDSUI', 'OUSD']

/** Case-insensitive. */
export const isStablecoinCurrency = (currency: string): boolean =>
  STABLECOIN_CURRENCIES.includes(currency.toUpperCase())

export type FundingLocation = 'US' | 'EU' | 'MX'

const all: readonly FundingLocation[] = ['US', 'EU', 'MX']
const unitedStates: readonly FundingLocation[] = ['US']

/** The regions whose bank accounts can fund a balance in this stablecoin. */
export const getSupportedFundingLocationsForCurrency = (currency: string): readonly FundingLocation[] =>
  currency.toUpperCase() === 'OUSD' ? unitedStates : all

/** A business may hold one of them, not both. */
const MUTUALLY_EXCLUSIVE_STABLECOINS = ['usdc', 'ousd']

/** Expects a lower-case code. */
export const isMutuallyExclusiveStablecoin = (currency: string): boolean =>
  MUTUALLY_EXCLUSIVE_STABLECOINS.includes(currency)

/** Returns the currency, or undefined if the business already holds the mutually exclusive stablecoin. */
export function capStablecoinToSingleHolding<Currency extends string | undefined>(
  currency: Currency,
  heldCurrencies: readonly string[],
): Currency | undefined {
  if (!currency) return currency
  const sibling = MUTUALLY_EXCLUSIVE_STABLECOINS.find((other) => other !== currency)
  return heldCurrencies.some((held) => held.toLowerCase() === sibling) ? undefined : currency
}
