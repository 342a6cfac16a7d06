import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  ResendEmailConfirmationMutation,
  ResendEmailConfirmationMutationVariables,
} from './useResendEmailConfirmationMutation.generated'

export const resendEmailConfirmationMutation = gql<
  ResendEmailConfirmationMutation,
  ResendEmailConfirmationMutationVariables
>`
  mutation ResendEmailConfirmationMutation(
    $input: OpenapiPostAjaxRegisterResendEmailConfirmationInput
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    ajaxRegisterResendEmailConfirmation(
      input: $input
      idempotencyKey: $idempotencyKey
      v1Context: $v1Context
    ) @rest(method: "POST", runtimePath: "/ajax/register/resend_email_confirmation") {
      dummyFieldDoNotUse
    }
  }
`

export default function useResendEmailConfirmationMutation(
  options?: V1MutationOptions<typeof resendEmailConfirmationMutation>,
) {
  return useV1Mutation(resendEmailConfirmationMutation, options)
}
