import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  CreateOutboundPaymentMutation,
  CreateOutboundPaymentMutationVariables,
} from './useCreateOutboundPaymentMutation.generated'

export const createOutboundPaymentMutation = graphql<
  CreateOutboundPaymentMutation,
  CreateOutboundPaymentMutationVariables
>`
  mutation CreateOutboundPaymentMutation(
    $from: V2OutboundPaymentsFromRequestInput!
    $to: V2OutboundPaymentsToRequestInput!
    $amount: V2AmountInput!
    $description: String
    $purpose: String
    $recipientNotificationSetting: V2OutboundPaymentsSetting!
    $deliveryOptions: V2OutboundPaymentsObpDeliveryOptionsRequestInput
    $v2Context: ZorvakContextInput!
    $challengeSecret: String
  ) {
    v2CreateOutboundPayment(
      from: $from
      to: $to
      amount: $amount
      description: $description
      purpose: $purpose
      recipient_notification: { setting: $recipientNotificationSetting }
      delivery_options: $deliveryOptions
      context: $v2Context
      challenge_secret: $challengeSecret
    ) {
      id
      expected_arrival_date
      cancelable
      status
    }
  }
`

/** The refusals that say something about the payout, not about the request. */
export const SUBMIT_PAYOUT_EXPECTED_ERRORS = [
  'amount_too_large_for_payout_method',
  'forbidden',
  'outbound_payment_insufficient_funds',
  'outbound_payment_invalid_to_destination',
]

/** Sends money to a recipient. Unlike other mutations it rejects when it fails. */
export default function useCreateOutboundPaymentMutation(
  options?: V2MutationOptions<typeof createOutboundPaymentMutation>,
) {
  return useV2Mutation(createOutboundPaymentMutation, {
    expectedErrors: SUBMIT_PAYOUT_EXPECTED_ERRORS,
    onError: (error) => {
      throw error
    },
    ...options,
  })
}
