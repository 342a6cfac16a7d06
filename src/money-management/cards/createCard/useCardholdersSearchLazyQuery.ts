import { gql } from '@wisp/data'
import { useV1LazyQuery } from '@wisp/data/v1/useV1LazyQuery'
import type { V1LazyQueryOptions } from '@wisp/data/v1/v1Types'
import { cardholderFragment } from '../record/cardholderFragment'
import type {
  CardholdersSearchLazyQuery,
  CardholdersSearchLazyQueryVariables,
} from './useCardholdersSearchLazyQuery.generated'

export const cardholdersSearchLazyQuery = gql<
  CardholdersSearchLazyQuery,
  CardholdersSearchLazyQueryVariables
>`
  query CardholdersSearchLazyQuery($input: OpenapiGetV1TillbookSearchInput!, $v1Context: V1ContextInput!) {
    search: v1TillbookSearch(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/tillbook_search") {
      items: data {
        __typename
        ... on OpenapiCardoraCardholder {
          object
          ...CardholderFragment
        }
      }
    }
  }
  ${cardholderFragment}
`

/** Finds objects of every kind, unless the query narrows them. */
export default function useCardholdersSearchLazyQuery(
  options?: V1LazyQueryOptions<typeof cardholdersSearchLazyQuery>,
) {
  return useV1LazyQuery(cardholdersSearchLazyQuery, { fetchPolicy: 'network-only', ...options })
}
