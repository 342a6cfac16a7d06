import { MessageScreen } from '@/ui/kit/MessageScreen'
import { SendMoneyStep } from '../frame/SendMoneyStep'

const permissions = { Mutation_v2CancelOutboundPayment: true, Query_v2RoutingRetrieveAccount: true } as const

export function CancelPayoutScreenWrapper() {
  return (
    <SendMoneyStep step="cancel-payout" permissions={permissions}>
      {() => <MessageScreen title="Coming soon" />}
    </SendMoneyStep>
  )
}
