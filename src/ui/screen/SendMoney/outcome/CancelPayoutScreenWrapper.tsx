/*
 * Puts the cancel page into the send-money flow. The step supplies a token for the listed
 * permissions; the screen reads the payout from the flow's context and the business's country from
 * the session, and wires the page's callbacks to navigation and balances.
 */
import { useSendMoneyFlowContext } from '@/money-management'
import { leaveAnyway } from '@/navigation/leaveAnyway'
import { router } from '@/navigation/router'
import { useSessionData } from '@/session/records/useSession'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useRefetchBalancesOverviewData } from '@/money-management/balances/useRefetchBalancesOverviewData'
import { closeSendMoneyFlow } from '../frame/sendMoneyRoutes'
import { SendMoneyStep } from '../frame/SendMoneyStep'
import { CancelPayout } from './CancelPayout'

const permissions = { Mutation_v2CancelOutboundPayment: true, Query_v2RoutingRetrieveAccount: true } as const

export function CancelPayoutScreenWrapper() {
  return (
    <SendMoneyStep step="cancel-payout" permissions={permissions}>
      {(token) => <CancelPayoutScreen token={token} />}
    </SendMoneyStep>
  )
}

function CancelPayoutScreen({ token }: { token: CapabilityToken }) {
  const { outboundPaymentResult, recipientId } = useSendMoneyFlowContext('cancel-payout')
  // Null while the session, or an address in it, is absent.
  const merchantCountry = useSessionData().sessionInfo?.account.address?.country ?? null
  const refetchBalances = useRefetchBalancesOverviewData()
  // onBack returns to the result, while onDone goes through leaveAnyway, because the page's own
  // leave guard would hold back a plain close once the payout is canceled.
  return (
    <CancelPayout
      token={token}
      merchantCountry={merchantCountry}
      outboundPaymentResult={outboundPaymentResult}
      recipientId={recipientId}
      onAttempted={() => void refetchBalances()}
      onBack={() => router.back()}
      onDone={() => leaveAnyway(closeSendMoneyFlow)}
    />
  )
}
