import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  AuthorizationDetailsQuery,
  AuthorizationDetailsQueryVariables,
} from './useAuthorizationDetailsQuery.generated'

export const authorizationDetailsQuery = gql<AuthorizationDetailsQuery, AuthorizationDetailsQueryVariables>`
  query AuthorizationDetailsQuery(
    $input: OpenapiGetV1CardoraAuthorizationsAuthorizationInput
    $v1Context: V1ContextInput!
  ) {
    v1CardoraAuthorizationsAuthorization(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/cardora/authorizations/:authorization") {
      id
      card {
        id
        last4
        nickname
        cardholder {
          id
          name
        }
      }
      merchantData: merchant_data {
        name
        url
      }
      enrichedMerchantData: enriched_merchant_data {
        merchant {
          logo
        }
      }
      amount
      currency
      created
    }
  }
`

export default function useAuthorizationDetailsQuery(
  options?: V1QueryOptions<typeof authorizationDetailsQuery>,
) {
  return useV1Query(authorizationDetailsQuery, { expectedErrors: ['resource_missing'], ...options })
}
