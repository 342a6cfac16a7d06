import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { moneyManagementPayoutDestinationFragment } from './moneyManagementPayoutDestinationFragment'
import type {
  MoneyManagementRetrievePayoutInfoQuery,
  MoneyManagementRetrievePayoutInfoQueryVariables,
} from './useMoneyManagementRetrievePayoutInfoQuery.generated'

export const moneyManagementRetrievePayoutInfoQuery = gql<
  MoneyManagementRetrievePayoutInfoQuery,
  MoneyManagementRetrievePayoutInfoQueryVariables
>`
  query MoneyManagementRetrievePayoutInfoQuery($v1Context: V1ContextInput!) {
    v1MoneyManagementPayout(v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/money_management/payout") {
      standard {
        capability {
          disabledReason: disabled_reason
        }
        sources {
          currency
          sourceType: source_type
          balanceAmount: balance_amount
          payoutAmount: payout_amount
          estimatedFlightTimeInDays: estimated_flight_time_in_days
          destinations {
            ...MoneyManagementPayoutDestinationFragment
          }
        }
        defaultStatementDescriptor: default_statement_descriptor
      }
      instant {
        capability {
          disabledReason: disabled_reason
          eligibility
          dailyLimit: daily_limit {
            amount
            currency
          }
        }
        sources {
          currency
          sourceType: source_type
          balanceAmount: balance_amount
          payoutAmount: payout_amount
          estimatedFlightTimeInDays: estimated_flight_time_in_days
          fee {
            feeType: fee_type
            minimum
            maximum
            currency
            variableRateBps: variable_rate_bps
            fixedMonetaryAmount: fixed_monetary_amount
            platformOwnsInstantPayoutsPricing: platform_owns_instant_payouts_pricing
            feeTaxRatePermyriad: fee_tax_rate_permyriad
            hasCoupon: has_coupon
            isFeeSetForCurrency: is_fee_set_for_currency
          }
          dailyLimit: daily_limit
          supportedExternalAccountTypes: supported_external_account_types
          destinations {
            ...MoneyManagementPayoutDestinationFragment
          }
        }
        defaultStatementDescriptor: default_statement_descriptor
      }
    }
  }
  ${moneyManagementPayoutDestinationFragment}
`

/** What the account may pay out now: from which balances, to where and at what fee. */
export default function useMoneyManagementRetrievePayoutInfoQuery(
  options?: V1QueryOptions<typeof moneyManagementRetrievePayoutInfoQuery>,
) {
  return useV1Query(moneyManagementRetrievePayoutInfoQuery, { fetchPolicy: 'network-only', ...options })
}
