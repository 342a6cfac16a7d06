/*
 * Loads the expected payouts and hands them to a render function, drawing nothing itself. The
 * response is checked for its record and currency, then reduced to plain rows plus a total.
 */
import type { BaseToken } from '@wisp/data'
import { type ReactNode, useMemo } from 'react'
import useFuturePayoutsListQuery from './useFuturePayoutsListQuery'

export const MISSING_FUTURE_PAYOUTS_DATA_ERROR = new Error(
  'Expected v1MoneyManagementFuturePayouts to be present in query data',
)
export const MISSING_CURRENCY_ERROR = new Error(
  'Expected targetCurrency to be present in future payouts response',
)

/** `date` is the day on which the payout is expected, in Unix seconds. */
export type FuturePayoutDisplay = { currency: string; date: number; amount: number }

export type FuturePayoutsListResult = {
  payouts: FuturePayoutDisplay[]
  estimatedTotal: number
  currency: string
}

type Props = {
  /** Narrowed to `Query_v1MoneyManagementFuturePayouts`. */
  token: BaseToken
  children: (result: FuturePayoutsListResult) => ReactNode
}

/** Suspends while it loads, and throws when the response is incomplete. */
export function FuturePayoutsListHeadless({ token, children }: Props) {
  const { data } = useFuturePayoutsListQuery({ token, component: 'FuturePayoutsListHeadless' })
  const future = data?.v1MoneyManagementFuturePayouts
  const entries = future?.data
  // Runs before the throws below because hooks must be called in the same order on each render.
  // The rows keep their identity while `entries` is unchanged; a record without `data` gives an
  // empty list.
  const payouts = useMemo(
    () => entries?.map(({ currency, date, amount }) => ({ currency, date, amount })) ?? [],
    [entries],
  )
  if (!future) throw MISSING_FUTURE_PAYOUTS_DATA_ERROR
  if (!future.targetCurrency) throw MISSING_CURRENCY_ERROR
  // The total comes from the response and is not summed from the rows.
  return children({ payouts, estimatedTotal: future.total, currency: future.targetCurrency })
}
