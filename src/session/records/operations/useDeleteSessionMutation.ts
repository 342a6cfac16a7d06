import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  DeleteSessionMutation,
  DeleteSessionMutationVariables,
} from './useDeleteSessionMutation.generated'

export const deleteSessionMutation = gql<DeleteSessionMutation, DeleteSessionMutationVariables>`
  mutation DeleteSessionMutation($input: OpenapiDeleteAjaxSessionsInput, $v1Context: V1ContextInput!) {
    deleteAjaxSessions(input: $input, v1Context: $v1Context)
      @rest(method: "DELETE", runtimePath: "/ajax/sessions") {
      redirectLocation: redirect_location
    }
  }
`

export default function useDeleteSessionMutation(options?: V1MutationOptions<typeof deleteSessionMutation>) {
  return useV1Mutation(deleteSessionMutation, options)
}
