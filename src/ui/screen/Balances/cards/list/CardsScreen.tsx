import { CardsList, NewCardsList } from './CardsList'

type Props = { financialAccountId?: string | undefined; newUI: boolean }

/** All cards of the business, whatever their status, or those of one financial account. */
export function CardsScreen({ financialAccountId, newUI }: Props) {
  const List = newUI ? NewCardsList : CardsList
  return <List financialAccountId={financialAccountId} limit={10} status={null} />
}
