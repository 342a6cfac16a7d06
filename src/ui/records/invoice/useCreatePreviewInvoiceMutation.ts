import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CreatePreviewInvoiceMutation,
  CreatePreviewInvoiceMutationVariables,
} from './useCreatePreviewInvoiceMutation.generated'

export const createPreviewInvoiceMutation = gql<
  CreatePreviewInvoiceMutation,
  CreatePreviewInvoiceMutationVariables
>`
  mutation CreatePreviewInvoiceMutation(
    $input: OpenapiPostV1InvoicesCreatePreviewInput!
    $v1Context: V1ContextInput!
  ) {
    v1InvoicesCreatePreview(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/invoices/create_preview") {
      id
      amountDue: amount_due
      currency
      nextPaymentAttempt: next_payment_attempt
    }
  }
`

/** What a subscription will charge next. Creates nothing, and is never answered from the cache. */
export default function useCreatePreviewInvoiceMutation(
  options?: V1MutationOptions<typeof createPreviewInvoiceMutation>,
) {
  return useV1Mutation(createPreviewInvoiceMutation, {
    fetchPolicy: 'no-cache',
    changesNothing: true,
    ...options,
  })
}
