import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  MoneyManagementAggregatedBalanceQuery,
  MoneyManagementAggregatedBalanceQueryVariables,
} from './useMoneyManagementAggregatedBalanceQuery.generated'

export const moneyManagementAggregatedBalanceQuery = gql<
  MoneyManagementAggregatedBalanceQuery,
  MoneyManagementAggregatedBalanceQueryVariables
>`
  query MoneyManagementAggregatedBalanceQuery($v1Context: V1ContextInput!) {
    v1MoneyManagementBalanceSummary(v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/money_management/balance_summary") {
      data {
        targetCurrency: target_currency
        paymentsBalanceSummary: payments_balance_summary {
          aggregatedAvailable: aggregated_available
          aggregatedPending: aggregated_pending
          byCurrency: by_currency {
            currency
            available {
              amount
            }
            availableInstant: available_instant {
              amount
            }
            pending {
              amount
            }
          }
        }
        financialAccounts: financial_accounts {
          id
          aggregatedAvailable: aggregated_available {
            value
            currency
          }
        }
        totalAggregatedAvailable: total_aggregated_available
      }
    }
  }
`

type Options = V1QueryOptions<typeof moneyManagementAggregatedBalanceQuery>

/** Fetches the business's total balance, converted to one currency. */
export default function useMoneyManagementAggregatedBalanceQuery(options?: Options) {
  return useV1Query(moneyManagementAggregatedBalanceQuery, { fetchPolicy: 'cache-and-network', ...options })
}

export function useMoneyManagementAggregatedBalanceQueryPrefetch(options: Options = {}) {
  return useMoneyManagementAggregatedBalanceQuery({ skip: false, ...options })
}
