import { StyleSheet } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { CardIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { CardsSummaryHeadless, type CardsSummaryResult } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { router } from '@/navigation/router'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { EmptyComponent } from '@/ui/kit/EmptyComponent'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { PagedList, type PagedListProps } from '@/ui/kit/PagedList'
import { useIntl } from '@wisp/intl'
import { CardListItem } from './CardListItem'
import { cardListMessages as messages } from './cardListMessages'
import type { CardRow } from './cardRow'
import { CreateCardButton } from './CreateCardButton'
import { NewCardRow } from './NewCardRow'

function CardsListUi(result: CardsSummaryResult) {
  const { country } = useCurrentAccount().address ?? {}
  return (
    <CardRows
      {...result}
      ItemSeparatorComponent={HorizontalDivider}
      renderItem={({ item }) => (
        <CardListItem
          card={item}
          merchantCountry={country}
          onPress={() =>
            router.navigate({ pathname: '/balances/cards/[cardId]', params: { cardId: item.id } })
          }
          style={styles.inset}
        />
      )}
      emptyFace={<></>}
    />
  )
}

function NewCardsListUi(result: CardsSummaryResult) {
  const intl = useIntl()
  const { country } = useCurrentAccount().address ?? {}
  const { cardsSummary, refetching, refetch } = result
  const lastId = cardsSummary.cards?.at(-1)?.id
  return (
    <CardRows
      {...result}
      ListHeaderComponent={<CreateCardButton />}
      renderItem={({ item }) => (
        <NewCardRow
          card={item}
          merchantCountry={country}
          onPress={() => router.navigate({ pathname: '/cards/[cardId]', params: { cardId: item.id } })}
          showDivider={item.id !== lastId}
        />
      )}
      emptyFace={
        <EmptyComponent
          testID="cards-list-empty-state"
          icon={CardIcon}
          title={intl.formatMessage(messages.emptyTitle)}
          subtitle={intl.formatMessage(messages.emptySubtitle)}
          refreshing={refetching}
          onRefresh={() => void refetch()}
        />
      }
    />
  )
}

type Faces = Pick<PagedListProps<CardRow, object>, 'renderItem' | 'emptyFace'> &
  Partial<Pick<PagedListProps<CardRow, object>, 'ItemSeparatorComponent' | 'ListHeaderComponent'>>

function CardRows({
  cardsSummary: { cards, isLoading, error },
  refetch,
  renew,
  refetching,
  fetchMore,
  fetchingMore,
  ...faces
}: CardsSummaryResult & Faces) {
  const intl = useIntl()
  return (
    <Surface fill>
      <PagedList<CardRow>
        {...faces}
        testID="cards-list-screen"
        footerTestID="cards-list-footer-spinner"
        list={{ data: cards, loading: isLoading, error, refetch, renew, refetching, fetchMore, fetchingMore }}
        onEndReachedThreshold={0.5}
        keyExtractor={({ id }) => id}
        loadingFace={<LumoSpinner testID="cards-list-loading-spinner" style={styles.spinner} />}
        failed={{ title: intl.formatMessage(messages.errorTitle) }}
      />
    </Surface>
  )
}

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

const styles = StyleSheet.create({
  inset: { paddingHorizontal: spacing(2) },
  spinner: { flex: 1 },
})
