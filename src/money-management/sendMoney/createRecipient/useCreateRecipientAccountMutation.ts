import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  CreateRecipientAccountMutation,
  CreateRecipientAccountMutationVariables,
} from './useCreateRecipientAccountMutation.generated'

export const createRecipientAccountMutation = graphql<
  CreateRecipientAccountMutation,
  CreateRecipientAccountMutationVariables
>`
  mutation CreateRecipientAccountMutation(
    $v2Context: ZorvakContextInput!
    $email: String!
    $legalEntityData: V2AccountsVTwoCreateLegalEntityDefaultsParamInput
    $name: String
    $configuration: V2AccountsVTwoCreateConfigurationParamInput
    $challengeSecret: String
  ) {
    v2CreateAccount(
      context: $v2Context
      email: $email
      name: $name
      legal_entity_data: $legalEntityData
      configuration: $configuration
      challenge_secret: $challengeSecret
    ) {
      id
      name
      email
    }
  }
`

export const CREATE_RECIPIENT_EXPECTED_ERRORS = ['forbidden', 'invalid_fields']

/** Creates the account of someone whom the business pays. Needs the business's own token, and a step-up. */
export default function useCreateRecipientAccountMutation(
  options?: V2MutationOptions<typeof createRecipientAccountMutation>,
) {
  return useV2Mutation(createRecipientAccountMutation, {
    expectedErrors: CREATE_RECIPIENT_EXPECTED_ERRORS,
    ...options,
  })
}
