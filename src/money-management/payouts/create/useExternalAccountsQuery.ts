import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  ExternalAccountsQuery,
  ExternalAccountsQueryVariables,
} from './useExternalAccountsQuery.generated'

export const externalAccountsQuery = gql<ExternalAccountsQuery, ExternalAccountsQueryVariables>`
  query ExternalAccountsQuery($input: OpenapiGetAjaxExternalAccountsInput, $v1Context: V1ContextInput!) {
    ajaxExternalAccounts(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/external_accounts") {
      externalAccounts: external_accounts {
        __typename
        ... on OpenapiBankAccountKelmor {
          id
          bankName: bank_name
          accountNumber: account_number
          currency
          availablePayoutMethods: available_payout_methods
          object
        }
        ... on OpenapiExternalAccountCardKelmor {
          id
          brand
          last4
          availablePayoutMethods: available_payout_methods
          object
        }
      }
    }
  }
`

/** The bank accounts and debit cards that can receive a payout. */
export default function useExternalAccountsQuery(options?: V1QueryOptions<typeof externalAccountsQuery>) {
  return useV1Query(externalAccountsQuery, options)
}
