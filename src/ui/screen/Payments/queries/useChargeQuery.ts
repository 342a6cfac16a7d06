import { customerOrDeletedFragment } from '@/ui/records/customer/queries/customerOrDeletedFragment'
import { paymentChargeFragment } from '@/ui/records/payment/queries/paymentChargeFragment'
import { paymentInvoiceFragment } from '@/ui/records/payment/queries/paymentInvoiceFragment'
import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { ChargeQuery, ChargeQueryVariables } from './useChargeQuery.generated'

export const chargeQuery = gql<ChargeQuery, ChargeQueryVariables>`
  query ChargeQuery($input: OpenapiGetV1ChargesChargeInput!, $v1Context: V1ContextInput!) {
    v1ChargesCharge(input: $input, v1Context: $v1Context)
      @params(expand: ["customer", "invoice"])
      @rest(method: "GET", runtimePath: "/v1/charges/:charge") {
      id
      ...PaymentChargeFragment
      customer {
        ...CustomerOrDeletedFragment
      }
      invoice {
        id
        ...PaymentInvoiceFragment
      }
    }
  }
  ${paymentChargeFragment}
  ${customerOrDeletedFragment}
  ${paymentInvoiceFragment}
`

export default function useChargeQuery(options?: V1QueryOptions<typeof chargeQuery>) {
  return useV1Query(chargeQuery, options)
}
