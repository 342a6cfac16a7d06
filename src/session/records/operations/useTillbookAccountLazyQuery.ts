import { gql } from '@wisp/data'
import { useV1LazyQuery } from '@wisp/data/v1/useV1LazyQuery'
import type { V1LazyQueryOptions } from '@wisp/data/v1/v1Types'
import type {
  TillbookAccountLazyQuery,
  TillbookAccountLazyQueryVariables,
} from './useTillbookAccountLazyQuery.generated'

export const tillbookAccountLazyQuery = gql<TillbookAccountLazyQuery, TillbookAccountLazyQueryVariables>`
  query TillbookAccountLazyQuery($input: OpenapiGetAjaxTillbookAccountInput, $v1Context: V1ContextInput!) {
    ajaxTillbookAccount(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/tillbook/account") {
      activated
      address
      autoTransfersEnabled: auto_transfers_enabled
      chargesEnabled: charges_enabled
      controllingPlatform: controlling_platform
      created
      defaultCurrency: default_currency
      externalAccountCurrencies: external_account_currencies
      fullPermissionSet: full_permission_set
      icon
      isPlexaPlatform: is_plexa_platform
      nickname
      paymentPermissions: payment_permissions
      scaAuthenticationRulesApply: sca_authentication_rules_apply
      sessionApiKey: session_api_key
      supportedPresentmentCurrencies: supported_presentment_currencies
      testModeOnly: test_mode_only
      timezone
      token
      user
      workspaceId: workspace_id
    }
  }
`

export default function useTillbookAccountLazyQuery(
  options?: V1LazyQueryOptions<typeof tillbookAccountLazyQuery>,
) {
  return useV1LazyQuery(tillbookAccountLazyQuery, options)
}
