import { useLocalSearchParams } from 'expo-router'
import { useNewUI } from '@/session/access/useNewUI'
import { CardsScreen } from '@/ui/screen/Balances/cards/CardsScreen'

export default function BalancesCardsRoute() {
  const { financialAccountId } = useLocalSearchParams<{ financialAccountId?: string }>()
  return <CardsScreen financialAccountId={financialAccountId} newUI={useNewUI()} />
}
