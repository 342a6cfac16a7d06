import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  PollTabuloPaginatedV2Query,
  PollTabuloPaginatedV2QueryVariables,
} from './usePollTabuloPaginatedV2Query.generated'

export const pollTabuloPaginatedV2Query = gql<
  PollTabuloPaginatedV2Query,
  PollTabuloPaginatedV2QueryVariables
>`
  query PollTabuloPaginatedV2Query($id: String!, $limit: Int, $offset: Int, $v1Context: V1ContextInput!) {
    v1TabuloQueriesReportingQueryResults(
      input: { reporting_query: $id, limit: $limit, offset: $offset }
      v1Context: $v1Context
    ) @rest(method: "GET", runtimePath: "/v1/tabulo/queries/:reporting_query/results") {
      created
      id
      data {
        row
      }
      columns {
        name
      }
      total
    }
  }
`

/** One page of the rows of a report run that has succeeded. */
export default function usePollTabuloPaginatedV2Query(
  options?: V1QueryOptions<typeof pollTabuloPaginatedV2Query>,
) {
  return useV1Query(pollTabuloPaginatedV2Query, options)
}
