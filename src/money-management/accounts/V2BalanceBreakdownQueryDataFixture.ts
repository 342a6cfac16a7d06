/*
 * Provides a sample answer of the breakdown query for tests: a payments account with 30_000 of
 * processing funds and 10_000 of stored value, both in usd, and a storage account without payments
 * data. Overrides are applied through the shared helper.
 */
import { type Overrides, withOverrides } from '../fixtures/withOverrides'
import type { V2BalanceBreakdownQuery } from './useV2BalanceBreakdownQuery.generated'

const funds = (usd: number) => ({
  available: [{ value: { currency: 'usd', value: usd } }],
  inboundPending: [],
  outboundPending: [],
})

const sample: V2BalanceBreakdownQuery = {
  v2ListFinancialAccounts: {
    data: [
      {
        id: 'fa_payments',
        type: 'payments',
        storage: null,
        payments: { balanceByFundsType: { paymentProcessing: funds(30_000), storedValue: funds(10_000) } },
      },
      {
        id: 'fa_1',
        type: 'storage',
        storage: { fundsHoldingStructure: 'for_benefit_of', fundsUsageType: 'business' },
        payments: null,
      },
    ],
  },
}

export const V2BalanceBreakdownQueryDataFixture = (overrides?: Overrides<V2BalanceBreakdownQuery>) => ({
  data: withOverrides(sample, overrides),
})
