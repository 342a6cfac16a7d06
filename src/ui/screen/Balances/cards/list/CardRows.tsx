/*
 * Shows cards in a paged list and picks the row, divider and padding by whether the new UI is on.
 * Cards, loading flag and error are taken out of cardsSummary, while the remaining query props go
 * on to the list as they came. The caller decides where a card opens and may replace the header,
 * the empty view and the error title.
 */
import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { CardIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import type { CardsSummaryResult } from '@/money-management'
import { useNewUI } from '@/session/access/useNewUI'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { EmptyComponent } from '@/ui/kit/EmptyComponent'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { PagedList } from '@/ui/kit/PagedList'
import { useIntl } from '@wisp/intl'
import { CardListItem } from './CardListItem'
import { cardListMessages as messages } from './cardListMessages'
import type { CardRow } from './cardRow'
import { NewCardRow } from './NewCardRow'

type CardRowsProps = CardsSummaryResult & {
  onOpen: (cardId: string) => void
  header?: ReactElement
  /**
   * Only a missing value brings in the default view with its refresh. An empty fragment counts as
   * given and leaves the space blank.
   */
  emptyView?: ReactElement
  errorTitle?: string
}

/** A full-screen list of cards: those of the business, or a cardholder's own. */
export function CardRows({
  cardsSummary: { cards, isLoading, error },
  onOpen,
  header,
  emptyView,
  errorTitle,
  ...list
}: CardRowsProps) {
  const intl = useIntl()
  const isNew = useNewUI()
  const merchantCountry = useCurrentAccount().address?.country
  // The new row draws its own divider, except on the last card loaded. With three cards loaded the
  // first two have one; once another page arrives the last id moves on and the third gets its
  // divider too.
  const lastId = cards?.at(-1)?.id
  return (
    <Surface fill>
      <PagedList<CardRow>
        testID="cards-list-screen"
        footerTestID="cards-list-footer-spinner"
        list={{ ...list, data: cards, loading: isLoading, error }}
        onEndReachedThreshold={0.5}
        keyExtractor={({ id }) => id}
        ListHeaderComponent={header}
        ItemSeparatorComponent={isNew ? undefined : HorizontalDivider}
        renderItem={({ item }) => {
          // Both looks take the same three props, so the branches differ only in divider and
          // inset.
          const row = { card: item, merchantCountry, onPress: () => onOpen(item.id) }
          return isNew ? (
            <NewCardRow {...row} showDivider={item.id !== lastId} />
          ) : (
            <CardListItem {...row} style={styles.inset} />
          )
        }}
        loadingView={<LumoSpinner testID="cards-list-loading-spinner" style={styles.spinner} />}
        emptyView={
          emptyView ?? (
            <EmptyComponent
              testID="cards-list-empty-state"
              icon={CardIcon}
              title={intl.formatMessage(messages.emptyTitle)}
              subtitle={intl.formatMessage(messages.emptySubtitle)}
              refreshing={list.refetching}
              onRefresh={() => void list.refetch()}
            />
          )
        }
        failed={{ title: errorTitle ?? intl.formatMessage(messages.errorTitle) }}
      />
    </Surface>
  )
}

/**
 * CardListItem's own styles set no horizontal padding, so each place that shows it passes its own.
 */
const styles = StyleSheet.create({
  inset: { paddingHorizontal: spacing(2) },
  spinner: { flex: 1, alignSelf: 'center' },
})
