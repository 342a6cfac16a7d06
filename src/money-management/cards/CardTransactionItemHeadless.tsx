/*
 * Turns a flow into the display fields of one card transaction and hands them to a render
 * function, without any request. A field is in one of three states, built by the helpers below:
 * loading, failed or done. Amount and date fail separately, so a flow without a date can still
 * show its amount.
 */
import { useIntl } from '@wisp/intl'
import type { ReactNode } from 'react'
import { type FlowStatus, type MappedFlow, signFlowAmount } from '../flows/FlowListRow'

/** One displayed value of a card transaction. Each loads and fails on its own. */
export type CardTransactionField<Value> =
  | { isLoading: true; error: null; value: null }
  | { isLoading: false; error: Error; value: null }
  | { isLoading: false; error: null; value: Value }

export const loadingField = (): CardTransactionField<never> => ({ isLoading: true, error: null, value: null })

/**
 * `never` as the value type lets one failed field stand in for a field of any value.
 */
export const errorField = (error: Error): CardTransactionField<never> => ({
  isLoading: false,
  error,
  value: null,
})

export const successField = <Value,>(value: Value): CardTransactionField<Value> => ({
  isLoading: false,
  error: null,
  value,
})

export type CardTransactionInfo = {
  merchant: CardTransactionField<{ name: string; logo: string | null }>
  card: CardTransactionField<{ name: string; last4: string }>
  amount: CardTransactionField<string>
  createdDate: CardTransactionField<string>
  status: FlowStatus | undefined
}

export type CardTransactionItemHeadlessProps = {
  flow: MappedFlow
  timeZone: string | undefined
  children: (info: CardTransactionInfo) => ReactNode
}

/** Placeholder: gives what the flow itself holds. The card and the merchant are not looked up yet. */
export function CardTransactionItemHeadless({ flow, timeZone, children }: CardTransactionItemHeadlessProps) {
  const intl = useIntl()
  // A flow without `fields` falls back to an empty object: status is undefined, and the amount and
  // date become errors.
  const { amount, transactionType, created = '', status } = flow.fields ?? {}
  // Date.parse gives NaN for the default '' as for unreadable text, so one check covers both.
  const time = Date.parse(created)
  return children({
    merchant: errorField(new Error('No merchant name')),
    card: errorField(new Error('No card data')),
    amount: amount
      ? successField(
          intl.formatCurrency(signFlowAmount(amount.value, transactionType), { currency: amount.currency }),
        )
      : errorField(new Error('No amount')),
    createdDate: Number.isNaN(time)
      ? errorField(new Error('No created date'))
      : successField(intl.formatDateTime(time, { style: 'medium-year?-month-day-time', timeZone })),
    status,
  })
}
