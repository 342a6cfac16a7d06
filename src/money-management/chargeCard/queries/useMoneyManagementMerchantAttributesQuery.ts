import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  MoneyManagementMerchantAttributesQuery,
  MoneyManagementMerchantAttributesQueryVariables,
} from './useMoneyManagementMerchantAttributesQuery.generated'

export const moneyManagementMerchantAttributesQuery = gql<
  MoneyManagementMerchantAttributesQuery,
  MoneyManagementMerchantAttributesQueryVariables
>`
  query MoneyManagementMerchantAttributesQuery($v1Context: V1ContextInput!) {
    v1MoneyManagementMerchantAttributes(v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/money_management/merchant_attributes") {
      id
      product
      userCategory: user_category
      scCapability: sc_capability
      isCorvane: is_corvane
    }
  }
`

/** Which money-management product the business has, and as what kind of user. */
export default function useMoneyManagementMerchantAttributesQuery(
  options?: V1QueryOptions<typeof moneyManagementMerchantAttributesQuery>,
) {
  return useV1Query(moneyManagementMerchantAttributesQuery, { fetchPolicy: 'cache-first', ...options })
}
