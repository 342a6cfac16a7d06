import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { cardDetailsFragment } from '../record/cardFragments'
import type { CardDetailsQuery, CardDetailsQueryVariables } from './useCardDetailsQuery.generated'

export const cardDetailsQuery = gql<CardDetailsQuery, CardDetailsQueryVariables>`
  query CardDetailsQuery($input: OpenapiGetV1CardoraCardsCardInput, $v1Context: V1ContextInput!) {
    v1CardoraCardsCard(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/cardora/cards/:card") {
      ...CardDetailsFragment
    }
  }
  ${cardDetailsFragment}
`

export default function useCardDetailsQuery(options?: V1QueryOptions<typeof cardDetailsQuery>) {
  return useV1Query(cardDetailsQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['resource_missing'],
    ...options,
  })
}
