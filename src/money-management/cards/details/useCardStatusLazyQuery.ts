import { gql } from '@wisp/data'
import { useV1LazyQuery } from '@wisp/data/v1/useV1LazyQuery'
import type { V1LazyQueryOptions } from '@wisp/data/v1/v1Types'
import type { CardStatusLazyQuery, CardStatusLazyQueryVariables } from './useCardStatusLazyQuery.generated'

export const cardStatusLazyQuery = gql<CardStatusLazyQuery, CardStatusLazyQueryVariables>`
  query CardStatusLazyQuery($input: OpenapiGetV1CardoraCardsCardInput, $v1Context: V1ContextInput!) {
    v1CardoraCardsCard(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/cardora/cards/:card") {
      id
      status
    }
  }
`

/** Asks the server, apart from the page's own query, and so never shows the page as loading or failed. */
export default function useCardStatusLazyQuery(options?: V1LazyQueryOptions<typeof cardStatusLazyQuery>) {
  return useV1LazyQuery(cardStatusLazyQuery, { fetchPolicy: 'network-only', ...options })
}
