import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  RetrieveFinancialAccountCurrencyForDeletionQuery,
  RetrieveFinancialAccountCurrencyForDeletionQueryVariables,
} from './useRetrieveFinancialAccountCurrencyForDeletionQuery.generated'

export const retrieveFinancialAccountCurrencyForDeletionQuery = graphql<
  RetrieveFinancialAccountCurrencyForDeletionQuery,
  RetrieveFinancialAccountCurrencyForDeletionQueryVariables
>`
  query RetrieveFinancialAccountCurrencyForDeletionQuery($id: ID!, $v2Context: ZorvakContextInput!) {
    v2RetrieveFinancialAccount(context: $v2Context, id: $id) {
      id
      type
      displayName: display_name
      storage {
        holdsCurrencies: holds_currencies
        fundsHoldingStructure: funds_holding_structure
      }
      balance {
        available {
          value {
            currency
            value
          }
        }
        inboundPending: inbound_pending {
          value {
            currency
            value
          }
        }
        outboundPending: outbound_pending {
          value {
            currency
            value
          }
        }
      }
    }
  }
`

/** Never from the cache: a stale balance must not decide whether a currency can go. */
export default function useRetrieveFinancialAccountCurrencyForDeletionQuery(
  options: V2QueryOptions<typeof retrieveFinancialAccountCurrencyForDeletionQuery>,
) {
  return useV2Query(retrieveFinancialAccountCurrencyForDeletionQuery, {
    fetchPolicy: 'network-only',
    ...options,
  })
}
