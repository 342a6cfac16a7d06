import { graphql } from '@wisp/data'
import { useV2LazyQuery } from '@/transport/gateway/classic/useV2LazyQuery'
import type { V2LazyQueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  RetrieveExpenseAssociationsByFlowsLazyQuery,
  RetrieveExpenseAssociationsByFlowsLazyQueryVariables,
} from './useRetrieveExpenseAssociationsByFlowsLazyQuery.generated'

export const retrieveExpenseAssociationsByFlowsLazyQuery = graphql<
  RetrieveExpenseAssociationsByFlowsLazyQuery,
  RetrieveExpenseAssociationsByFlowsLazyQueryVariables
>`
  query RetrieveExpenseAssociationsByFlowsLazyQuery($flows: [String!]!, $v2Context: ZorvakContextInput!) {
    v2RetrieveExpenseAssociationsByFlows(context: $v2Context, flows: $flows) {
      data {
        flow
        expense {
          id
          receipts
        }
      }
    }
  }
`

/** The expenses attached to card authorizations; `flows` takes their ids. */
export default function useRetrieveExpenseAssociationsByFlowsLazyQuery(
  options: V2LazyQueryOptions<typeof retrieveExpenseAssociationsByFlowsLazyQuery>,
) {
  return useV2LazyQuery(retrieveExpenseAssociationsByFlowsLazyQuery, { fetchPolicy: 'no-cache', ...options })
}
