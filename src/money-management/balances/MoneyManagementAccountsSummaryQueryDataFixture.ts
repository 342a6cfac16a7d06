/*
 * Builds sample data for the balance summary query, with three payments currencies and two
 * financial accounts. The helpers fill in complete records from a few amounts, and the exported
 * function applies a test's overrides and wraps the result in `data`, the way a query returns it.
 */
import { type Overrides, withOverrides } from '../fixtures/withOverrides'
import type { MoneyManagementAccountsSummaryQuery } from './useMoneyManagementAccountsSummaryQuery.generated'

type Summary = NonNullable<
  NonNullable<MoneyManagementAccountsSummaryQuery['v1MoneyManagementBalanceSummary']>['data']
>
type CurrencyBalance = NonNullable<NonNullable<Summary['paymentsBalanceSummary']>['byCurrency']>[number]
type Account = NonNullable<Summary['financialAccounts']>[number]

/** Friday, 2 January 2026, in New York. */
const payday = 1_767_330_000

/**
 * Puts each amount under a single source type, balance type and date, so that the breakdowns add
 * up to their totals. The whole reserve counts as risk reserve.
 */
const balanceIn = (currency: string, available: number, pending: number, reserved: number) =>
  ({
    currency,
    available: {
      amount: available,
      breakdown: {
        bySourceType: [{ sourceType: 'card', amount: available }],
        byBalanceType: [{ balanceType: 'available', amount: available }],
      },
    },
    availableCardora: null,
    pending: {
      amount: pending,
      breakdown: {
        bySourceType: [{ sourceType: 'card', amount: pending }],
        byBalanceType: [{ balanceType: 'pending', amount: pending }],
        byDate: [{ date: payday, amount: pending }],
      },
    },
    refundAndDisputePrefunding: null,
    reserves: {
      amount: reserved,
      breakdown: { riskReserves: reserved, plexaReserves: 0, paymentNetworkReserves: [] },
    },
  }) satisfies CurrencyBalance

const accountWith = (id: string, displayName: string, usd: number) =>
  ({
    id,
    created: payday,
    status: 'open',
    displayName,
    type: 'storage',
    aggregatedAvailable: { value: usd, currency: 'usd' },
    available: [{ value: usd, currency: 'usd' }],
    inboundPending: [],
    outboundPending: [],
  }) satisfies Account

/**
 * The total is the payments balance plus both accounts: 50_000 + 25_000 + 30_000 = 105_000. The
 * aggregated payments amounts are not plain sums of the currencies: 40_000 + 6_000 + 4_100 would
 * be 50_100, but those amounts are in different currencies.
 */
const sample: MoneyManagementAccountsSummaryQuery = {
  v1MoneyManagementBalanceSummary: {
    data: {
      targetCurrency: 'usd',
      totalAggregatedAvailable: 105_000,
      paymentsBalanceSummary: {
        aggregatedAvailable: 50_000,
        aggregatedPending: 12_000,
        byCurrency: [
          balanceIn('usd', 40_000, 10_000, 1_000),
          balanceIn('eur', 6_000, 1_500, 200),
          balanceIn('sgd', 4_100, 400, 7_000),
        ],
      },
      financialAccounts: [accountWith('fa_1', 'Operating', 25_000), accountWith('fa_2', 'Taxes', 30_000)],
    },
  },
}

export const MoneyManagementAccountsSummaryQueryDataFixture = (
  overrides?: Overrides<MoneyManagementAccountsSummaryQuery>,
) => ({ data: withOverrides(sample, overrides) })
