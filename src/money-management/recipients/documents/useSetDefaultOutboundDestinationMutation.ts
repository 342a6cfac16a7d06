import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import { v2AccountFragment } from './accountFragments'
import type {
  SetDefaultOutboundDestinationMutation,
  SetDefaultOutboundDestinationMutationVariables,
} from './useSetDefaultOutboundDestinationMutation.generated'

export const setDefaultOutboundDestinationMutation = graphql<
  SetDefaultOutboundDestinationMutation,
  SetDefaultOutboundDestinationMutationVariables
>`
  mutation SetDefaultOutboundDestinationMutation(
    $account_id: ID!
    $defaultOutboundDestinationId: String
    $v2Context: ZorvakContextInput!
    $cryptoEnabled: Boolean = false
  ) {
    v2UpdateAccount(
      id: $account_id
      configuration: { recipient_data: { default_outbound_destination: $defaultOutboundDestinationId } }
      context: $v2Context
    ) {
      id
      ...V2AccountFragment
    }
  }
  ${v2AccountFragment}
`

/** Returns the whole account, so that it changes wherever it shows. Needs the business's own token. */
export default function useSetDefaultOutboundDestinationMutation(
  options?: V2MutationOptions<typeof setDefaultOutboundDestinationMutation>,
) {
  return useV2Mutation(setDefaultOutboundDestinationMutation, { expectedErrors: ['not_found'], ...options })
}
