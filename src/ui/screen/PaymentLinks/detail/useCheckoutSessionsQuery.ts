import { gql } from '@wisp/data'
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  CheckoutSessionsQuery,
  CheckoutSessionsQueryVariables,
} from './useCheckoutSessionsQuery.generated'

export const checkoutSessionsQuery = gql<CheckoutSessionsQuery, CheckoutSessionsQueryVariables>`
  query CheckoutSessionsQuery($input: OpenapiGetV1CheckoutSessionsInput, $v1Context: V1ContextInput!) {
    v1CheckoutSessions(input: $input, v1Context: $v1Context)
      @params(expand: ["data.payment_intent"])
      @rest(method: "GET", runtimePath: "/v1/checkout/sessions") {
      data {
        id
        created
        amountTotal: amount_total
        currency
        customerDetails: customer_details {
          email
        }
        paymentIntent: payment_intent {
          id
          amount
          currency
        }
      }
      hasMore: has_more
    }
  }
`

export type Session = NonNullable<CheckoutSessionsQuery['v1CheckoutSessions']>['data'][number]

export default function useCheckoutSessionsQuery(options?: V1QueryOptions<typeof checkoutSessionsQuery>) {
  return useV1Query(checkoutSessionsQuery, options)
}

/** The visits to one payment link's page, newest first. */
export const useCheckoutSessionsData = (paymentLink: string) =>
  useQueryPaginated(useCheckoutSessionsQuery, 'v1CheckoutSessions', {
    notifyOnNetworkStatusChange: true,
    fetchPolicy: 'cache-and-network' as const,
    variables: { input: { payment_link: paymentLink, limit: 20 } },
  })
