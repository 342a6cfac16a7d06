import { sumAmounts } from '../balances/MoneyAmount'
import type { V2BalanceBreakdownQuery } from './useV2BalanceBreakdownQuery.generated'

type Accounts = NonNullable<V2BalanceBreakdownQuery['v2ListFinancialAccounts']>['data']
export type V2Account = Accounts[number]
type BalanceByFundsType = NonNullable<NonNullable<V2Account['payments']>['balanceByFundsType']>

/** What an available payments balance is made of. */
export type BalanceBreakdown = {
  /** Earned by payments. */
  paymentProcessingTotal: number
  /** Held for others to spend, as gift cards are. */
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
