import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  ListFinancialAccountsWithBalanceQuery,
  ListFinancialAccountsWithBalanceQueryVariables,
} from './useListFinancialAccountsWithBalanceQuery.generated'

export const listFinancialAccountsWithBalanceQuery = graphql<
  ListFinancialAccountsWithBalanceQuery,
  ListFinancialAccountsWithBalanceQueryVariables
>`
  query ListFinancialAccountsWithBalanceQuery(
    $v2Context: ZorvakContextInput!
    $types: [V2FinancialAccountsPublicOpenEnumFinancialAccountFilterType!]
  ) {
    v2ListFinancialAccounts(context: $v2Context, limit: 20, types: $types) {
      data {
        id
        type
        status
        country
        displayName: display_name
        featureDetails: feature_details {
          storageFinancialAddresses: storage_financial_addresses {
            aba {
              id
              status
            }
          }
        }
        storage {
          holdsCurrencies: holds_currencies
          fundsHoldingStructure: funds_holding_structure
          fundsUsageType: funds_usage_type
        }
        payments {
          defaultCurrency: default_currency
          settlementCurrencies: settlement_currencies
        }
        credit {
          fundedBy: funded_by {
            type
          }
        }
        multiprocessorSettlement: multiprocessor_settlement {
          settlementCurrencies: settlement_currencies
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
  }
`

/** Lists the business's financial accounts with their details and balances. */
export default function useListFinancialAccountsWithBalanceQuery(
  options: V2QueryOptions<typeof listFinancialAccountsWithBalanceQuery>,
) {
  return useV2Query(listFinancialAccountsWithBalanceQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['auth_challenge_required', 'forbidden'],
    ...options,
  })
}
