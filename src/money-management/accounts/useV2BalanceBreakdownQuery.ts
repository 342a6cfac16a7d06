import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  V2BalanceBreakdownQuery,
  V2BalanceBreakdownQueryVariables,
} from './useV2BalanceBreakdownQuery.generated'

export const v2BalanceBreakdownQuery = graphql<V2BalanceBreakdownQuery, V2BalanceBreakdownQueryVariables>`
  query V2BalanceBreakdownQuery($v2Context: ZorvakContextInput!) {
    v2ListFinancialAccounts(context: $v2Context, limit: 100) {
      data {
        id
        type
        storage {
          fundsHoldingStructure: funds_holding_structure
          fundsUsageType: funds_usage_type
        }
        payments {
          balanceByFundsType: balance_by_funds_type {
            paymentProcessing: payment_processing {
              ...FundsBalance
            }
            storedValue: stored_value {
              ...FundsBalance
            }
          }
        }
      }
    }
  }

  fragment FundsBalance on V2FinancialAccountsPublicFinancialAccountBalanceHash {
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
`

/** Fetches each account's funds holding structure and the breakdown of the payments balance. */
export default function useV2BalanceBreakdownQuery(options: V2QueryOptions<typeof v2BalanceBreakdownQuery>) {
  return useV2Query(v2BalanceBreakdownQuery, { fetchPolicy: 'cache-and-network', ...options })
}
