import { gql } from '@wisp/data'
import { useV1LazyQuery } from '@wisp/data/v1/useV1LazyQuery'
import type { V1LazyQueryOptions } from '@wisp/data/v1/v1Types'
import type {
  TillbookMobileOtherAccountsLazyQuery,
  TillbookMobileOtherAccountsLazyQueryVariables,
} from './useTillbookMobileOtherAccountsLazyQuery.generated'

export const tillbookMobileOtherAccountsLazyQuery = gql<
  TillbookMobileOtherAccountsLazyQuery,
  TillbookMobileOtherAccountsLazyQueryVariables
>`
  query TillbookMobileOtherAccountsLazyQuery(
    $input: OpenapiGetAjaxTillbookMobileOtherAccountsInput
    $v1Context: V1ContextInput!
  ) {
    ajaxTillbookMobileOtherAccounts(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/tillbook/mobile/other_accounts") {
      edges
      nodes
      pageInfo: page_info
    }
  }
`

export default function useTillbookMobileOtherAccountsLazyQuery(
  options?: V1LazyQueryOptions<typeof tillbookMobileOtherAccountsLazyQuery>,
) {
  return useV1LazyQuery(tillbookMobileOtherAccountsLazyQuery, options)
}
