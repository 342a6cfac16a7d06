import { getBankAccountCurrency } from '../transferSources/localCurrencies'
import type { ListFinancialAccountsQuery } from '../transferSources/useListFinancialAccountsQuery.generated'
import type { ListPayoutMethodsQuery } from './useListPayoutMethodsQuery.generated'

/** Pull the money from a bank account of the business, or let the business pay in from outside. */
export type AddFundsMethod = 'inboundTransfer' | 'externalFunding'

type ListedPayoutMethod = NonNullable<ListPayoutMethodsQuery['v2ListPayoutMethods']>['data'][number]
type ListedFinancialAccount = NonNullable<
  ListFinancialAccountsQuery['v2ListFinancialAccounts']
>['data'][number]

export type AddFundsBankAccount = {
  type: 'bank-account'
  id: string
  currency: string
  /** Undefined for a bank account outside the US, which has nothing to verify. */
  requiresVerification: boolean | undefined
  payoutMethod: ListedPayoutMethod
}

/** One currency of a financial account. */
export type AddFundsFinancialAccount = {
  type: 'financial-account'
  id: string
  currency: string
  /** In minor units. */
  balance: number
  financialAccount: ListedFinancialAccount
}

export type InboundTransferValues = {
  flowType: 'inboundTransfer'
  source: AddFundsBankAccount
  destination: AddFundsFinancialAccount
  /** In minor units of the destination's currency. */
  amount: number
  internalNote?: string
}

export type ExternalFundingValues = Partial<Omit<InboundTransferValues, 'flowType' | 'destination'>> & {
  flowType: 'externalFunding'
  destination: AddFundsFinancialAccount
}

/** What the input step hands on to the review and the result. */
export type AddFundsFormValues = InboundTransferValues | ExternalFundingValues

/** Only dollars can be pulled from a bank account. */
export const getAvailableMethods = (currency: string): AddFundsMethod[] =>
  currency === 'usd' ? ['inboundTransfer', 'externalFunding'] : ['externalFunding']

export const buildBankAccounts = (
  payoutMethods: readonly ListedPayoutMethod[] | null | undefined,
  defaultCurrency: string,
  /** Of the American bank accounts, by the id of their payout method. */
  verificationStatuses: ReadonlyMap<string, string | null | undefined>,
): AddFundsBankAccount[] =>
  (payoutMethods ?? []).flatMap((payoutMethod) => {
    const { id, type, bankAccount } = payoutMethod
    if (type !== 'bank_account' || !bankAccount) return []
    return {
      type: 'bank-account',
      id,
      currency: getBankAccountCurrency(bankAccount.supportedCurrencies, defaultCurrency),
      requiresVerification: verificationStatuses.has(id)
        ? verificationStatuses.get(id) !== 'verified'
        : undefined,
      payoutMethod,
    }
  })

/** One item for each currency of each open account. */
export const buildFinancialAccounts = (
  financialAccounts: readonly ListedFinancialAccount[] | null | undefined,
): AddFundsFinancialAccount[] =>
  (financialAccounts ?? []).flatMap((financialAccount) => {
    if (financialAccount.status !== 'open') return []
    return (financialAccount.balance?.available ?? []).map(({ value: { currency, value } }) => ({
      type: 'financial-account',
      id: `${financialAccount.id}-${currency}`,
      currency,
      balance: value,
      financialAccount,
    }))
  })
