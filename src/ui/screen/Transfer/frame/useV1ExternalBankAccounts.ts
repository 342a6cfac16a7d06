/*
 * Turns the bank accounts from the query into payment methods that can be listed beside the other
 * accounts. The payout provider gets a shorter list of the same accounts, made from the same
 * mapping, so ids and currencies agree.
 */
import useBankAccountsQuery from '@/money-management/payouts/create/useBankAccountsQuery'
import type { BankAccountEndpoint } from '@/money-management/transferSources/TransferEndpoint'
import { useIntl } from '@wisp/intl'
import { transferFlowMessages as messages } from './transferFlowMessages'

/** The business's bank accounts of the REST API, as destinations of a payout. */
export function useV1ExternalBankAccounts() {
  const intl = useIntl()
  const { data, loading, error } = useBankAccountsQuery({ component: 'useV1ExternalBankAccounts' })
  // Without data, while loading or after a failure, the list is empty and not undefined, so
  // callers can spread it.
  const accounts = data?.ajaxExternalAccountsBankAccounts?.externalBankAccounts ?? []
  const group = { key: 'bank-accounts', title: intl.formatMessage(messages.bankAccounts) }
  // Only the last four characters of the account number reach the title: "000123456789" gives
  // "6789". An empty bank name becomes undefined to select the message's fallback, and a missing
  // currency becomes an empty string.
  const paymentMethods = accounts.map(
    ({ id, bankName, currency, accountNumber, defaultForCurrency }): BankAccountEndpoint => ({
      type: 'bank-account',
      id,
      title: intl.formatMessage(messages.bankAccountDetail, {
        bankName: bankName || undefined,
        last4: accountNumber?.slice(-4),
      }),
      currency: currency ?? '',
      isDefault: defaultForCurrency ?? false,
      isV1ExternalAccount: true,
      group,
    }),
  )
  return {
    paymentMethods,
    bankAccountsForCurrencyCheck: paymentMethods.map(({ id, currency }) => ({ id, currency })),
    loading,
    error,
  }
}
