import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CreateCustomerMutation,
  CreateCustomerMutationVariables,
} from './useCreateCustomerMutation.generated'

export const createCustomerMutation = gql<CreateCustomerMutation, CreateCustomerMutationVariables>`
  mutation CreateCustomerMutation(
    $input: OpenapiPostV1CustomersInput
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1Customers(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/customers") {
      id
      cacheContextKey: cache_context_key
    }
  }
`

export default function useCreateCustomerMutation(
  options?: V1MutationOptions<typeof createCustomerMutation>,
) {
  return useV1Mutation(createCustomerMutation, options)
}
