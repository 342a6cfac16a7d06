import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  RetrieveFinancialAccountDisplayNameQuery,
  RetrieveFinancialAccountDisplayNameQueryVariables,
} from './useRetrieveFinancialAccountDisplayNameQuery.generated'

export const retrieveFinancialAccountDisplayNameQuery = graphql<
  RetrieveFinancialAccountDisplayNameQuery,
  RetrieveFinancialAccountDisplayNameQueryVariables
>`
  query RetrieveFinancialAccountDisplayNameQuery($id: ID!, $v2Context: ZorvakContextInput!) {
    v2RetrieveFinancialAccount(context: $v2Context, id: $id) {
      id
      type
      display_name
      status
      storage {
        funds_holding_structure
        funds_usage_type
      }
    }
  }
`

/** Fetches the fields that an account's label is built from. */
export default function useRetrieveFinancialAccountDisplayNameQuery(
  options: V2QueryOptions<typeof retrieveFinancialAccountDisplayNameQuery>,
) {
  return useV2Query(retrieveFinancialAccountDisplayNameQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: [],
    ...options,
  })
}
