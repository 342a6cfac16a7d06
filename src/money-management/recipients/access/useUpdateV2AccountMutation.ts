import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import { v2AccountFragment } from '../documents/accountFragments'
import type {
  UpdateV2AccountMutation,
  UpdateV2AccountMutationVariables,
} from './useUpdateV2AccountMutation.generated'

export const updateV2AccountMutation = graphql<UpdateV2AccountMutation, UpdateV2AccountMutationVariables>`
  mutation UpdateV2AccountMutation(
    $account_id: ID!
    $name: String
    $email: String
    $contact_phone: String
    $legal_entity: V2AccountsVTwoUpdateLegalEntityDefaultsParamInput
    $v2Context: ZorvakContextInput!
    $cryptoEnabled: Boolean = false
  ) {
    v2UpdateAccount(
      id: $account_id
      name: $name
      email: $email
      contact_phone: $contact_phone
      context: $v2Context
      legal_entity_data: $legal_entity
    ) {
      id
      ...V2AccountFragment
    }
  }
  ${v2AccountFragment}
`

/** Needs the business's own token. */
export default function useUpdateV2AccountMutation(
  options?: V2MutationOptions<typeof updateV2AccountMutation>,
) {
  return useV2Mutation(updateV2AccountMutation, {
    expectedErrors: [
      'not_found',
      'dob_invalid',
      'dob_age_restriction',
      'address_state_invalid',
      'address_postal_code_invalid',
    ],
    ...options,
  })
}
