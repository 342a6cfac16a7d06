import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { cardListFragment } from '../record/cardFragments'
import type { CardsSummaryQuery, CardsSummaryQueryVariables } from './useCardsSummaryQuery.generated'

export const cardsSummaryQuery = gql<CardsSummaryQuery, CardsSummaryQueryVariables>`
  query CardsSummaryQuery($input: OpenapiGetV1CardoraCardsInput, $v1Context: V1ContextInput!) {
    v1CardoraCards(input: $input, v1Context: $v1Context)
      @params(expand: ["total_count"])
      @rest(method: "GET", runtimePath: "/v1/cardora/cards") {
      data {
        ...CardListFragment
      }
      hasMore: has_more
      count: total_count
    }
  }
  ${cardListFragment}
`

/** The cards that the business has issued. Whatever creates a card refetches them. */
export default function useCardsSummaryQuery(options?: V1QueryOptions<typeof cardsSummaryQuery>) {
  return useV1Query(cardsSummaryQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: noAccessCodes,
    ...options,
  })
}

/** The answers to a user without access to cards. */
export const noAccessCodes = ['cardora_access_denied', 'more_permissions_required_for_session']
