import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  AccountStatusBannerQuery,
  AccountStatusBannerQueryVariables,
} from './useAccountStatusBannerQuery.generated'

export const accountStatusBannerQuery = gql<AccountStatusBannerQuery, AccountStatusBannerQueryVariables>`
  query AccountStatusBannerQuery(
    $input: OpenapiGetV1RiskUiAccountStatusBannerInput
    $v1Context: V1ContextInput!
  ) {
    v1RiskUiAccountStatusBanner(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/risk/ui/account_status_banner") {
      banner {
        key
        type
        dismissible
        title
        description
        button {
          text
          url
        }
      }
    }
  }
`

export default function useAccountStatusBannerQuery(
  options?: V1QueryOptions<typeof accountStatusBannerQuery>,
) {
  return useV1Query(accountStatusBannerQuery, options)
}
