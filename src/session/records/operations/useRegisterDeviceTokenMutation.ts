import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  RegisterDeviceTokenMutation,
  RegisterDeviceTokenMutationVariables,
} from './useRegisterDeviceTokenMutation.generated'

export const registerDeviceTokenMutation = gql<
  RegisterDeviceTokenMutation,
  RegisterDeviceTokenMutationVariables
>`
  mutation RegisterDeviceTokenMutation(
    $input: OpenapiPostAjaxUserDevicesApnsTokenInput
    $v1Context: V1ContextInput!
  ) @private {
    ajaxUserDevicesApnsToken(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/ajax/user_devices/:apns_token") {
      device
    }
  }
`

export default function useRegisterDeviceTokenMutation(
  options?: V1MutationOptions<typeof registerDeviceTokenMutation>,
) {
  return useV1Mutation(registerDeviceTokenMutation, options)
}
