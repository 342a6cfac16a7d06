import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  MoneyManagementRetrieveActionsQuery,
  MoneyManagementRetrieveActionsQueryVariables,
} from './useMoneyManagementRetrieveActionsQuery.generated'

export const moneyManagementRetrieveActionsQuery = gql<
  MoneyManagementRetrieveActionsQuery,
  MoneyManagementRetrieveActionsQueryVariables
>`
  query MoneyManagementRetrieveActionsQuery($v1Context: V1ContextInput!) {
    v1MoneyManagementActions(v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/money_management/actions") {
      standardPayout: standard_payout {
        paymentsBalance: payments_balance {
          capability {
            disabledReason: disabled_reason
          }
          currencyCapabilities: currency_capabilities {
            currency
            disabledReason: disabled_reason
          }
        }
      }
      instantPayout: instant_payout {
        paymentsBalance: payments_balance {
          capability {
            disabledReason: disabled_reason
            eligibility
            dailyLimit: daily_limit {
              amount
              currency
            }
          }
          currencyCapabilities: currency_capabilities {
            currency
            disabledReason: disabled_reason
            eligibility
          }
        }
      }
    }
  }
`

/** Whether standard and instant payouts are possible, overall and in each currency. */
export default function useMoneyManagementRetrieveActionsQuery(
  options?: V1QueryOptions<typeof moneyManagementRetrieveActionsQuery>,
) {
  return useV1Query(moneyManagementRetrieveActionsQuery, { fetchPolicy: 'cache-and-network', ...options })
}
