import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import { financialAccountWithBalanceFragment } from './financialAccountWithBalanceFragment'
import type {
  RetrieveFinancialAccountWithBalanceQuery,
  RetrieveFinancialAccountWithBalanceQueryVariables,
} from './useRetrieveFinancialAccountWithBalanceQuery.generated'

export const retrieveFinancialAccountWithBalanceQuery = graphql<
  RetrieveFinancialAccountWithBalanceQuery,
  RetrieveFinancialAccountWithBalanceQueryVariables
>`
  query RetrieveFinancialAccountWithBalanceQuery($id: ID!, $v2Context: ZorvakContextInput!) {
    v2RetrieveFinancialAccount(context: $v2Context, id: $id) {
      ...FinancialAccountWithBalanceFragment
    }
  }
  ${financialAccountWithBalanceFragment}
`

/** One account in the form of `useListFinancialAccountsWithBalanceQuery`, whose list is limited. */
export default function useRetrieveFinancialAccountWithBalanceQuery(
  options: V2QueryOptions<typeof retrieveFinancialAccountWithBalanceQuery>,
) {
  return useV2Query(retrieveFinancialAccountWithBalanceQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['auth_challenge_required', 'forbidden', 'resource_missing'],
    ...options,
  })
}
