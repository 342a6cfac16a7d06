/*
 * Binds the card list to the headless cards query, once for each look. The two differ in the route
 * a card opens, in the create button above the new list, and in an empty result: the classic list
 * stays blank, the new one keeps the default empty view.
 */
import { CardsSummaryHeadless, type CardsSummaryResult } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { router } from '@/navigation/router'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { CardRows } from './CardRows'
import { CreateCardButton } from './CreateCardButton'

const CardsListUi = (result: CardsSummaryResult) => (
  <CardRows
    {...result}
    onOpen={(cardId) => router.navigate({ pathname: '/balances/cards/[cardId]', params: { cardId } })}
    emptyView={<></>}
  />
)

const NewCardsListUi = (result: CardsSummaryResult) => (
  <CardRows
    {...result}
    onOpen={(cardId) => router.navigate({ pathname: '/cards/[cardId]', params: { cardId } })}
    header={<CreateCardButton />}
  />
)

/**
 * CardRows receives the query's error and shows it in the list, so no separate error component is
 * given.
 */
const shared = {
  project: 'plinthar',
  headlessComponent: 'CardsSummaryHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
} as const

export const CardsList = attach(CardsSummaryHeadless, CardsListUi, {
  ...shared,
  uuid: '00QQWFT3',
  component: 'CardsList',
})

export const NewCardsList = attach(CardsSummaryHeadless, NewCardsListUi, {
  ...shared,
  uuid: '00DJLH6H',
  component: 'NewCardsList',
})
