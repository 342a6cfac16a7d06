import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type { SendInvoiceMutation, SendInvoiceMutationVariables } from './useSendInvoiceMutation.generated'

export const sendInvoiceMutation = gql<SendInvoiceMutation, SendInvoiceMutationVariables>`
  mutation SendInvoiceMutation(
    $input: OpenapiPostV1InvoicesInvoiceSendInput!
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1InvoicesInvoiceSend(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/invoices/:invoice/send") {
      id
      status
    }
  }
`

/** Mails the invoice to the customer’s own address. */
export default function useSendInvoiceMutation(options?: V1MutationOptions<typeof sendInvoiceMutation>) {
  return useV1Mutation(sendInvoiceMutation, options)
}
