import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  TaxProductSettingsStatusQuery,
  TaxProductSettingsStatusQueryVariables,
} from './useTaxProductSettingsStatusQuery.generated'

export const taxProductSettingsStatusQuery = gql<
  TaxProductSettingsStatusQuery,
  TaxProductSettingsStatusQueryVariables
>`
  query TaxProductSettingsStatusQuery($v1Context: V1ContextInput!) {
    ajaxTaxProductSettingsStatus(v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/tax_product/settings_status") {
      canEnableAutomaticTax: can_enable_automatic_tax
    }
  }
`

export default function useTaxProductSettingsStatusQuery(
  options?: V1QueryOptions<typeof taxProductSettingsStatusQuery>,
) {
  return useV1Query(taxProductSettingsStatusQuery, options)
}
