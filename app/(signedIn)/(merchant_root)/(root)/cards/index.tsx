/*
 * Shows the cards tab behind the activation wrapper. The account comes from a hook, not from route
 * parameters, and the pending customer navigation is handled outside the wrapper, whatever the
 * wrapper decides to draw.
 */
import { usePendingCustomerNavigation } from '@/navigation/usePendingCustomerNavigation'
import { useNewUI } from '@/session/access/useNewUI'
import { ActivationWrapper } from '@/ui/screen/Activation/ActivationWrapper'
import { CardsScreen } from '@/ui/screen/Balances/cards/list/CardsScreen'
import { useCardsTabAccount } from '@/ui/screen/Balances/cards/list/useCardsTabAccount'

export default function RootCardsScreen() {
  const financialAccountId = useCardsTabAccount()
  const newUI = useNewUI()
  usePendingCustomerNavigation('cards')
  return (
    <ActivationWrapper>
      <CardsScreen financialAccountId={financialAccountId} newUI={newUI} />
    </ActivationWrapper>
  )
}
