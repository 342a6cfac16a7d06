/*
 * Shows the disputes of the card in the route, with a page size of 20. The screen picks a list by
 * look. Each list is CardDisputesHeadless joined by attach to a thin UI that fixes isClassic. Both
 * end in Disputes, which renames the fields of the result for ActivityRows and chooses the row.
 */
import { CardDisputesHeadless, type CardDisputesResult } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useNewUI } from '@/session/access/useNewUI'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ActivityRows } from './ActivityRows'
import { disputesMessages } from './cardActivityMessages'
import { CardDisputeItem, NewCardDisputeItem } from './CardDisputeItem'

const PAGE_SIZE = 20

export function CardDisputesScreen() {
  const { cardId = '' } = useRouteParams('/cards/[cardId]/disputes')
  // Both lists are created once, at module level. Calling attach during render would make a new
  // component type each time, and React would remount the list and lose its state.
  const List = useNewUI() ? NewCardDisputesList : CardDisputesList
  return <List cardId={cardId} limit={PAGE_SIZE} />
}

type DisputesProps = CardDisputesResult & { isClassic: boolean }

function Disputes({ isClassic, ...result }: DisputesProps) {
  // The result may hold null for fetchMore, while the list takes undefined for one that is
  // missing, hence the `??` below.
  const { disputes, isLoading, error, refetch, isRefetching, fetchMore, isFetchingMore } = result
  return (
    <ActivityRows
      list={{
        data: disputes,
        loading: isLoading,
        error,
        refetch,
        refetching: isRefetching,
        fetchMore: fetchMore ?? undefined,
        fetchingMore: isFetchingMore,
      }}
      isClassic={isClassic}
      renderRow={(dispute, isLast) =>
        isClassic ? (
          <CardDisputeItem dispute={dispute} />
        ) : (
          <NewCardDisputeItem dispute={dispute} isLast={isLast} />
        )
      }
      messages={disputesMessages}
      testID="disputes-list"
    />
  )
}

const CardDisputesListUi = (result: CardDisputesResult) => <Disputes {...result} isClassic />
const NewCardDisputesListUi = (result: CardDisputesResult) => <Disputes {...result} isClassic={false} />

/**
 * `as const` keeps false and the strings as literal types when they are spread into the options of
 * attach.
 */
const shared = {
  project: 'plinthar',
  headlessComponent: 'CardDisputesHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
} as const

const CardDisputesList = attach(CardDisputesHeadless, CardDisputesListUi, {
  ...shared,
  uuid: '00KGLIB9',
  component: 'CardDisputesList',
})

const NewCardDisputesList = attach(CardDisputesHeadless, NewCardDisputesListUi, {
  ...shared,
  uuid: '00VD7HDH',
  component: 'NewCardDisputesList',
})
