import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  ManagedChargeCardSummaryQuery,
  ManagedChargeCardSummaryQueryVariables,
} from './useManagedChargeCardSummaryQuery.generated'

export const managedChargeCardSummaryQuery = gql<
  ManagedChargeCardSummaryQuery,
  ManagedChargeCardSummaryQueryVariables
>`
  query ManagedChargeCardSummaryQuery(
    $input: OpenapiGetV1ManagedChargeCardSummaryInput
    $v1Context: V1ContextInput!
  ) {
    v1ManagedChargeCardSummary(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/managed_charge_card/summary") {
      creditLimit: credit_limit
      currency
      financialAccount: financial_account
      nextPaymentDueDate: next_payment_due_date
      nextStatementCloseDate: next_statement_close_date
      rewardsEarnedThisMonth: rewards_earned_this_month
      rewardsEarnedAllTime: rewards_earned_all_time
      statementBalance: statement_balance
    }
  }
`

/** The business's charge card: its limit and what is due. */
export default function useManagedChargeCardSummaryQuery(
  options?: V1QueryOptions<typeof managedChargeCardSummaryQuery>,
) {
  return useV1Query(managedChargeCardSummaryQuery, { fetchPolicy: 'cache-and-network', ...options })
}
