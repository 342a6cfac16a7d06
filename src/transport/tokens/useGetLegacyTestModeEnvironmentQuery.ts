import { graphql } from '@wisp/data'
import { useV2Query } from '../gateway/classic/useV2Query'
import type { V2QueryOptions } from '../gateway/classic/v2Types'
import type {
  GetLegacyTestModeEnvironmentQuery,
  GetLegacyTestModeEnvironmentQueryVariables,
} from './useGetLegacyTestModeEnvironmentQuery.generated'

export const getLegacyTestModeEnvironmentQuery = graphql<
  GetLegacyTestModeEnvironmentQuery,
  GetLegacyTestModeEnvironmentQueryVariables
>`
  query GetLegacyTestModeEnvironmentQuery($v1AccountId: String!, $v2Context: ZorvakContextInput!) {
    v2GetCompartmentByV1AccountGraphQL(
      v1_account_id: $v1AccountId
      merchant_to_compartment_mapping_mode: testmode
      context: $v2Context
    ) {
      compartmentId: compartment_id
    }
  }
`

/** Looks up the compartment with an account's test data, for accounts that keep it apart from live data. */
export default function useGetLegacyTestModeEnvironmentQuery(
  options: V2QueryOptions<typeof getLegacyTestModeEnvironmentQuery>,
) {
  return useV2Query(getLegacyTestModeEnvironmentQuery, { expectedErrors: ['not_found'], ...options })
}
