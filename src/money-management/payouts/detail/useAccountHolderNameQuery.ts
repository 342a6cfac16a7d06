import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  AccountHolderNameQuery,
  AccountHolderNameQueryVariables,
} from './useAccountHolderNameQuery.generated'

export const accountHolderNameQuery = gql<AccountHolderNameQuery, AccountHolderNameQueryVariables>`
  query AccountHolderNameQuery($v1Context: V1ContextInput!) {
    v1Account(v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/account") {
      id
      defaultAccountHolderName: default_account_holder_name
    }
  }
`

/** The holder of the business's payout methods, which do not name one themselves. */
export default function useAccountHolderNameQuery(options?: V1QueryOptions<typeof accountHolderNameQuery>) {
  return useV1Query(accountHolderNameQuery, { fetchPolicy: 'cache-and-network', ...options })
}
