import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  DelayedAvailabilityQuery,
  DelayedAvailabilityQueryVariables,
} from './useDelayedAvailabilityQuery.generated'

export const delayedAvailabilityQuery = graphql<DelayedAvailabilityQuery, DelayedAvailabilityQueryVariables>`
  query DelayedAvailabilityQuery($v2Context: ZorvakContextInput!, $flowId: String!) {
    v2ListTransactions(context: $v2Context, flow: $flowId) {
      data {
        id
        category
        statusTransitions: status_transitions {
          postedAt: posted_at
        }
        scheduleFundsAvailability: schedule_funds_availability {
          effectiveAt: effective_at
        }
      }
    }
  }
`

/** The transactions of one money flow. */
export default function useDelayedAvailabilityQuery(
  options: V2QueryOptions<typeof delayedAvailabilityQuery>,
) {
  return useV2Query(delayedAvailabilityQuery, { fetchPolicy: 'cache-and-network', ...options })
}
