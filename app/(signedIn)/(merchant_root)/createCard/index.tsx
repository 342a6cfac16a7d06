import { CreateCard } from '@/ui/screen/Balances/cards/CreateCard'

export default function CreateCardRoute() {
  return <CreateCard />
}
