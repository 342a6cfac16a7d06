/** Upper case, unlike the codes of balances and accounts. USDT can be paid out but not held. */
export const STABLECOIN_CURRENCIES: readonly string[] = ['USDC', 'USDSUI', 'OUSD']
export const USDT_CURRENCY = 'USDT'
export const USDSUI_CURRENCY = 'usdsui'
export const OUSD_CURRENCY = 'ousd'

/** The currency that each stablecoin follows. */
export const STABLECOIN_TO_FIAT_CURRENCY: Readonly<Record<string, string>> = {
  OUSD: 'usd',
  USDC: 'usd',
  EURC: 'eur',
}

/** Case-insensitive. */
export const isStablecoinCurrency = (currency: string): boolean =>
  STABLECOIN_CURRENCIES.includes(currency.toUpperCase())

export type FundingLocation = 'US' | 'EU' | 'MX'

const all: readonly FundingLocation[] = ['US', 'EU', 'MX']
const unitedStates: readonly FundingLocation[] = ['US']

/** The regions whose bank accounts can fund a balance in this stablecoin. */
export const getSupportedFundingLocationsForCurrency = (currency: string): readonly FundingLocation[] =>
  currency.toLowerCase() === OUSD_CURRENCY ? unitedStates : all

/** A business may hold one of them, not both. */
export const MUTUALLY_EXCLUSIVE_STABLECOINS: readonly string[] = ['usdc', OUSD_CURRENCY]

/** Expects a lower-case code. */
export const isMutuallyExclusiveStablecoin = (currency: string): boolean =>
  MUTUALLY_EXCLUSIVE_STABLECOINS.includes(currency)

export const getConflictingMutuallyExclusiveStablecoin = (currency: string): string =>
  currency === 'usdc' ? OUSD_CURRENCY : 'usdc'

/** Returns the currency, or undefined if the business already holds the mutually exclusive stablecoin. */
export function capStablecoinToSingleHolding<Currency extends string | undefined>(
  currency: Currency,
  heldCurrencies: readonly string[],
): Currency | undefined {
  if (!currency) return currency
  const sibling = getConflictingMutuallyExclusiveStablecoin(currency)
  return heldCurrencies.some((held) => held.toLowerCase() === sibling) ? undefined : currency
}

/** `heldCurrencies` are in lower case. */
type HoldingAccount = { id: string; status: string; heldCurrencies: readonly string[] }

export const ownsMutuallyExclusiveStablecoin = ({
  status,
  heldCurrencies,
}: Omit<HoldingAccount, 'id'>): boolean =>
  status !== 'closed' && heldCurrencies.some(isMutuallyExclusiveStablecoin)

export const hasSiblingMutuallyExclusiveStablecoinOwner = (
  accounts: readonly HoldingAccount[],
  accountId: string,
): boolean => accounts.some((account) => account.id !== accountId && ownsMutuallyExclusiveStablecoin(account))

export const targetOwnsConflictingMutuallyExclusiveStablecoin = (
  { status, heldCurrencies }: Omit<HoldingAccount, 'id'>,
  currency: string,
): boolean =>
  status !== 'closed' && heldCurrencies.includes(getConflictingMutuallyExclusiveStablecoin(currency))

/** Drops "usdc" when the business could start with either stablecoin. */
export function preferOusdOverUsdcWhenBothCandidates(
  candidates: readonly string[],
  heldCurrencies: readonly string[],
): string[] {
  const isFreeToChoose =
    MUTUALLY_EXCLUSIVE_STABLECOINS.every((stablecoin) => candidates.includes(stablecoin)) &&
    !heldCurrencies.some((held) => isMutuallyExclusiveStablecoin(held.toLowerCase()))
  return candidates.filter((candidate) => !isFreeToChoose || candidate !== 'usdc')
}
