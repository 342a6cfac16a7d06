import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'
import { SendMoneyStep } from '../frame/SendMoneyStep'

const permissions = { Query_v2SearchRecipientsInternal: true } as const

export function SelectRecipientScreenWrapper() {
  return (
    <SendMoneyStep step="select-recipient" permissions={permissions}>
      {() => <ScreenPlaceholder title="Send" />}
    </SendMoneyStep>
  )
}
