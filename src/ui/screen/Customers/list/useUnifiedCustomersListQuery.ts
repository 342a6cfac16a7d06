import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  UnifiedCustomersListQuery,
  UnifiedCustomersListQueryVariables,
} from './useUnifiedCustomersListQuery.generated'

export const unifiedCustomersListQuery = gql<UnifiedCustomersListQuery, UnifiedCustomersListQueryVariables>`
  query UnifiedCustomersListQuery(
    $input: OpenapiGetV1UnifiedCustomersListInput
    $v1Context: V1ContextInput!
  ) {
    v1UnifiedCustomersList(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/unified_customers_list") {
      data {
        id
        type
        created
        livemode
        name
        delinquent
        email
        description
        merchant
        primaryPaymentMethodCardBrand: primary_payment_method_card_brand
        primaryPaymentMethodLast4: primary_payment_method_last_4
        primaryPaymentMethodType: primary_payment_method_type
        primaryPaymentMethodWalletType: primary_payment_method_wallet_type
      }
      hasMore: has_more
    }
  }
`

/** Customers and guests in one list. */
export default function useUnifiedCustomersListQuery(
  options?: V1QueryOptions<typeof unifiedCustomersListQuery>,
) {
  return useV1Query(unifiedCustomersListQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['unimplemented_filter'],
    ...options,
  })
}
