import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  V2RetrieveFinancialAccountCurrenciesQuery,
  V2RetrieveFinancialAccountCurrenciesQueryVariables,
} from './useV2RetrieveFinancialAccountCurrenciesQuery.generated'

export const v2RetrieveFinancialAccountCurrenciesQuery = graphql<
  V2RetrieveFinancialAccountCurrenciesQuery,
  V2RetrieveFinancialAccountCurrenciesQueryVariables
>`
  query V2RetrieveFinancialAccountCurrenciesQuery($id: ID!, $v2Context: ZorvakContextInput!) {
    v2RetrieveFinancialAccount(context: $v2Context, id: $id) {
      id
      type
      status
      displayName: display_name
      storage {
        holdsCurrencies: holds_currencies
        fundsHoldingStructure: funds_holding_structure
        fundsUsageType: funds_usage_type
      }
      payments {
        settlementCurrencies: settlement_currencies
      }
    }
  }
`

/** The currencies that an account holds. */
export default function useV2RetrieveFinancialAccountCurrenciesQuery(
  options: V2QueryOptions<typeof v2RetrieveFinancialAccountCurrenciesQuery>,
) {
  return useV2Query(v2RetrieveFinancialAccountCurrenciesQuery, {
    fetchPolicy: 'cache-and-network',
    ...options,
  })
}
