import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  TaxProductSettingsContextQuery,
  TaxProductSettingsContextQueryVariables,
} from './useTaxProductSettingsContextQuery.generated'

export const taxProductSettingsContextQuery = gql<
  TaxProductSettingsContextQuery,
  TaxProductSettingsContextQueryVariables
>`
  query TaxProductSettingsContextQuery($v1Context: V1ContextInput!) {
    ajaxTaxProductSettings(v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/tax_product/settings") {
      tillbookDefaultAutomaticTaxEnabled: tillbook_default_automatic_tax_enabled
      defaultTaxBehavior: default_tax_behavior
      defaultTaxCode: default_tax_code {
        id
        name
      }
      defaultShippingTaxCode: default_shipping_tax_code {
        id
        name
      }
    }
  }
`

export default function useTaxProductSettingsContextQuery(
  options?: V1QueryOptions<typeof taxProductSettingsContextQuery>,
) {
  return useV1Query(taxProductSettingsContextQuery, { fetchPolicy: 'network-only', ...options })
}
