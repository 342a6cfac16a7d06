import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  AcknowledgePaymentMethodCoPForRelatedPayoutLinksMutation,
  AcknowledgePaymentMethodCoPForRelatedPayoutLinksMutationVariables,
} from './useAcknowledgePaymentMethodCoPForRelatedPayoutLinksMutation.generated'

export const acknowledgePaymentMethodCoPForRelatedPayoutLinksMutation = graphql<
  AcknowledgePaymentMethodCoPForRelatedPayoutLinksMutation,
  AcknowledgePaymentMethodCoPForRelatedPayoutLinksMutationVariables
>`
  mutation AcknowledgePaymentMethodCoPForRelatedPayoutLinksMutation(
    $recipientId: String!
    $paymentMethodId: String!
    $recipientVerificationId: String!
    $v2Context: ZorvakContextInput!
  ) {
    v2AcknowledgePaymentMethodCoPForRelatedPayoutLinks(
      recipient_id: $recipientId
      payment_method_id: $paymentMethodId
      recipient_verification_id: $recipientVerificationId
      context: $v2Context
    ) {
      dummyFieldDoNotUse
    }
  }
`

/** Carries an acknowledgement over to the recipient's payout links for the same payment method. */
export default function useAcknowledgePaymentMethodCoPForRelatedPayoutLinksMutation(
  options: V2MutationOptions<typeof acknowledgePaymentMethodCoPForRelatedPayoutLinksMutation> = {},
) {
  return useV2Mutation(acknowledgePaymentMethodCoPForRelatedPayoutLinksMutation, options)
}
