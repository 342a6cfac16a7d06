import { MessageScreen } from '@/ui/kit/MessageScreen'
import { SendMoneyStep } from '../frame/SendMoneyStep'

const permissions = { Query_v2RoutingRetrieveAccount: true } as const

export function ResultScreenWrapper() {
  return (
    <SendMoneyStep step="result" permissions={permissions}>
      {() => <MessageScreen title="Coming soon" />}
    </SendMoneyStep>
  )
}
