import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  InstantPayoutsMerchantDataQuery,
  InstantPayoutsMerchantDataQueryVariables,
} from './useInstantPayoutsMerchantDataQuery.generated'

export const instantPayoutsMerchantDataQuery = gql<
  InstantPayoutsMerchantDataQuery,
  InstantPayoutsMerchantDataQueryVariables
>`
  query InstantPayoutsMerchantDataQuery(
    $input: OpenapiGetAjaxInstantPayoutsMerchantDataInput
    $v1Context: V1ContextInput!
  ) {
    ajaxInstantPayoutsMerchantData(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/instant_payouts/merchant_data") {
      debitCardSupported: debit_card_supported
      externalAccount: external_account {
        __typename
        ... on OpenapiBankAccountKelmor {
          id
          bankName: bank_name
          accountNumber: account_number
          object
        }
        ... on OpenapiExternalAccountCardKelmor {
          id
          brand
          last4
          object
        }
      }
      feeDefinition: fee_definition {
        minimum
        maximum
        variableRateBps: variable_rate_bps
        fixedMonetaryAmount: fixed_monetary_amount
      }
      hasCoupon: has_coupon
      feePlanPermyriad: fee_plan_permyriad
    }
  }
`

/** The terms of instant payouts. Screens use `useInstantPayoutsMerchantData`. */
export default function useInstantPayoutsMerchantDataQuery(
  options?: V1QueryOptions<typeof instantPayoutsMerchantDataQuery>,
) {
  return useV1Query(instantPayoutsMerchantDataQuery, {
    expectedErrors: ['instant_payouts_not_enabled'],
    ...options,
  })
}
