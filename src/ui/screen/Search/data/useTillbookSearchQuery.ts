import { paymentRecordFragment } from '@/ui/screen/Payments/queries/paymentRecordFragment'
import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { TillbookSearchQuery, TillbookSearchQueryVariables } from './useTillbookSearchQuery.generated'

// A field name has one type across the whole union, hence aliases such as `paymentAmount`.
export const tillbookSearchQuery = gql<TillbookSearchQuery, TillbookSearchQueryVariables>`
  query TillbookSearchQuery($input: OpenapiGetV1TillbookSearchInput, $v1Context: V1ContextInput!) {
    v1TillbookSearch(input: $input, v1Context: $v1Context)
      @params(expand: ["data.customer", "data.latest_charge"])
      @rest(method: "GET", runtimePath: "/v1/tillbook_search") {
      count
      facets
      data {
        __typename
        ... on OpenapiPaymentIntent {
          id
          object
          paymentAmount: amount
          currency
          displayStatus: display_status
          latestCharge: latest_charge {
            id
            outcome {
              type
            }
          }
          customer {
            ...SearchPayerFragment
          }
          description
          created
        }
        ... on OpenapiCharge {
          id
          object
          paymentAmount: amount
          currency
          displayStatus: display_status
          outcome {
            type
          }
          customer {
            ...SearchPayerFragment
          }
          description
          created
        }
        ... on OpenapiPaymentRecord {
          id
          object
          ...PaymentRecordFragment
        }
        ... on OpenapiCustomer {
          id
          object
          name
          email
          description
          created
        }
        ... on OpenapiCustomerResourceGuestCustomer {
          id
          object
          contact {
            name
            email
          }
          created
        }
        ... on OpenapiPlatformConnectionZorvakType {
          id
          object
          nickname
          createdIfKnown: created
        }
        ... on OpenapiOtherSearchHit {
          id
          object
          name
          displayName: display_name
          nickname
          description
          number
          numberOrPlaceholder: number_or_placeholder
          createdIfKnown: created
        }
      }
    }
  }
  fragment SearchPayerFragment on OpenapiCustomer_or_OpenapiDeletedCustomer {
    __typename
    ... on OpenapiCustomer {
      id
      email
      name
    }
    ... on OpenapiDeletedCustomer {
      id
    }
  }
  ${paymentRecordFragment}
`

/** Searches with prefix matching, so a query also matches the start of a word. */
export default function useTillbookSearchQuery(options?: V1QueryOptions<typeof tillbookSearchQuery>) {
  const input = { ...options?.variables?.input, source: 'mobile_app', prefix: true }
  return useV1Query(tillbookSearchQuery, {
    // A search that was made before must also find what has been created since.
    fetchPolicy: 'cache-and-network',
    ...options,
    variables: { ...options?.variables, input },
  })
}
