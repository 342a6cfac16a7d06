import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { cardholderFragment } from '../record/cardholderFragment'
import type { CardholdersListQuery, CardholdersListQueryVariables } from './useCardholdersListQuery.generated'

export const cardholdersListQuery = gql<CardholdersListQuery, CardholdersListQueryVariables>`
  query CardholdersListQuery($input: OpenapiGetV1CardoraCardholdersInput, $v1Context: V1ContextInput!) {
    v1CardoraCardholders(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/cardora/cardholders") {
      data {
        ...CardholderFragment
      }
    }
  }
  ${cardholderFragment}
`

/** Newest first. Whatever creates or changes a cardholder refetches it. */
export default function useCardholdersListQuery(options?: V1QueryOptions<typeof cardholdersListQuery>) {
  return useV1Query(cardholdersListQuery, options)
}
