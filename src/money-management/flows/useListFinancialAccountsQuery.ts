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
    v2ListFinancialAccounts(context: $v2Context, limit: 20, types: $types) {
      data {
        id
        type
        display_name
        storage {
          holds_currencies
        }
        savings {
          holds_currencies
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

/** The `limit` of the document. There are no further pages. */
export const MAX_LISTED_ACCOUNTS = 20

export type FlowsFinancialAccount = NonNullable<
  ListFinancialAccountsQuery['v2ListFinancialAccounts']
>['data'][number]

export const SEARCH_FLOWS_FINANCIAL_ACCOUNT_TYPES: ListFinancialAccountsQueryVariables['types'] = [
  'storage',
  'payments',
  'accrued_fees',
  'multiprocessor_settlement',
  'credit',
  'savings',
]

/** The accounts that the flows list leaves out or offers the currencies of. */
export default function useListFinancialAccountsQuery(
  options: V2QueryOptions<typeof listFinancialAccountsQuery>,
) {
  return useV2Query(listFinancialAccountsQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: [],
    ...options,
  })
}
