/*
 * Shows the cards of the financial account named in the route's parameters, in the look that
 * `useNewUI` selects.
 */
import { useRouteParams } from '@/navigation/useRouteParams'
import { useNewUI } from '@/session/access/useNewUI'
import { CardsScreen } from '@/ui/screen/Balances/cards/list/CardsScreen'

export default function BalancesCardsRoute() {
  const { financialAccountId } = useRouteParams('/balances/cards')
  return <CardsScreen financialAccountId={financialAccountId} newUI={useNewUI()} />
}
