import { sumAmounts } from '../balances/MoneyAmount'
import type { V2BalanceBreakdownQuery } from './useV2BalanceBreakdownQuery.generated'

type Accounts = NonNullable<V2BalanceBreakdownQuery['v2ListFinancialAccounts']>['data']
export type V2Account = Accounts[number]
type BalanceByFundsType = NonNullable<NonNullable<V2Account['payments']>['balanceByFundsType']>

/** The parts of an available payments balance. */
export type BalanceBreakdown = {
  /** Earned by payments. */
  paymentProcessingTotal: number
  /** Stored value held for others to spend, such as gift cards. */
  storedValueTotal: number
  currency: string
}

export function sumFundsByType(
  { paymentProcessing, storedValue }: BalanceByFundsType,
  currency: string,
): BalanceBreakdown {
  return {
    paymentProcessingTotal: sumIn(currency, paymentProcessing),
    storedValueTotal: sumIn(currency, storedValue),
    currency,
  }
}

const sumIn = (currency: string, funds: BalanceByFundsType['storedValue']) =>
  sumAmounts(
    (funds?.available ?? [])
      .filter(({ value }) => value.currency === currency)
      .map(({ value }) => value.value),
  )
