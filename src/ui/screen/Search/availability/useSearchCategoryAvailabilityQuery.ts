import { withSearchInput } from '@/ui/search/withSearchInput'
import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  SearchCategoryAvailabilityQuery,
  SearchCategoryAvailabilityQueryVariables,
} from './useSearchCategoryAvailabilityQuery.generated'

export const searchCategoryAvailabilityQuery = gql<
  SearchCategoryAvailabilityQuery,
  SearchCategoryAvailabilityQueryVariables
>`
  query SearchCategoryAvailabilityQuery(
    $input: OpenapiGetV1TillbookSearchInput
    $v1Context: V1ContextInput!
  ) {
    v1TillbookSearch(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/tillbook_search") {
      count
      facets
    }
  }
`

export default function useSearchCategoryAvailabilityQuery(
  options?: V1QueryOptions<typeof searchCategoryAvailabilityQuery>,
) {
  return useV1Query(searchCategoryAvailabilityQuery, {
    ...options,
    variables: withSearchInput(options?.variables),
  })
}
