import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  CreateOutboundTransferMutation,
  CreateOutboundTransferMutationVariables,
} from './useCreateOutboundTransferMutation.generated'

export const createOutboundTransferMutation = graphql<
  CreateOutboundTransferMutation,
  CreateOutboundTransferMutationVariables
>`
  mutation CreateOutboundTransferMutation(
    $from: V2OutboundTransfersObtFromRequestInput!
    $to: V2OutboundTransfersObtToInput!
    $amount: V2AmountInput!
    $description: String
    $statementDescriptor: String
    $challengeSecret: String
    $v2Context: ZorvakContextInput!
  ) {
    v2CreateOutboundTransfer(
      from: $from
      to: $to
      amount: $amount
      description: $description
      statement_descriptor: $statementDescriptor
      challenge_secret: $challengeSecret
      context: $v2Context
    ) {
      id
      cancelable
      status
      created
      expected_arrival_date
      amount {
        currency
        value
      }
    }
  }
`

/**
 * Moves money out of a financial account: send it through `useSubmission`. Unlike other mutations it rejects when it
 * fails.
 */
export default function useCreateOutboundTransferMutation(
  options?: V2MutationOptions<typeof createOutboundTransferMutation>,
) {
  return useV2Mutation(createOutboundTransferMutation, {
    expectedErrors: ['forbidden'],
    onError: (error) => {
      throw error
    },
    ...options,
  })
}
