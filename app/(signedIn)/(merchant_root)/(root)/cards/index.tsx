import { usePendingCustomerNavigation } from '@/navigation/usePendingCustomerNavigation'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useNewUI } from '@/session/access/useNewUI'
import { ActivationWrapper } from '@/ui/screen/Activation/ActivationWrapper'
import { CardsScreen } from '@/ui/screen/Balances/cards/list/CardsScreen'

export default function RootCardsScreen() {
  const { financialAccountId } = useRouteParams('/cards')
  const newUI = useNewUI()
  usePendingCustomerNavigation('cards')
  return (
    <ActivationWrapper>
      <CardsScreen financialAccountId={financialAccountId} newUI={newUI} />
    </ActivationWrapper>
  )
}
