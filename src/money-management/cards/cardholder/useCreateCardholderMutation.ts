import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import { cardholderFragment } from '../record/cardholderFragment'
import type {
  CreateCardholderMutation,
  CreateCardholderMutationVariables,
} from './useCreateCardholderMutation.generated'

export const createCardholderMutation = gql<CreateCardholderMutation, CreateCardholderMutationVariables>`
  mutation CreateCardholderMutation(
    $input: OpenapiPostV1CardoraCardholdersInput!
    $v1Context: V1ContextInput!
  ) {
    v1CardoraCardholders(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/cardora/cardholders") {
      ...CardholderFragment
    }
  }
  ${cardholderFragment}
`

/** The refusals that say something about the business, not about the request. */
export const CREATE_CARDHOLDER_EXPECTED_ERRORS = ['cardora_feature_disabled']

export default function useCreateCardholderMutation(
  options?: V1MutationOptions<typeof createCardholderMutation>,
) {
  return useV1Mutation(createCardholderMutation, {
    expectedErrors: [
      'parameter_invalid_empty',
      'parameter_invalid_integer',
      'parameter_missing',
      'parameter_unknown',
      ...CREATE_CARDHOLDER_EXPECTED_ERRORS,
    ],
    ...options,
  })
}
