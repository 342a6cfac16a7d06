import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type { VoidInvoiceMutation, VoidInvoiceMutationVariables } from './useVoidInvoiceMutation.generated'

export const voidInvoiceMutation = gql<VoidInvoiceMutation, VoidInvoiceMutationVariables>`
  mutation VoidInvoiceMutation(
    $input: OpenapiPostV1InvoicesInvoiceVoidInput!
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1InvoicesInvoiceVoid(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/invoices/:invoice/void") {
      id
      status
    }
  }
`

/** Cancels an invoice for good; it can no longer be paid. */
export default function useVoidInvoiceMutation(options?: V1MutationOptions<typeof voidInvoiceMutation>) {
  return useV1Mutation(voidInvoiceMutation, options)
}
