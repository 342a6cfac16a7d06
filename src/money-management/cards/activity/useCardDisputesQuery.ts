import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { CardDisputesQuery, CardDisputesQueryVariables } from './useCardDisputesQuery.generated'

export const cardDisputesQuery = gql<CardDisputesQuery, CardDisputesQueryVariables>`
  query CardDisputesQuery($input: OpenapiGetV1CardoraDisputesInput, $v1Context: V1ContextInput!) {
    v1CardoraDisputes(input: $input, v1Context: $v1Context)
      @params(expand: ["data.transaction.card", "data.transaction.authorization"])
      @rest(method: "GET", runtimePath: "/v1/cardora/disputes") {
      data {
        id
        created
        amount
        currency
        status
        submitBefore: submit_before
        evidence {
          reason
        }
        transaction {
          id
          card {
            id
            last4
            cardholder {
              id
              name
            }
          }
          merchantData: merchant_data {
            category
            categoryCode: category_code
            city
            country
            postalCode: postal_code
            state
            name
          }
          authorization {
            id
            enrichedMerchantData: enriched_merchant_data {
              merchant {
                logo
              }
            }
          }
        }
      }
      hasMore: has_more
    }
  }
`

export default function useCardDisputesQuery(options?: V1QueryOptions<typeof cardDisputesQuery>) {
  return useV1Query(cardDisputesQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['resource_missing'],
    ...options,
  })
}
