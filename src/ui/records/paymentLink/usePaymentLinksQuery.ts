import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { paymentLinkFragment } from './paymentLinkFragment'
import type { PaymentLinksQuery, PaymentLinksQueryVariables } from './usePaymentLinksQuery.generated'

export const paymentLinksQuery = gql<PaymentLinksQuery, PaymentLinksQueryVariables>`
  query PaymentLinksQuery($input: OpenapiGetV1PaymentLinksInput, $v1Context: V1ContextInput!) {
    v1PaymentLinks(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/payment_links") {
      data {
        id
        ...PaymentLinkFragment
      }
      hasMore: has_more
    }
  }
  ${paymentLinkFragment}
`

export default function usePaymentLinksQuery(options?: V1QueryOptions<typeof paymentLinksQuery>) {
  return useV1Query(paymentLinksQuery, options)
}
