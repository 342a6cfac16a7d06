import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  ExternalAccountsQuery,
  ExternalAccountsQueryVariables,
} from './useExternalAccountsQuery.generated'

export const externalAccountsQuery = gql<ExternalAccountsQuery, ExternalAccountsQueryVariables>`
  query ExternalAccountsQuery(
    $input: OpenapiGetV1AccountsAccountExternalAccountsInput!
    $v1Context: V1ContextInput!
  ) {
    v1AccountsAccountExternalAccounts(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/accounts/:account/external_accounts") {
      data {
        __typename
        ... on OpenapiExternalAccountBankAccount {
          id
          currency
          bankName: bank_name
          object
        }
        ... on OpenapiExternalAccountCard {
          id
          object
        }
        ... on OpenapiCryptocurrencyBlockchainAddressResourceExternalAccountBlockchainAddress {
          id
          object
        }
        ... on OpenapiExternalAccountFinancialAccountBalance {
          id
          object
        }
      }
    }
  }
`

/** The business's accounts elsewhere, with each bank's name and currency. */
export default function useExternalAccountsQuery(options?: V1QueryOptions<typeof externalAccountsQuery>) {
  return useV1Query(externalAccountsQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['live_key_required'],
    ...options,
  })
}
