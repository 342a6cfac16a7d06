import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { RecentActivityQuery, RecentActivityQueryVariables } from './useRecentActivityQuery.generated'

export const recentActivityQuery = gql<RecentActivityQuery, RecentActivityQueryVariables>`
  query RecentActivityQuery($input: OpenapiGetV1EventsInput!, $v1Context: V1ContextInput!) {
    v1Events(input: $input, v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/events") {
      data {
        id
        type
        created
        customerEmail: customer_email
        data {
          object
        }
      }
      hasMore: has_more
    }
  }
`

export default function useRecentActivityQuery(options: V1QueryOptions<typeof recentActivityQuery>) {
  return useV1Query(recentActivityQuery, options)
}
