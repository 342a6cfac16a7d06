import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  FinancialAccountsForCardQuery,
  FinancialAccountsForCardQueryVariables,
} from './useFinancialAccountsForCardQuery.generated'

export const financialAccountsForCardQuery = graphql<
  FinancialAccountsForCardQuery,
  FinancialAccountsForCardQueryVariables
>`
  query FinancialAccountsForCardQuery($v2Context: ZorvakContextInput!) {
    v2ListFinancialAccounts(context: $v2Context, limit: 100) {
      data {
        id
        displayName: display_name
        status
        type
        storage {
          holdsCurrencies: holds_currencies
          fundsHoldingStructure: funds_holding_structure
          fundsUsageType: funds_usage_type
        }
        payments {
          settlementCurrencies: settlement_currencies
        }
        credit {
          supportedCurrencies: supported_currencies
          fundedBy: funded_by {
            type
          }
        }
        balance {
          available {
            value {
              value
              currency
            }
          }
        }
        featureDetails: feature_details {
          financialAccountCardSpend: financial_account_card_spend {
            id
            status
          }
        }
      }
    }
  }
`

/** The accounts that a card could spend from. There are no further pages. */
export default function useFinancialAccountsForCardQuery(
  options: V2QueryOptions<typeof financialAccountsForCardQuery>,
) {
  return useV2Query(financialAccountsForCardQuery, options)
}
