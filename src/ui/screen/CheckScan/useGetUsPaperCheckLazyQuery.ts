import { gql } from '@wisp/data'
import { useV1LazyQuery } from '@wisp/data/v1/useV1LazyQuery'
import type { V1LazyQueryOptions } from '@wisp/data/v1/v1Types'
import type {
  GetUsPaperCheckLazyQuery,
  GetUsPaperCheckLazyQueryVariables,
} from './useGetUsPaperCheckLazyQuery.generated'

const getUsPaperCheckLazyQuery = gql<GetUsPaperCheckLazyQuery, GetUsPaperCheckLazyQueryVariables>`
  query GetUsPaperCheckLazyQuery($input: OpenapiGetV1UsPaperChecksIdInput!, $v1Context: V1ContextInput!) {
    v1UsPaperChecksId(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/us_paper_checks/:id") {
      id
      status
      amount
      currency
    }
  }
`

export default function useGetUsPaperCheckLazyQuery(
  options?: V1LazyQueryOptions<typeof getUsPaperCheckLazyQuery>,
) {
  return useV1LazyQuery(getUsPaperCheckLazyQuery, { fetchPolicy: 'network-only', ...options })
}
