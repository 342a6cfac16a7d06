import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { PaymentMethodsQuery, PaymentMethodsQueryVariables } from './usePaymentMethodsQuery.generated'

export const paymentMethodsQuery = gql<PaymentMethodsQuery, PaymentMethodsQueryVariables>`
  query PaymentMethodsQuery($input: OpenapiGetV1PaymentMethodsInput, $v1Context: V1ContextInput!) {
    v1PaymentMethods(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/payment_methods") {
      data {
        id
        object
        type
        card {
          brand
          last4
          expMonth: exp_month
          expYear: exp_year
        }
        usBankAccount: us_bank_account {
          bankName: bank_name
          last4
        }
      }
      hasMore: has_more
    }
  }
`

/** One customer's saved payment methods. */
export default function usePaymentMethodsQuery(options?: V1QueryOptions<typeof paymentMethodsQuery>) {
  return useV1Query(paymentMethodsQuery, options)
}
