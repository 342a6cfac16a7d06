import { customerOrDeletedFragment } from '@/ui/records/customer/queries/customerOrDeletedFragment'
import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { paymentChargeFragment } from './paymentChargeFragment'
import { paymentInvoiceFragment } from './paymentInvoiceFragment'
import type { PaymentIntentQuery, PaymentIntentQueryVariables } from './usePaymentIntentQuery.generated'

export const paymentIntentQuery = gql<PaymentIntentQuery, PaymentIntentQueryVariables>`
  query PaymentIntentQuery($input: OpenapiGetV1PaymentIntentsIntentInput!, $v1Context: V1ContextInput!) {
    v1PaymentIntentsIntent(input: $input, v1Context: $v1Context)
      @params(expand: ["customer", "invoice", "latest_charge"])
      @rest(method: "GET", runtimePath: "/v1/payment_intents/:intent") {
      id
      amount
      amountCapturable: amount_capturable
      amountReceived: amount_received
      canceledAt: canceled_at
      cancellationReason: cancellation_reason
      captureMethod: capture_method
      clientSecret: client_secret
      confirmationMethod: confirmation_method
      created
      currency
      customer {
        ...CustomerOrDeletedFragment
      }
      description
      invoice {
        id
        ...PaymentInvoiceFragment
      }
      latestCharge: latest_charge {
        id
        ...PaymentChargeFragment
      }
      livemode
      metadata
      paymentMethodTypes: payment_method_types
      receiptEmail: receipt_email
      status
    }
  }
  ${customerOrDeletedFragment}
  ${paymentInvoiceFragment}
  ${paymentChargeFragment}
`

export default function usePaymentIntentQuery(options?: V1QueryOptions<typeof paymentIntentQuery>) {
  return useV1Query(paymentIntentQuery, options)
}
