import { gql } from '@wisp/data'
import { useV1LazyQuery } from '@wisp/data/v1/useV1LazyQuery'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1LazyQueryOptions, V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  MirrelQueryStatusLazyQuery,
  MirrelQueryStatusLazyQueryVariables,
  MirrelSendMessageMutation,
  MirrelSendMessageMutationVariables,
} from './useMirrelSendMessageMutation.generated'

export const mirrelSendMessageMutation = gql<MirrelSendMessageMutation, MirrelSendMessageMutationVariables>`
  mutation MirrelSendMessageMutation($input: OpenapiPostV1MirrelInput, $v1Context: V1ContextInput!) {
    result: v1Mirrel(input: $input, v1Context: $v1Context) @rest(method: "POST", runtimePath: "/v1/mirrel") {
      task_id
      status
    }
  }
`

export const mirrelQueryStatusLazyQuery = gql<
  MirrelQueryStatusLazyQuery,
  MirrelQueryStatusLazyQueryVariables
>`
  query MirrelQueryStatusLazyQuery($input: OpenapiGetV1MirrelTaskIdInput!, $v1Context: V1ContextInput!) {
    result: v1MirrelTaskId(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/mirrel/:task_id") {
      status
      task_id
      title
      message
      message_id
      human_input_options
      tool_calls
      canvas
      checkpoint_id
      tool_summary
      high_risk_confirmation_message
      requires_auth
      data_freshness
    }
  }
`

export type MirrelTaskStatus = NonNullable<MirrelQueryStatusLazyQuery['result']>

export default function useMirrelSendMessageMutation(
  options?: V1MutationOptions<typeof mirrelSendMessageMutation>,
) {
  return useV1Mutation(mirrelSendMessageMutation, options)
}

/** Reads the status of the task that answers a question. */
export function useMirrelQueryStatusLazyQuery(
  options?: V1LazyQueryOptions<typeof mirrelQueryStatusLazyQuery>,
) {
  return useV1LazyQuery(mirrelQueryStatusLazyQuery, { fetchPolicy: 'network-only', ...options })
}
