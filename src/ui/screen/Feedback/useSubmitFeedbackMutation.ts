import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  SubmitFeedbackMutation,
  SubmitFeedbackMutationVariables,
} from './useSubmitFeedbackMutation.generated'

export const submitFeedbackMutation = gql<SubmitFeedbackMutation, SubmitFeedbackMutationVariables>`
  mutation SubmitFeedbackMutation($input: OpenapiPostAjaxFeedbackInput!, $v1Context: V1ContextInput!) {
    data: ajaxFeedback(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/ajax/feedback") {
      dummyFieldDoNotUse
    }
  }
`

const expectedErrors = ['Please confirm your email address first. (Otherwise we might not be able to reply.)']

export default function useSubmitFeedbackMutation(
  options?: V1MutationOptions<typeof submitFeedbackMutation>,
) {
  return useV1Mutation(submitFeedbackMutation, { expectedErrors, ...options })
}
