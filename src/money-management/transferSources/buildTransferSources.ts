/*
 * Turns financial accounts and bank payout methods into the items of a transfer picker. An open
 * account gives as many items as it has available balances, while a payout method gives one or
 * none. Both functions treat a null list as empty and keep the original object on the item, so the
 * caller can get back to it. Labels come from `intl`, with a fallback where the name is missing.
 */
import { type IntlObject, message } from '@wisp/intl'
import { getBankAccountCurrency, isV2PayoutMethodCurrencyCountryMatch } from './localCurrencies'
import type {
  BankAccountEndpoint,
  FinancialAccountEndpoint,
  TransferFinancialAccount,
  TransferPayoutMethod,
} from './TransferEndpoint'

const messages = {
  financialAccount: message({
    id: 'money_management_common.transfer.sources.financialAccountLabel',
    defaultMessage: 'Financial account',
  }),
  bankAccounts: message({
    id: 'money_management_common.transfer.sources.buildV2BankAccounts.groupTitle',
    defaultMessage: 'Bank accounts',
  }),
  bankAccount: message({
    id: 'money_management_common.transfer.sources.buildV2BankAccounts.fallbackTitle',
    defaultMessage: 'Bank Account',
  }),
  last4: message({
    id: 'money_management_common.transfer.sources.buildV2BankAccounts.last4',
    defaultMessage: '•••• {last4}',
  }),
}

/** One item for each currency of each open account. */
export function buildFinancialAccounts<Account extends TransferFinancialAccount>(
  intl: IntlObject,
  financialAccounts: readonly Account[] | null | undefined,
): FinancialAccountEndpoint<Account>[] {
  return (financialAccounts ?? []).flatMap((account) => {
    if (account.status !== 'open') return []
    const name = account.displayName ?? intl.formatMessage(messages.financialAccount)
    // Keyed by the currency as the account spells it, so the lookup below must use that same
    // spelling and not the lower-cased one. A currency without an entry gets undefined, not 0.
    const outboundPending = new Map(
      account.balance?.outboundPending?.map(({ value }) => [value.currency, value.value]),
    )
    return (account.balance?.available ?? []).map(({ value }) => {
      const currency = value.currency.toLowerCase()
      // The account's id alone would repeat, so the currency is added: `fa_1` with usd and eur
      // gives `fa_1-usd` and `fa_1-eur`.
      return {
        type: 'financial-account',
        id: `${account.id}-${currency}`,
        group: { key: account.id, title: name },
        title: currency.toUpperCase(),
        subtitle: name,
        currency,
        balance: value.value,
        outboundPending: outboundPending.get(value.currency),
        financialAccount: account,
      }
    })
  })
}

/** One item for each bank account that can be paid in its country's currency. `preferredCurrency` is in lower case. */
export function buildPayoutMethods<Method extends TransferPayoutMethod>(
  intl: IntlObject,
  payoutMethods: readonly Method[] | null | undefined,
  preferredCurrency: string,
): (BankAccountEndpoint<Method> & { payoutMethod: Method })[] {
  return (payoutMethods ?? []).flatMap((payoutMethod) => {
    if (!payoutMethod.bankAccount) return []
    const { bankName, last4, country, supportedCurrencies } = payoutMethod.bankAccount
    const currency = getBankAccountCurrency(supportedCurrencies, preferredCurrency)
    // The currency must be chosen first, since the country is tested against it. An unknown
    // country skips the test and keeps the item.
    if (country && !isV2PayoutMethodCurrencyCountryMatch(country, currency)) return []
    return {
      type: 'bank-account',
      id: payoutMethod.id,
      group: { key: 'bank-accounts', title: intl.formatMessage(messages.bankAccounts) },
      title: bankName || intl.formatMessage(messages.bankAccount),
      subtitle: last4 ? intl.formatMessage(messages.last4, { last4 }) : undefined,
      currency,
      payoutMethod,
    }
  })
}
