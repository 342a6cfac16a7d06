import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'
import { SendMoneyStep } from '../frame/SendMoneyStep'

const permissions = { Query_v2ListFinancialAccounts: true, Query_v2RoutingRetrieveAccount: true } as const

export function PayoutDetailsScreenWrapper() {
  return (
    <SendMoneyStep step="payout-details" permissions={permissions}>
      {() => <ScreenPlaceholder title="Send" />}
    </SendMoneyStep>
  )
}
