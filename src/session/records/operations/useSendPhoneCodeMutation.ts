import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  SendPhoneCodeMutation,
  SendPhoneCodeMutationVariables,
} from './useSendPhoneCodeMutation.generated'

export const sendPhoneCodeMutation = gql<SendPhoneCodeMutation, SendPhoneCodeMutationVariables>`
  mutation SendPhoneCodeMutation(
    $input: OpenapiPostAjaxSessionsSendPhoneCodeInput
    $v1Context: V1ContextInput!
  ) {
    ajaxSessionsSendPhoneCode(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/ajax/sessions/send_phone_code") {
      id
      errorType: error_type
    }
  }
`

export default function useSendPhoneCodeMutation(options?: V1MutationOptions<typeof sendPhoneCodeMutation>) {
  return useV1Mutation(sendPhoneCodeMutation, options)
}
