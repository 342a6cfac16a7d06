import { capStablecoinToSingleHolding } from '../stablecoins/stablecoins'

type Options = {
  ousdFlagEnabled: boolean
  stablecoinEligible: boolean
  /** Of all the merchant's accounts, in either case. */
  heldCurrencies: readonly string[]
}

/** The stablecoin of a new account; nothing when what is held rules it out. */
export function selectStablecoinForDirectFa({
  ousdFlagEnabled,
  stablecoinEligible,
  heldCurrencies,
}: Options): 'usdc' | 'ousd' | undefined {
  const holdsUsdc = heldCurrencies.some((currency) => currency.toLowerCase() === 'usdc')
  const candidate = stablecoinEligible && ousdFlagEnabled && !holdsUsdc ? 'ousd' : 'usdc'
  return capStablecoinToSingleHolding(candidate, heldCurrencies)
}
