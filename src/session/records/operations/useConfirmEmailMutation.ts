import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type { ConfirmEmailMutation, ConfirmEmailMutationVariables } from './useConfirmEmailMutation.generated'

export const confirmEmailMutation = gql<ConfirmEmailMutation, ConfirmEmailMutationVariables>`
  mutation ConfirmEmailMutation($input: OpenapiPostAjaxConfirmEmailInput, $v1Context: V1ContextInput!)
  @private {
    ajaxConfirmEmail(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/ajax/confirm_email") {
      dummyFieldDoNotUse
    }
  }
`

export default function useConfirmEmailMutation(options?: V1MutationOptions<typeof confirmEmailMutation>) {
  return useV1Mutation(confirmEmailMutation, options)
}
