/*
 * Fills a screen with all balance transactions of one payout and loads further pages as the user
 * scrolls. The headless component supplies status, rows and paging functions; useNextPage turns
 * these into an end-reached handler and a failure footer, and each row renders itself. Status and
 * reason choose between spinner, explanation and list, and an unexpected error replaces the whole
 * with a message and a button.
 */
import { StyleSheet, View } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import {
  type PayoutBalanceTransactionsResult,
  PayoutDetailBalanceTransactionsHeadless,
} from '@/money-management'
import { attach } from '@/money-management/core/attach'
import type { ErrorViewProps } from '@/observability/ErrorBoundary'
import { EmptyState } from '@/ui/kit/EmptyState'
import { FetchingMoreIndicator } from '@/ui/kit/FetchingMoreIndicator'
import { useNextPage } from '@/ui/kit/list/useNextPage'
import LumoFlatList from '@/ui/kit/LumoFlatList'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'
import { payoutDetailMessages as messages } from '../detail/payoutDetailMessages'
import { PayoutDetailBalanceTransactionRow } from './PayoutDetailBalanceTransactionRow'

function PayoutDetailBalanceTransactionListUi({
  status,
  reason,
  balanceTransactions,
  fetchMore,
  isFetchingMore,
  refetch,
  refetching,
}: PayoutBalanceTransactionsResult) {
  // Called in every status, since hooks cannot be conditional, even though its results are used
  // only by the list on success. Loading can be a constant false because the first load has its
  // own spinner and no list is mounted then. A null fetchMore is passed as undefined.
  const { onEndReached, failureFooter } = useNextPage({
    data: balanceTransactions,
    loading: false,
    refetching,
    fetchMore: fetchMore ?? undefined,
    fetchingMore: isFetchingMore,
  })
  // Each block has its own condition, so nothing here makes them exclude each other: a reason that
  // comes with success would stand above the list.
  return (
    <Surface fill>
      {status === 'loading' && (
        <LumoSpinner testID="balance-transactions-list-loading-spinner" style={styles.spinner} />
      )}
      {reason !== null && (
        <View style={styles.reason}>
          <EmptyState testID="balance-transactions-list-empty" text={reason} />
        </View>
      )}
      {status === 'success' && (
        <LumoFlatList
          testID="balance-transactions-list"
          data={balanceTransactions}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <PayoutDetailBalanceTransactionRow balanceTransaction={item} />}
          contentContainerStyle={styles.rows}
          onEndReachedThreshold={0.5}
          onEndReached={onEndReached}
          ListFooterComponent={isFetchingMore ? <FetchingMoreIndicator /> : failureFooter}
          refreshing={refetching}
          onRefresh={() => void refetch?.()}
        />
      )}
    </Surface>
  )
}

/**
 * The button calls the error boundary's reset, unlike the section on the detail screen, whose
 * button reloads that whole screen.
 */
function UnexpectedError({ reset }: ErrorViewProps) {
  const title = useIntl().formatMessage(messages.transactionsListError)
  return <MessageScreen type="error" title={title} onActionPressed={reset} />
}

/** Every transaction of a payout, page by page. */
export const PayoutDetailBalanceTransactionList = attach(
  PayoutDetailBalanceTransactionsHeadless,
  PayoutDetailBalanceTransactionListUi,
  {
    uuid: '00YKF0P8',
    project: 'plinthar',
    component: 'PayoutDetailBalanceTransactionList',
    headlessComponent: 'PayoutDetailBalanceTransactionsHeadless',
    ErrorComponent: UnexpectedError,
    LoadingFallback: <LumoSpinner />,
  },
)

const styles = StyleSheet.create({
  spinner: { flex: 1, alignSelf: 'center' },
  reason: { flexDirection: 'row', padding: spacing(2) },
  rows: { paddingHorizontal: spacing(2) },
})
