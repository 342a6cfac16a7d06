import type { OutboundDestination } from '../../recipients/OutboundDestination'

/** The kinds of payout method that money can go to. The last is a recipient's wallet on the business network. */
export type PayoutRail = 'bank_account' | 'card' | 'network_business_profile_wallet'
type Rails = readonly PayoutRail[]

export const SEND_MONEY_RAILS: Rails = ['bank_account', 'card']

/** Balances hold one entry per currency, in minor units. */
type WithBalance = {
  balance?: { available?: ReadonlyArray<{ currency: string; value: number }> | null } | null
}
type PayoutMethod = Pick<OutboundDestination, 'bankAccount' | 'card' | 'networkBusinessProfileWallet'>

export const currencyMatches = (a: string, b: string): boolean => a.toLowerCase() === b.toLowerCase()

const findBalance = (account: WithBalance | null | undefined, currency: string) =>
  account?.balance?.available?.find((entry) => currencyMatches(entry.currency, currency))

/** Undefined if the account does not hold the currency, which is not the same as holding 0. */
export const findAvailableBalance = (
  account: WithBalance | null | undefined,
  currency: string | undefined,
): number | undefined => (currency === undefined ? undefined : findBalance(account, currency)?.value)

function listPayableCurrencies({ bankAccount, card }: PayoutMethod, rails: Rails): string[] {
  const ofBank = rails.includes('bank_account') && bankAccount?.supportedCurrencies
  const ofCard = rails.includes('card') && card?.supportedCurrencies
  return [...(ofBank || []), ...(ofCard || [])]
}

export const payoutMethodSupportsCurrency = (method: PayoutMethod, currency: string, rails: Rails): boolean =>
  // Such a wallet takes any currency.
  (rails.includes('network_business_profile_wallet') && Boolean(method.networkBusinessProfileWallet)) ||
  listPayableCurrencies(method, rails).some((payable) => currencyMatches(payable, currency))

export const payoutMethodSupportsRails = (method: PayoutMethod, rails: Rails): boolean =>
  (rails.includes('bank_account') && Boolean(method.bankAccount)) ||
  (rails.includes('card') && Boolean(method.card)) ||
  (rails.includes('network_business_profile_wallet') && Boolean(method.networkBusinessProfileWallet))

type Route = {
  financialAccounts: readonly WithBalance[]
  payoutMethods: readonly PayoutMethod[]
  rails: Rails
}

const isHeld = (accounts: readonly WithBalance[], currency: string) =>
  accounts.some((account) => findBalance(account, currency))

/** Whether one of these currencies is both held, even at 0, and payable. */
export const hasEligiblePayoutRoute = ({
  financialAccounts,
  payoutMethods,
  currencies,
  rails,
}: Route & { currencies: readonly string[] }): boolean =>
  currencies.some(
    (currency) =>
      isHeld(financialAccounts, currency) &&
      payoutMethods.some((method) => payoutMethodSupportsCurrency(method, currency, rails)),
  )

/** The same for whatever the payout methods support. Wallets list no currencies and do not count. */
export const hasAnyCurrencyPayoutRoute = ({ financialAccounts, payoutMethods, rails }: Route): boolean =>
  payoutMethods.some((method) =>
    listPayableCurrencies(method, rails).some((currency) => isHeld(financialAccounts, currency)),
  )
