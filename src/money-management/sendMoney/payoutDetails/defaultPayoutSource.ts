/*
 * Picks the source account, currency, payout method and network with which the payout form opens.
 * The choices walk down a list of preferences and fall back to something weaker rather than fail.
 * The currency depends on the account and the payout method, so it is picked after both, from the
 * balances of that account. Currencies are compared exactly, so the merchant's currency and the
 * allowlist must be in lower case like the balances.
 */
import type { OutboundDestination } from '../../recipients/OutboundDestination'
import type { RecipientNetwork } from '../networks/RecipientNetwork'
import { payoutMethodSupportsCurrency, SEND_MONEY_RAILS } from '../rules/payoutRoutes'

/** Currencies are in lower case, amounts in minor units. */
export type PayoutSourceAccount = {
  id: string
  displayName?: string
  balance: { available: ReadonlyArray<{ currency: string; value: number }> }
}

/** The currencies that can be sent from the app. */
export const CURRENCY_ALLOWLIST: readonly string[] = ['usd', 'gbp', 'eur', 'aud']

type Allowlist = readonly string[] | undefined
/**
 * No allowlist permits everything, an empty one nothing.
 */
const isAllowed = (currency: string, allowlist: Allowlist) => !allowlist || allowlist.includes(currency)

/** Prefers the merchant's currency, then the first that the payout method can receive. */
export function pickDefaultCurrency(
  financialAccount: PayoutSourceAccount,
  payoutMethod: OutboundDestination,
  merchantCurrency: string | undefined,
  currencyAllowlist: Allowlist,
): string {
  const held = financialAccount.balance.available.map(({ currency }) => currency)
  const candidates = held.filter((currency) => isAllowed(currency, currencyAllowlist))
  const payable = candidates.filter((currency) =>
    payoutMethodSupportsCurrency(payoutMethod, currency, SEND_MONEY_RAILS),
  )
  // The merchant's currency has to be held, allowed and payable to win.
  if (merchantCurrency && payable.includes(merchantCurrency)) return merchantCurrency
  // Holding jpy, eur and gbp with eur and gbp allowed, a method that takes only gbp gives 'gbp',
  // and one that takes none of them gives 'eur'. 'jpy' would be used only if no held currency were
  // allowed.
  return payable[0] ?? candidates[0] ?? held[0] ?? currencyAllowlist?.[0] ?? 'usd'
}

/** For details that were entered before. */
export function resolveInitialSourceCurrency({
  defaultCurrency,
  initialCurrency,
  hasInitialPayoutMethod,
  initialFinancialAccount,
  payoutMethod,
  merchantCurrency,
  currencyAllowlist,
}: {
  defaultCurrency: string
  initialCurrency: string | undefined
  hasInitialPayoutMethod: boolean
  initialFinancialAccount: PayoutSourceAccount | undefined
  payoutMethod: OutboundDestination | undefined
  merchantCurrency: string | undefined
  currencyAllowlist: Allowlist
}): string {
  // The entered currency is kept without a look at the balances, but only if a payout method was
  // entered with it.
  if (hasInitialPayoutMethod && initialCurrency && isAllowed(initialCurrency, currencyAllowlist)) {
    return initialCurrency
  }
  return initialFinancialAccount && payoutMethod
    ? pickDefaultCurrency(initialFinancialAccount, payoutMethod, merchantCurrency, currencyAllowlist)
    : defaultCurrency
}

export type DefaultPayoutSource = {
  /** Empty when nothing can be chosen, like `payoutMethodId`. */
  financialAccountId: string
  payoutMethodId: string
  currency: string
  network: RecipientNetwork | null
}

/** What is chosen when the form opens, so that usually only the amount is left to enter. */
export function selectDefaultPayoutSource({
  financialAccounts,
  payoutMethods,
  merchantCurrency,
  initialFinancialAccountId,
  currencyAllowlist,
  getNetwork,
}: {
  financialAccounts: readonly PayoutSourceAccount[]
  payoutMethods: readonly OutboundDestination[]
  merchantCurrency: string | undefined
  initialFinancialAccountId: string | undefined
  currencyAllowlist: Allowlist
  getNetwork: (payoutMethodId: string) => RecipientNetwork | null
}): DefaultPayoutSource {
  // A method without a network is taken only when no method has one.
  const method = payoutMethods.find(({ id }) => getNetwork(id) !== null) ?? payoutMethods[0]
  const preferred =
    merchantCurrency && isAllowed(merchantCurrency, currencyAllowlist) ? merchantCurrency : undefined
  // Makes two passes, so that an account with money beats an earlier one without. With 0 usd in
  // the first account and 500 usd in the second, the second wins; if both hold 0, the first does.
  const findHolding = (accepts: (currency: string) => boolean) => {
    const findWith = (isEnough: (value: number) => boolean) =>
      financialAccounts.find(({ balance }) =>
        balance.available.some(({ currency, value }) => accepts(currency) && isEnough(value)),
      )
    return findWith((value) => value > 0) ?? findWith(() => true)
  }
  // The requested account wins whatever it holds, and an unknown id falls through. An undefined
  // `preferred` equals no currency, so that step finds nothing and the next one decides.
  const account =
    financialAccounts.find(({ id }) => id === initialFinancialAccountId) ??
    findHolding((currency) => currency === preferred) ??
    findHolding((currency) => isAllowed(currency, currencyAllowlist)) ??
    financialAccounts[0]

  if (!account || !method) {
    return {
      financialAccountId: '',
      payoutMethodId: method?.id ?? '',
      currency: preferred ?? currencyAllowlist?.[0] ?? 'usd',
      network: null,
    }
  }
  return {
    financialAccountId: account.id,
    payoutMethodId: method.id,
    currency: pickDefaultCurrency(account, method, merchantCurrency, currencyAllowlist),
    network: getNetwork(method.id),
  }
}
