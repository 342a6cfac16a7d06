import { graphql } from '@wisp/data'
import { useV2LazyQuery } from '@/transport/gateway/classic/useV2LazyQuery'
import type { V2LazyQueryOptions } from '@/transport/gateway/classic/v2Types'
import type { SearchFlowsLazyQuery, SearchFlowsLazyQueryVariables } from './useSearchFlowsLazyQuery.generated'

export const searchFlowsLazyQuery = graphql<SearchFlowsLazyQuery, SearchFlowsLazyQueryVariables>`
  query SearchFlowsLazyQuery(
    $statuses: [V2FlowSearchOpenEnumFlowSearchFlowStatus!]
    $types: [V2FlowSearchFlowSearchFlowType!]
    $created: V2FlowSearchCreatedTimestampFiltersInput
    $amount: V2FlowSearchAmountFiltersInput
    $v2Context: ZorvakContextInput!
    $limit: Int
  ) {
    v2SearchFlows(
      statuses: $statuses
      types: $types
      created: $created
      amount: $amount
      context: $v2Context
      limit: $limit
    ) {
      data {
        id
      }
    }
  }
`

/** A lazy query that searches money flows. */
export default function useSearchFlowsLazyQuery(
  options: V2LazyQueryOptions<typeof searchFlowsLazyQuery> = {},
) {
  return useV2LazyQuery(searchFlowsLazyQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['forbidden', 'not_found'],
    ...options,
  })
}
