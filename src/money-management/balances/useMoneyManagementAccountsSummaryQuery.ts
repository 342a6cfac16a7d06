import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  MoneyManagementAccountsSummaryQuery,
  MoneyManagementAccountsSummaryQueryVariables,
} from './useMoneyManagementAccountsSummaryQuery.generated'

export const moneyManagementAccountsSummaryQuery = gql<
  MoneyManagementAccountsSummaryQuery,
  MoneyManagementAccountsSummaryQueryVariables
>`
  query MoneyManagementAccountsSummaryQuery($v1Context: V1ContextInput!) {
    v1MoneyManagementBalanceSummary(v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/money_management/balance_summary") {
      data {
        targetCurrency: target_currency
        totalAggregatedAvailable: total_aggregated_available
        paymentsBalanceSummary: payments_balance_summary {
          aggregatedAvailable: aggregated_available
          aggregatedPending: aggregated_pending
          byCurrency: by_currency {
            currency
            available {
              amount
              breakdown {
                bySourceType: by_source_type {
                  sourceType: source_type
                  amount
                }
                byBalanceType: by_balance_type {
                  balanceType: balance_type
                  amount
                }
              }
            }
            availableCardora: available_cardora
            pending {
              amount
              breakdown {
                bySourceType: by_source_type {
                  sourceType: source_type
                  amount
                }
                byBalanceType: by_balance_type {
                  balanceType: balance_type
                  amount
                }
                byDate: by_date {
                  date
                  amount
                }
              }
            }
            refundAndDisputePrefunding: refund_and_dispute_prefunding
            reserves {
              amount
              breakdown {
                riskReserves: risk_reserves
                plexaReserves: plexa_reserves
                paymentNetworkReserves: payment_network_reserves {
                  paymentNetwork: payment_network
                  amount
                }
              }
            }
          }
        }
        financialAccounts: financial_accounts {
          id
          created
          status
          displayName: display_name
          type
          aggregatedAvailable: aggregated_available {
            value
            currency
          }
          available {
            value
            currency
          }
          inboundPending: inbound_pending {
            value
            currency
          }
          outboundPending: outbound_pending {
            value
            currency
          }
        }
      }
    }
  }
`

/** Everything the business holds, by currency and by account. */
export default function useMoneyManagementAccountsSummaryQuery(
  options?: V1QueryOptions<typeof moneyManagementAccountsSummaryQuery>,
) {
  return useV1Query(moneyManagementAccountsSummaryQuery, { fetchPolicy: 'cache-and-network', ...options })
}
