import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  UpdateCommunicationPreferencesMutation,
  UpdateCommunicationPreferencesMutationVariables,
} from './useUpdateCommunicationPreferencesMutation.generated'

export const updateCommunicationPreferencesMutation = gql<
  UpdateCommunicationPreferencesMutation,
  UpdateCommunicationPreferencesMutationVariables
>`
  mutation UpdateCommunicationPreferencesMutation(
    $input: OpenapiPostAjaxSettingsEmailsV2Input
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    ajaxSettingsEmailsV2(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/ajax/settings/emails_v2") {
      editableFields: editable_fields
    }
  }
`

export default function useUpdateCommunicationPreferencesMutation(
  options?: V1MutationOptions<typeof updateCommunicationPreferencesMutation>,
) {
  return useV1Mutation(updateCommunicationPreferencesMutation, options)
}
