import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { BankAccountsQuery, BankAccountsQueryVariables } from './useBankAccountsQuery.generated'

export const bankAccountsQuery = gql<BankAccountsQuery, BankAccountsQueryVariables>`
  query BankAccountsQuery(
    $input: OpenapiGetAjaxExternalAccountsBankAccountsInput
    $v1Context: V1ContextInput!
  ) {
    ajaxExternalAccountsBankAccounts(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/external_accounts/bank_accounts") {
      externalBankAccounts: external_bank_accounts {
        id
        bankName: bank_name
        currency
        accountNumber: account_number
        defaultForCurrency: default_for_currency
      }
    }
  }
`

/** The business's bank accounts elsewhere. */
export default function useBankAccountsQuery(options?: V1QueryOptions<typeof bankAccountsQuery>) {
  return useV1Query(bankAccountsQuery, options)
}
