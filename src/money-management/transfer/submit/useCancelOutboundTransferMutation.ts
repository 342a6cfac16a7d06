import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  CancelOutboundTransferMutation,
  CancelOutboundTransferMutationVariables,
} from './useCancelOutboundTransferMutation.generated'

export const cancelOutboundTransferMutation = graphql<
  CancelOutboundTransferMutation,
  CancelOutboundTransferMutationVariables
>`
  mutation CancelOutboundTransferMutation($id: ID!, $v2Context: ZorvakContextInput!) {
    v2CancelOutboundTransfer(id: $id, context: $v2Context) {
      id
      cancelable
      status
    }
  }
`

/** Cancels a transfer that has not gone out yet. It may be repeated: a canceled transfer stays canceled. */
export default function useCancelOutboundTransferMutation(
  options?: V2MutationOptions<typeof cancelOutboundTransferMutation>,
) {
  return useV2Mutation(cancelOutboundTransferMutation, {
    expectedErrors: ['forbidden', 'outbound_transfer_not_cancelable'],
    ...options,
  })
}
