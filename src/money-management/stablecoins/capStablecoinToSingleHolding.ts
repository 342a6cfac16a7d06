/** A business may hold one of them, not both. */
const MUTUALLY_EXCLUSIVE_STABLECOINS = ['usdc', 'ousd']

/** The currency, unless a held one rules it out. */
export function capStablecoinToSingleHolding<Currency extends string | undefined>(
  currency: Currency,
  heldCurrencies: readonly string[],
): Currency | undefined {
  if (!currency) return currency
  const sibling = MUTUALLY_EXCLUSIVE_STABLECOINS.find((other) => other !== currency)
  return heldCurrencies.some((held) => held.toLowerCase() === sibling) ? undefined : currency
}
