import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  ResendEmailReceiptMutation,
  ResendEmailReceiptMutationVariables,
} from './useResendEmailReceiptMutation.generated'

export const resendEmailReceiptMutation = gql<
  ResendEmailReceiptMutation,
  ResendEmailReceiptMutationVariables
>`
  mutation ResendEmailReceiptMutation(
    $input: OpenapiPostAjaxEmailsResendReceiptInput
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    result: ajaxEmailsResendReceipt(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/ajax/emails/resend_receipt") {
      __typename
    }
  }
`

export default function useResendEmailReceiptMutation(
  options?: V1MutationOptions<typeof resendEmailReceiptMutation>,
) {
  return useV1Mutation(resendEmailReceiptMutation, { expectedErrors: ['bad_request'], ...options })
}
