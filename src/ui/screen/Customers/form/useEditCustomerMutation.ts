import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type { EditCustomerMutation, EditCustomerMutationVariables } from './useEditCustomerMutation.generated'

export const editCustomerMutation = gql<EditCustomerMutation, EditCustomerMutationVariables>`
  mutation EditCustomerMutation(
    $input: OpenapiPostV1CustomersCustomerInput
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1CustomersCustomer(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/customers/:customer") {
      id
      name
      email
      description
      cacheContextKey: cache_context_key
    }
  }
`

/** The customers list caches its rows as records of another type, which the result does not update by itself. */
export const updateCustomerListRow: V1MutationOptions<typeof editCustomerMutation>['update'] = (
  cache,
  { data },
) => {
  if (!data?.v1CustomersCustomer) return
  const { id, name, email, description } = data.v1CustomersCustomer
  cache.modify({
    id: cache.identify({ __typename: 'OpenapiCustomerCustomerData', id }),
    fields: { name: () => name, email: () => email, description: () => description },
  })
}

export default function useEditCustomerMutation(options?: V1MutationOptions<typeof editCustomerMutation>) {
  return useV1Mutation(editCustomerMutation, options)
}
