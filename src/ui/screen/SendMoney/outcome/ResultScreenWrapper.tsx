/*
 * Shows the payout's result as a step of the send-money flow and ties its buttons to navigation.
 * The step's own permissions cover reading only; the right to cancel is looked up separately, so a
 * user without it still sees the result.
 */
import { useSendMoneyFlowContext } from '@/money-management'
import { router } from '@/navigation/router'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { checkPermissions } from '@wisp/data'
import { closeSendMoneyFlow } from '../frame/sendMoneyRoutes'
import { SendMoneyStep } from '../frame/SendMoneyStep'
import { PayoutResult } from './PayoutResult'

const permissions = { Query_v2RoutingRetrieveAccount: true } as const

export function ResultScreenWrapper() {
  return (
    <SendMoneyStep step="result" permissions={permissions}>
      {(token, fullToken) => <ResultScreen token={token} fullToken={fullToken} />}
    </SendMoneyStep>
  )
}

function ResultScreen({ token, fullToken }: Record<'token' | 'fullToken', CapabilityToken>) {
  const { outboundPaymentResult, error, payoutDetails, recipientId } = useSendMoneyFlowContext('result')
  // A token, not a boolean, and empty without the rights. The cancel-payout step asks for the same
  // two permissions, so keep both lists alike.
  const canCancel = checkPermissions(fullToken, {
    Mutation_v2CancelOutboundPayment: true,
    Query_v2RoutingRetrieveAccount: true,
  })
  // Cancel is pushed, so that going back returns here; sending another replaces this page, so that
  // back does not lead to the finished payout.
  return (
    <PayoutResult
      token={token}
      cancelPayoutToken={canCancel}
      outboundPaymentResult={outboundPaymentResult}
      error={error}
      payoutDetails={payoutDetails}
      recipientId={recipientId}
      onClose={closeSendMoneyFlow}
      onCancelPayout={() => router.push('/sendMoneyFlow/cancelPayout')}
      onSendAnother={() => router.replace('/sendMoneyFlow/selectRecipient')}
    />
  )
}
