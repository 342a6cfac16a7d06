import { MessageScreen } from '@/ui/kit/MessageScreen'
import { SendMoneyStep } from '../frame/SendMoneyStep'

const permissions = { Mutation_v2CreateAccount: true } as const

export function CreateRecipientScreenWrapper() {
  return (
    <SendMoneyStep step="create-recipient" permissions={permissions}>
      {() => <MessageScreen title="Coming soon" />}
    </SendMoneyStep>
  )
}
