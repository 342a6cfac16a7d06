import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type { PayInvoiceMutation, PayInvoiceMutationVariables } from './usePayInvoiceMutation.generated'

export const payInvoiceMutation = gql<PayInvoiceMutation, PayInvoiceMutationVariables>`
  mutation PayInvoiceMutation(
    $input: OpenapiPostV1InvoicesInvoicePayInput!
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1InvoicesInvoicePay(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/invoices/:invoice/pay") {
      id
      status
      paid
      amountPaid: amount_paid
      amountRemaining: amount_remaining
    }
  }
`

/** With `paid_out_of_band` it only records that the money came some other way. */
export default function usePayInvoiceMutation(options?: V1MutationOptions<typeof payInvoiceMutation>) {
  return useV1Mutation(payInvoiceMutation, options)
}
