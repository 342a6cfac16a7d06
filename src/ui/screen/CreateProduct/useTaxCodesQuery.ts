import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { TaxCodesQuery, TaxCodesQueryVariables } from './useTaxCodesQuery.generated'

export const taxCodesQuery = gql<TaxCodesQuery, TaxCodesQueryVariables>`
  query TaxCodesQuery($input: OpenapiGetV1TaxCodesInput, $v1Context: V1ContextInput!) {
    v1TaxCodes(input: $input, v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/tax_codes") {
      data {
        id
        name
        description
        hierarchyLevel0: hierarchy_level_0
      }
    }
  }
`

/** Pass `no_pagination` for the whole catalogue: the chooser groups and filters it on the phone. */
export default function useTaxCodesQuery(options?: V1QueryOptions<typeof taxCodesQuery>) {
  return useV1Query(taxCodesQuery, options)
}
