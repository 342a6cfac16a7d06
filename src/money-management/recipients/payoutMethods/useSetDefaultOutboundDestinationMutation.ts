import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  SetDefaultOutboundDestinationMutation,
  SetDefaultOutboundDestinationMutationVariables,
} from './useSetDefaultOutboundDestinationMutation.generated'

export const setDefaultOutboundDestinationMutation = graphql<
  SetDefaultOutboundDestinationMutation,
  SetDefaultOutboundDestinationMutationVariables
>`
  mutation SetDefaultOutboundDestinationMutation(
    $id: ID!
    $defaultOutboundDestinationId: String
    $v2Context: ZorvakContextInput!
  ) {
    v2UpdateAccount(
      id: $id
      configuration: { recipient_data: { default_outbound_destination: $defaultOutboundDestinationId } }
      context: $v2Context
    ) {
      id
    }
  }
`

/** Leaves the cached account as it is: refetch `RecipientDetailsQueries` where it shows. */
export default function useSetDefaultOutboundDestinationMutation(
  options: V2MutationOptions<typeof setDefaultOutboundDestinationMutation> = {},
) {
  return useV2Mutation(setDefaultOutboundDestinationMutation, options)
}
