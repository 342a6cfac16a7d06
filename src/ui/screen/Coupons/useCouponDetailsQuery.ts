import { couponFragment } from '@/ui/records/coupon/couponFragment'
import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { CouponDetailsQuery, CouponDetailsQueryVariables } from './useCouponDetailsQuery.generated'

export const couponDetailsQuery = gql<CouponDetailsQuery, CouponDetailsQueryVariables>`
  query CouponDetailsQuery($input: OpenapiGetV1CouponsCouponInput!, $v1Context: V1ContextInput!) {
    v1CouponsCoupon(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/coupons/:coupon") {
      id
      cacheContextKey: cache_context_key
      ...CouponFragment
    }
  }
  ${couponFragment}
`

export default function useCouponDetailsQuery(options?: V1QueryOptions<typeof couponDetailsQuery>) {
  return useV1Query(couponDetailsQuery, options)
}
