import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CreateInvoiceMutation,
  CreateInvoiceMutationVariables,
} from './useCreateInvoiceMutation.generated'

export const createInvoiceMutation = gql<CreateInvoiceMutation, CreateInvoiceMutationVariables>`
  mutation CreateInvoiceMutation(
    $input: OpenapiPostAjaxInvoicesCreateInvoicePaymentInput
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    ajaxInvoicesCreateInvoicePayment(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @params(expand: ["customer"])
      @rest(method: "POST", runtimePath: "/ajax/invoices/create_invoice_payment") {
      id
      total
      currency
      customer {
        __typename
        ... on OpenapiCustomer {
          id
          cacheContextKey: cache_context_key
          name
          email
          object
        }
        ... on OpenapiDeletedCustomer {
          id
          cacheContextKey: cache_context_key
          object
          deleted
        }
      }
    }
  }
`

export default function useCreateInvoiceMutation(options?: V1MutationOptions<typeof createInvoiceMutation>) {
  return useV1Mutation(createInvoiceMutation, options)
}
