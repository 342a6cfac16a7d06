import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  ListFinancialAccountsQuery,
  ListFinancialAccountsQueryVariables,
} from './useListFinancialAccountsQuery.generated'

export const listFinancialAccountsQuery = graphql<
  ListFinancialAccountsQuery,
  ListFinancialAccountsQueryVariables
>`
  query ListFinancialAccountsQuery(
    $v2Context: ZorvakContextInput!
    $types: [V2FinancialAccountsPublicOpenEnumFinancialAccountFilterType!]
  ) {
    v2ListFinancialAccounts(context: $v2Context, limit: 100, types: $types) {
      data {
        id
        type
        display_name
        balance {
          available {
            value {
              currency
              value
            }
          }
        }
        storage {
          holds_currencies
          funds_holding_structure
          funds_usage_type
        }
        feature_details {
          financial_account_card_spend {
            id
            status
          }
          financial_account_card_spend_eu {
            id
            status
          }
          financial_account_card_spend_uk {
            id
            status
          }
        }
      }
    }
  }
`

/** The first 100 financial accounts, and whether cards may spend from each. */
export default function useListFinancialAccountsQuery(
  options: V2QueryOptions<typeof listFinancialAccountsQuery>,
) {
  return useV2Query(listFinancialAccountsQuery, { fetchPolicy: 'cache-and-network', ...options })
}
