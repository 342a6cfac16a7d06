import { paymentRecordFragment } from '@/ui/records/payment/queries/paymentRecordFragment'
import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  PaymentDetailCrateoPagePaymentRecordQuery,
  PaymentDetailCrateoPagePaymentRecordQueryVariables,
} from './usePaymentDetailCrateoPagePaymentRecordQuery.generated'

export const paymentDetailCrateoPagePaymentRecordQuery = gql<
  PaymentDetailCrateoPagePaymentRecordQuery,
  PaymentDetailCrateoPagePaymentRecordQueryVariables
>`
  query PaymentDetailCrateoPagePaymentRecordQuery(
    $input: OpenapiGetV1PaymentRecordsIdInput!
    $v1Context: V1ContextInput!
  ) {
    v1PaymentRecordsId(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/payment_records/:id") {
      id
      ...PaymentRecordFragment
      object
      paymentReference: payment_reference
      metadata
      paymentMethodDetails: payment_method_details {
        custom {
          displayName: display_name
          type
        }
        paymentMethod: payment_method
        type
      }
    }
  }
  ${paymentRecordFragment}
`

export default function usePaymentDetailCrateoPagePaymentRecordQuery(
  options?: V1QueryOptions<typeof paymentDetailCrateoPagePaymentRecordQuery>,
) {
  return useV1Query(paymentDetailCrateoPagePaymentRecordQuery, options)
}
