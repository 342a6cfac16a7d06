import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'
import { SendMoneyStep } from '../frame/SendMoneyStep'

const permissions = { Query_v2RoutingRetrieveAccount: true, Mutation_v2CreateOutboundPayment: true } as const

export function ReviewScreenWrapper() {
  return (
    <SendMoneyStep step="review" permissions={permissions}>
      {() => <ScreenPlaceholder title="Send" />}
    </SendMoneyStep>
  )
}
