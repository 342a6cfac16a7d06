import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  AttachInvoicePaymentMutation,
  AttachInvoicePaymentMutationVariables,
} from './useAttachInvoicePaymentMutation.generated'

export const attachInvoicePaymentMutation = gql<
  AttachInvoicePaymentMutation,
  AttachInvoicePaymentMutationVariables
>`
  mutation AttachInvoicePaymentMutation(
    $input: OpenapiPostV1InvoicesInvoiceAttachPaymentInput!
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1InvoicesInvoiceAttachPayment(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/invoices/:invoice/attach_payment") {
      id
    }
  }
`

export default function useAttachInvoicePaymentMutation(
  options?: V1MutationOptions<typeof attachInvoicePaymentMutation>,
) {
  return useV1Mutation(attachInvoicePaymentMutation, options)
}
