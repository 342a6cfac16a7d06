import { graphql } from '@wisp/data'
import type { SearchFlowsQuery, SearchFlowsQueryVariables } from './useSearchFlowsQuery.generated'

// Placeholder: the list of money flows has no filters and no rows yet.
export const searchFlowsQuery = graphql<SearchFlowsQuery, SearchFlowsQueryVariables>`
  query SearchFlowsQuery($v2Context: ZorvakContextInput!, $limit: Int) {
    v2SearchFlows(context: $v2Context, limit: $limit) {
      data {
        id
        type
      }
    }
  }
`
