import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  CancelOutboundPaymentMutation,
  CancelOutboundPaymentMutationVariables,
} from './useCancelOutboundPaymentMutation.generated'

export const cancelOutboundPaymentMutation = graphql<
  CancelOutboundPaymentMutation,
  CancelOutboundPaymentMutationVariables
>`
  mutation CancelOutboundPaymentMutation($id: ID!, $v2Context: ZorvakContextInput!) {
    v2CancelOutboundPayment(id: $id, context: $v2Context) {
      id
      expected_arrival_date
      cancelable
      status
    }
  }
`

export const CANCEL_PAYOUT_EXPECTED_ERRORS = ['forbidden', 'outbound_payment_not_cancelable']

/** Cancels a payout that has not gone out yet. It may be repeated: a canceled payout stays canceled. */
export default function useCancelOutboundPaymentMutation(
  options?: V2MutationOptions<typeof cancelOutboundPaymentMutation>,
) {
  return useV2Mutation(cancelOutboundPaymentMutation, {
    expectedErrors: CANCEL_PAYOUT_EXPECTED_ERRORS,
    ...options,
  })
}
