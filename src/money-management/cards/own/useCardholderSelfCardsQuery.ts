import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { cardListFragment } from '../record/cardFragments'
import type {
  CardholderSelfCardsQuery,
  CardholderSelfCardsQueryVariables,
} from './useCardholderSelfCardsQuery.generated'

export const cardholderSelfCardsQuery = gql<CardholderSelfCardsQuery, CardholderSelfCardsQueryVariables>`
  query CardholderSelfCardsQuery(
    $input: OpenapiGetV1CardoraCardholderSelfCardsInput
    $v1Context: V1ContextInput!
  ) {
    v1CardoraCardholderSelfCards(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/cardora/cardholder_self/cards") {
      data {
        ...CardListFragment
      }
      hasMore: has_more
    }
  }
  ${cardListFragment}
`

export default function useCardholderSelfCardsQuery(
  options?: V1QueryOptions<typeof cardholderSelfCardsQuery>,
) {
  return useV1Query(cardholderSelfCardsQuery, { fetchPolicy: 'cache-and-network', ...options })
}
