import type { IntlObject } from '@wisp/intl'
import type { MoneyAmount } from '../../balances/MoneyAmount'
import { type FlowListRow, type FlowStatus, signFlowAmount } from '../../flows/FlowListRow'

/** One displayed value of a card transaction. Each loads and fails on its own. */
export type CardTransactionField<Value> =
  | { isLoading: true; error: null; value: null }
  | { isLoading: false; error: Error; value: null }
  | { isLoading: false; error: null; value: Value }

export type CardTransactionInfo = {
  merchant: CardTransactionField<{ name: string; logo: string | null }>
  /** Named after its nickname, or else its holder. */
  card: CardTransactionField<{ name: string; last4: string }>
  amount: CardTransactionField<string>
  createdDate: CardTransactionField<string>
  status: FlowStatus | undefined
  /** The amount and time of a declined purchase, whose flow has neither. */
  declined?: Required<Pick<FlowListRow, 'amount' | 'created'>>
}

export const loadingField = (): CardTransactionField<never> => ({ isLoading: true, error: null, value: null })

export const errorField = (error: Error): CardTransactionField<never> => ({
  isLoading: false,
  error,
  value: null,
})

export const successField = <Value>(value: Value): CardTransactionField<Value> => ({
  isLoading: false,
  error: null,
  value,
})

/** Debits are negative and credits positive, whichever sign the server used. */
export const formatDebitOrCreditAmount = (
  intl: IntlObject,
  { value, currency }: MoneyAmount,
  transactionType: FlowListRow['transactionType'] | undefined,
) => intl.formatCurrency(signFlowAmount(value, transactionType), { currency })

export const formatCardTransactionDate = (intl: IntlObject, seconds: number, timeZone: string | undefined) =>
  intl.formatDateTime(seconds * 1000, { style: 'medium-year?-month-day-time', timeZone })
