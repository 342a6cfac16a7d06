import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { subscriptionFragment } from './subscriptionFragment'
import type { SubscriptionsQuery, SubscriptionsQueryVariables } from './useSubscriptionsQuery.generated'

export const subscriptionsQuery = gql<SubscriptionsQuery, SubscriptionsQueryVariables>`
  query SubscriptionsQuery($input: OpenapiGetV1SubscriptionsInput, $v1Context: V1ContextInput!) {
    v1Subscriptions(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/subscriptions") {
      data {
        id
        ...SubscriptionFragment
      }
      hasMore: has_more
    }
  }
  ${subscriptionFragment}
`

/** Subscriptions newest first: all of the business's, one customer's, or those of one price. */
export default function useSubscriptionsQuery(options?: V1QueryOptions<typeof subscriptionsQuery>) {
  return useV1Query(subscriptionsQuery, options)
}
