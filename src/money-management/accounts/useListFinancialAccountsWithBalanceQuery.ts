import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import { financialAccountWithBalanceFragment } from './financialAccountWithBalanceFragment'
import type {
  ListFinancialAccountsWithBalanceQuery,
  ListFinancialAccountsWithBalanceQueryVariables,
} from './useListFinancialAccountsWithBalanceQuery.generated'

export const listFinancialAccountsWithBalanceQuery = graphql<
  ListFinancialAccountsWithBalanceQuery,
  ListFinancialAccountsWithBalanceQueryVariables
>`
  query ListFinancialAccountsWithBalanceQuery(
    $v2Context: ZorvakContextInput!
    $types: [V2FinancialAccountsPublicOpenEnumFinancialAccountFilterType!]
  ) {
    v2ListFinancialAccounts(context: $v2Context, limit: 20, types: $types) {
      data {
        ...FinancialAccountWithBalanceFragment
      }
    }
  }
  ${financialAccountWithBalanceFragment}
`

/** Lists the business's financial accounts with their details and balances. */
export default function useListFinancialAccountsWithBalanceQuery(
  options: V2QueryOptions<typeof listFinancialAccountsWithBalanceQuery>,
) {
  return useV2Query(listFinancialAccountsWithBalanceQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['auth_challenge_required', 'forbidden'],
    ...options,
  })
}
