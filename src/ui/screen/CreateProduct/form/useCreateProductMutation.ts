import { priceFragment } from '@/ui/records/price/priceFragment'
import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CreateProductMutation,
  CreateProductMutationVariables,
} from './useCreateProductMutation.generated'

export const createProductMutation = gql<CreateProductMutation, CreateProductMutationVariables>`
  mutation CreateProductMutation(
    $input: OpenapiPostV1ProductsInput
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1Products(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @params(expand: ["prices"])
      @rest(method: "POST", runtimePath: "/v1/products") {
      id
      name
      prices {
        data {
          id
          ...PriceFragment
        }
      }
    }
  }
  ${priceFragment}
`

export default function useCreateProductMutation(options?: V1MutationOptions<typeof createProductMutation>) {
  return useV1Mutation(createProductMutation, options)
}
