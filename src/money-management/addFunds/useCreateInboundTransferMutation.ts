import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  CreateInboundTransferMutation,
  CreateInboundTransferMutationVariables,
} from './useCreateInboundTransferMutation.generated'

export const createInboundTransferMutation = graphql<
  CreateInboundTransferMutation,
  CreateInboundTransferMutationVariables
>`
  mutation CreateInboundTransferMutation(
    $from: V2InboundTransfersInboundTransferFromRequestInput!
    $to: V2InboundTransfersInboundTransferToRequestInput!
    $amount: V2AmountInput!
    $description: String!
    $v2Context: ZorvakContextInput!
  ) {
    v2CreateInboundTransfer(
      from: $from
      to: $to
      amount: $amount
      description: $description
      context: $v2Context
    ) {
      id
      amount {
        value
        currency
      }
    }
  }
`

/** Pulls money from a bank account into a financial account. Send it through `useSubmission`. */
export default function useCreateInboundTransferMutation(
  options?: V2MutationOptions<typeof createInboundTransferMutation>,
) {
  return useV2Mutation(createInboundTransferMutation, {
    expectedErrors: ['inbound_transfer_not_allowed'],
    ...options,
  })
}
