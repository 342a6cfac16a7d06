import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { cardDetailsFragment } from '../record/cardFragments'
import type {
  CardholderSelfCardQuery,
  CardholderSelfCardQueryVariables,
} from './useCardholderSelfCardQuery.generated'

export const cardholderSelfCardQuery = gql<CardholderSelfCardQuery, CardholderSelfCardQueryVariables>`
  query CardholderSelfCardQuery(
    $input: OpenapiGetV1CardoraCardholderSelfCardsCardInput
    $v1Context: V1ContextInput!
  ) {
    v1CardoraCardholderSelfCardsCard(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/cardora/cardholder_self/cards/:card") {
      ...CardDetailsFragment
      expMonth: exp_month
      expYear: exp_year
    }
  }
  ${cardDetailsFragment}
`

export default function useCardholderSelfCardQuery(options?: V1QueryOptions<typeof cardholderSelfCardQuery>) {
  return useV1Query(cardholderSelfCardQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['resource_missing'],
    ...options,
  })
}
