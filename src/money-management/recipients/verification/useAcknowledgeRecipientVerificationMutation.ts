import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  AcknowledgeRecipientVerificationMutation,
  AcknowledgeRecipientVerificationMutationVariables,
} from './useAcknowledgeRecipientVerificationMutation.generated'

export const acknowledgeRecipientVerificationMutation = graphql<
  AcknowledgeRecipientVerificationMutation,
  AcknowledgeRecipientVerificationMutationVariables
>`
  mutation AcknowledgeRecipientVerificationMutation($id: ID!, $v2Context: ZorvakContextInput!) {
    v2AcknowledgeRecipientVerification(id: $id, context: $v2Context) {
      id
      expiresAt: expires_at
      consumedBy: consumed_by {
        outboundPayment: outbound_payment
        outboundTransfer: outbound_transfer
        type
      }
      matchResult: match_result
      matchResultDetails: match_result_details {
        matchedName: matched_name
        message
        providedName: provided_name
      }
      status
      statusTransitions: status_transitions {
        acknowledgedAt: acknowledged_at
        consumedAt: consumed_at
      }
    }
  }
`

export default function useAcknowledgeRecipientVerificationMutation(
  options?: V2MutationOptions<typeof acknowledgeRecipientVerificationMutation>,
) {
  return useV2Mutation(acknowledgeRecipientVerificationMutation, {
    expectedErrors: ['recipient_verification_not_acknowledgable'],
    ...options,
  })
}
