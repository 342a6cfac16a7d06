import { capStablecoinToSingleHolding } from '../stablecoins/stablecoins'

type Options = {
  ousdFlagEnabled: boolean
  stablecoinEligible: boolean
  /** The currencies held across all the merchant's accounts, in upper or lower case. */
  heldCurrencies: readonly string[]
}

/** The stablecoin for a new account; undefined when the merchant already holds the other one. */
export function selectStablecoinForDirectFa({
  ousdFlagEnabled,
  stablecoinEligible,
  heldCurrencies,
}: Options): 'usdc' | 'ousd' | undefined {
  const holdsUsdc = heldCurrencies.some((currency) => currency.toLowerCase() === 'usdc')
  const candidate = stablecoinEligible && ousdFlagEnabled && !holdsUsdc ? 'ousd' : 'usdc'
  return capStablecoinToSingleHolding(candidate, heldCurrencies)
}
