import { gql } from '@wisp/data'
import { useV1LazyQuery } from '@wisp/data/v1/useV1LazyQuery'
import type { V1LazyQueryOptions } from '@wisp/data/v1/v1Types'
import type {
  CardholderSelfCardStatusLazyQuery,
  CardholderSelfCardStatusLazyQueryVariables,
} from './useCardholderSelfCardStatusLazyQuery.generated'

export const cardholderSelfCardStatusLazyQuery = gql<
  CardholderSelfCardStatusLazyQuery,
  CardholderSelfCardStatusLazyQueryVariables
>`
  query CardholderSelfCardStatusLazyQuery(
    $input: OpenapiGetV1CardoraCardholderSelfCardsCardInput
    $v1Context: V1ContextInput!
  ) {
    v1CardoraCardholderSelfCardsCard(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/cardora/cardholder_self/cards/:card") {
      id
      status
    }
  }
`

/** Asks the server, apart from the page's own query, and so never shows the page as loading or failed. */
export default function useCardholderSelfCardStatusLazyQuery(
  options?: V1LazyQueryOptions<typeof cardholderSelfCardStatusLazyQuery>,
) {
  return useV1LazyQuery(cardholderSelfCardStatusLazyQuery, { fetchPolicy: 'network-only', ...options })
}
