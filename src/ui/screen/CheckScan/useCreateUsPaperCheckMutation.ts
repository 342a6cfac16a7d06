import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CreateUsPaperCheckMutation,
  CreateUsPaperCheckMutationVariables,
} from './useCreateUsPaperCheckMutation.generated'

const createUsPaperCheckMutation = gql<CreateUsPaperCheckMutation, CreateUsPaperCheckMutationVariables>`
  mutation CreateUsPaperCheckMutation($input: OpenapiPostV1UsPaperChecksInput, $v1Context: V1ContextInput!) {
    v1UsPaperChecks(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/us_paper_checks") {
      id
      status
    }
  }
`

export default function useCreateUsPaperCheckMutation(
  options?: V1MutationOptions<typeof createUsPaperCheckMutation>,
) {
  return useV1Mutation(createUsPaperCheckMutation, options)
}
