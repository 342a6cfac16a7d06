import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'
import { SendMoneyStep } from '../frame/SendMoneyStep'

const permissions = { Mutation_v2CreateAccount: true } as const

export function CreateRecipientScreenWrapper() {
  return (
    <SendMoneyStep step="create-recipient" permissions={permissions}>
      {() => <ScreenPlaceholder title="Add recipient" />}
    </SendMoneyStep>
  )
}
