import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type { CreateCardMutation, CreateCardMutationVariables } from './useCreateCardMutation.generated'

export const createCardMutation = gql<CreateCardMutation, CreateCardMutationVariables>`
  mutation CreateCardMutation($input: OpenapiPostV1CardoraCardsInput!, $v1Context: V1ContextInput!) {
    v1CardoraCards(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/cardora/cards") {
      id
      type
      status
      last4
      brand
      currency
      nickname
      program
      cardholder {
        id
        name
      }
    }
  }
`

/** The refusals that say something about the business, not about the request. */
export const CREATE_CARD_EXPECTED_ERRORS = ['cardora_feature_disabled']

export default function useCreateCardMutation(options?: V1MutationOptions<typeof createCardMutation>) {
  return useV1Mutation(createCardMutation, {
    expectedErrors: [
      'parameter_invalid_empty',
      'parameter_invalid_integer',
      'parameter_missing',
      'parameter_unknown',
      'resource_missing',
      ...CREATE_CARD_EXPECTED_ERRORS,
    ],
    ...options,
  })
}
