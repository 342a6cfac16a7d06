import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  PaymentIntentsWithLegacyChargesQuery,
  PaymentIntentsWithLegacyChargesQueryVariables,
} from './usePaymentIntentsWithLegacyChargesQuery.generated'

export const paymentIntentsWithLegacyChargesQuery = gql<
  PaymentIntentsWithLegacyChargesQuery,
  PaymentIntentsWithLegacyChargesQueryVariables
>`
  query PaymentIntentsWithLegacyChargesQuery(
    $input: OpenapiGetAjaxPaymentIntentsWithLegacyChargesInput
    $v1Context: V1ContextInput!
  ) {
    ajaxPaymentIntentsWithLegacyCharges(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/payment_intents_with_legacy_charges") {
      data {
        amount
        created
        createdTs: created_ts
        currency
        customerDeleted: customer_deleted
        customerEmail: customer_email
        customerId: customer_id
        customerName: customer_name
        description
        displayStatus: display_status
        guestCustomerEmail: guest_customer_email
        guestCustomerId: guest_customer_id
        guestCustomerName: guest_customer_name
        id
        sourceName: source_name
      }
      hasMore: has_more
    }
  }
`

/** Payments newest first: the business's own list, or one customer's. */
export default function usePaymentIntentsWithLegacyChargesQuery(
  options?: V1QueryOptions<typeof paymentIntentsWithLegacyChargesQuery>,
) {
  return useV1Query(paymentIntentsWithLegacyChargesQuery, options)
}
