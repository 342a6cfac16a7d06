import { useFlag } from '../../core/flags'
import { capStablecoinToSingleHolding, isMutuallyExclusiveStablecoin } from '../../stablecoins/stablecoins'

const toLowerCaseSet = (currencies: readonly string[]) => new Set(currencies.map((one) => one.toLowerCase()))

/** In lower case, in the order of `supported`. */
export function getAddableCurrencies(supported: readonly string[], held: readonly string[]): string[] {
  const heldSet = toLowerCaseSet(held)
  return [...toLowerCaseSet(supported)].filter(
    (currency) =>
      !heldSet.has(currency) &&
      (!isMutuallyExclusiveStablecoin(currency) || capStablecoinToSingleHolding(currency, held) === currency),
  )
}

/** Lists every supported and held currency once. Two spellings of one would send a held currency as unwanted. */
export function buildRequestedCurrencies(
  supported: readonly string[],
  held: readonly string[],
  added: string,
) {
  const wanted = toLowerCaseSet([...held, added])
  return [...toLowerCaseSet([...supported, ...held])].map((currency) => ({
    currency,
    requested: wanted.has(currency),
  }))
}

/** A demand deposit account is locked to its currency. */
export const isDdaCurrencyLocked = (
  fundsHoldingStructure: string | null | undefined,
  bypass: boolean,
): boolean => fundsHoldingStructure === 'demand_deposit_account' && !bypass

export const useBypassDdaLock = () => useFlag('bypass_dda_single_currency_restriction')

type Account = { type: string; storage: { fundsHoldingStructure: string | null } | null }

/** Does not look at the account's status. */
export const acceptsCurrencies = (account: Account, bypass: boolean): boolean =>
  account.type === 'storage' && !isDdaCurrencyLocked(account.storage?.fundsHoldingStructure, bypass)
