import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type { GetEarnedCreditQuery, GetEarnedCreditQueryVariables } from './useGetEarnedCreditQuery.generated'

export const getEarnedCreditQuery = graphql<GetEarnedCreditQuery, GetEarnedCreditQueryVariables>`
  query GetEarnedCreditQuery($earnedCreditId: ID!, $v2Context: ZorvakContextInput!) {
    v2RetrieveEarnedCredit(id: $earnedCreditId, context: $v2Context) {
      id
      amount {
        value
        currency
      }
      created
      description
      status
      type
      period {
        startDate: start_date
        endDate: end_date
      }
      financialAccount: financial_account {
        id
        displayName: display_name
        type
      }
      statusTransitions: status_transitions {
        succeededAt: succeeded_at
      }
    }
  }
`

/** An amount, such as interest, that the platform credited to a financial account. */
export default function useGetEarnedCreditQuery(options: V2QueryOptions<typeof getEarnedCreditQuery>) {
  return useV2Query(getEarnedCreditQuery, { fetchPolicy: 'cache-and-network', ...options })
}
