import { couponFragment } from '@/ui/records/coupon/couponFragment'
import { priceFragment } from '@/ui/records/price/priceFragment'
import { subscriptionFragment } from '@/ui/records/subscription/subscriptionFragment'
import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  SubscriptionDetailQuery,
  SubscriptionDetailQueryVariables,
} from './useSubscriptionDetailQuery.generated'

export const subscriptionDetailQuery = gql<SubscriptionDetailQuery, SubscriptionDetailQueryVariables>`
  query SubscriptionDetailQuery(
    $input: OpenapiGetV1SubscriptionsSubscriptionExposedIdInput!
    $v1Context: V1ContextInput!
  ) {
    v1SubscriptionsSubscriptionExposedId(input: $input, v1Context: $v1Context)
      @params(expand: ["items.total_count", "discounts"])
      @rest(method: "GET", runtimePath: "/v1/subscriptions/:subscription_exposed_id") {
      id
      ...SubscriptionFragment
      items {
        data {
          id
          plan {
            id
            name
          }
          price {
            id
            ...PriceFragment
          }
          quantity
        }
        totalCount: total_count
      }
      currency
      currentPeriodStart: current_period_start
      startDate: start_date
      metadata
      discounts {
        id
        coupon {
          id
          cacheContextKey: cache_context_key
          ...CouponFragment
        }
      }
    }
  }
  ${subscriptionFragment}
  ${priceFragment}
  ${couponFragment}
`

export default function useSubscriptionDetailQuery(options?: V1QueryOptions<typeof subscriptionDetailQuery>) {
  return useV1Query(subscriptionDetailQuery, options)
}
