import { customerFragment } from '@/ui/records/customer/queries/customerFragment'
import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { PaymentMethodQuery, PaymentMethodQueryVariables } from './usePaymentMethodQuery.generated'

export const paymentMethodQuery = gql<PaymentMethodQuery, PaymentMethodQueryVariables>`
  query PaymentMethodQuery(
    $input: OpenapiGetV1PaymentMethodsPaymentMethodInput
    $v1Context: V1ContextInput!
  ) {
    v1PaymentMethodsPaymentMethod(input: $input, v1Context: $v1Context)
      @params(expand: ["customer"])
      @rest(method: "GET", runtimePath: "/v1/payment_methods/:payment_method") {
      id
      metadata
      type
      customer {
        id
        cacheContextKey: cache_context_key
        ...CustomerFragment
      }
      card {
        brand
        last4
        expMonth: exp_month
        expYear: exp_year
        fingerprint
        country
        funding
      }
    }
  }
  ${customerFragment}
`

export default function usePaymentMethodQuery(options?: V1QueryOptions<typeof paymentMethodQuery>) {
  return useV1Query(paymentMethodQuery, options)
}
