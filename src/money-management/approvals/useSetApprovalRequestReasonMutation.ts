import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  SetApprovalRequestReasonMutation,
  SetApprovalRequestReasonMutationVariables,
} from './useSetApprovalRequestReasonMutation.generated'

export const setApprovalRequestReasonMutation = gql<
  SetApprovalRequestReasonMutation,
  SetApprovalRequestReasonMutationVariables
>`
  mutation SetApprovalRequestReasonMutation(
    $input: OpenapiPostV1ApprovalsApprovalRequestsReasonIdInput
    $v1Context: V1ContextInput!
  ) {
    v1ApprovalsApprovalRequestsReasonId(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/approvals/approval_requests/reason/:id") {
      id
    }
  }
`

const expectedErrors = ['approvals_cannot_set_reason_for_others_request', 'approvals_submit_reason_too_long']

export default function useSetApprovalRequestReasonMutation(
  options?: V1MutationOptions<typeof setApprovalRequestReasonMutation>,
) {
  return useV1Mutation(setApprovalRequestReasonMutation, { expectedErrors, ...options })
}
