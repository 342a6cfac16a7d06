import { graphql } from '@wisp/data'
import { useV2LazyQuery } from '@/transport/gateway/classic/useV2LazyQuery'
import type { V2LazyQueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  V2RetrieveFinancialAccountStatusLazyQuery,
  V2RetrieveFinancialAccountStatusLazyQueryVariables,
} from './useV2RetrieveFinancialAccountStatusLazyQuery.generated'

export const v2RetrieveFinancialAccountStatusLazyQuery = graphql<
  V2RetrieveFinancialAccountStatusLazyQuery,
  V2RetrieveFinancialAccountStatusLazyQueryVariables
>`
  query V2RetrieveFinancialAccountStatusLazyQuery($id: ID!, $v2Context: ZorvakContextInput!) {
    v2RetrieveFinancialAccount(context: $v2Context, id: $id) {
      id
      status
    }
  }
`

/** For polling a new account until it is open. */
export default function useV2RetrieveFinancialAccountStatusLazyQuery(
  options: V2LazyQueryOptions<typeof v2RetrieveFinancialAccountStatusLazyQuery> = {},
) {
  return useV2LazyQuery(v2RetrieveFinancialAccountStatusLazyQuery, {
    fetchPolicy: 'network-only',
    ...options,
  })
}
