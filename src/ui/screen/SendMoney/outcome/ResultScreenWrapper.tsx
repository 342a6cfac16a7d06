import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'
import { SendMoneyStep } from '../frame/SendMoneyStep'

const permissions = { Query_v2RoutingRetrieveAccount: true } as const

export function ResultScreenWrapper() {
  return (
    <SendMoneyStep step="result" permissions={permissions}>
      {() => <ScreenPlaceholder title="Result" />}
    </SendMoneyStep>
  )
}
