import { gql, type Skip } from '@wisp/data'
import { unstable_mergeV1Options } from '@wisp/data/v1/unstable_mergeV1Options'
import type { SuspenseV1Options } from '@wisp/data/v1/useUNSTABLE_V1Options'
import { useUNSTABLE_V1Query } from '@wisp/data/v1/useUNSTABLE_V1Query'
import type {
  IncomingPaymentsSummaryQuery,
  IncomingPaymentsSummaryQueryVariables,
} from './useIncomingPaymentsSummaryQuery.generated'

export const incomingPaymentsSummaryQuery = gql<
  IncomingPaymentsSummaryQuery,
  IncomingPaymentsSummaryQueryVariables
>`
  query IncomingPaymentsSummaryQuery(
    $input: OpenapiGetV1MoneyManagementBalanceSummaryInput
    $v1Context: V1ContextInput!
  ) {
    v1MoneyManagementBalanceSummary(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/money_management/balance_summary") {
      data {
        targetCurrency: target_currency
        paymentsBalanceSummary: payments_balance_summary {
          aggregatedPending: aggregated_pending
          aggregatedSettlementReservedAvailable: aggregated_settlement_reserved_available
          aggregatedSettlementReservedPending: aggregated_settlement_reserved_pending
          capabilities {
            settlementReserve: settlement_reserve {
              settlementReserveActive: settlement_reserve_active
            }
          }
          aggregatedPendingByDate: aggregated_pending_by_date {
            date
            amount
          }
          byCurrency: by_currency {
            currency
            pending {
              breakdown {
                byDate: by_date {
                  date
                  amount
                }
              }
            }
            reserves {
              amount
              breakdown {
                settlementReservedAvailable: settlement_reserved_available
                settlementReservedPending: settlement_reserved_pending
              }
            }
          }
        }
      }
    }
  }
`

type Options = Omit<SuspenseV1Options<typeof incomingPaymentsSummaryQuery>, 'doc'>

/** Fetches the pending payments, which are not yet in the available balance. */
export default function useIncomingPaymentsSummaryQuery(options: Options | Skip) {
  return useUNSTABLE_V1Query(unstable_mergeV1Options({ doc: incomingPaymentsSummaryQuery }, options))
}
