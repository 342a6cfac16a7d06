import { MessageScreen } from '@/ui/kit/MessageScreen'
import { SendMoneyStep } from '../frame/SendMoneyStep'

const permissions = { Query_v2RoutingRetrieveAccount: true, Mutation_v2CreateOutboundPayment: true } as const

export function ReviewScreenWrapper() {
  return (
    <SendMoneyStep step="review" permissions={permissions}>
      {() => <MessageScreen title="Coming soon" />}
    </SendMoneyStep>
  )
}
