/*
 * Shows a merchant's payouts as a paged list in two looks that share one data source and one row
 * renderer. PayoutsListHeadless supplies the result, a thin wrapper adds the variant, and
 * PayoutRows maps the result onto PagedList, which gets the views for loading, empty and failed.
 * The looks differ in test ids, error message and dividers, and both pass the variant on to each
 * row.
 */
import { StyleSheet } from 'react-native'
import { PayoutIcon } from '@/design-system/icons/icons'
import { PayoutsListHeadless, type PayoutsListResult } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { EmptyComponent } from '@/ui/kit/EmptyComponent'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { PagedList } from '@/ui/kit/PagedList'
import { PayoutListItem } from '@/ui/records/payout/PayoutListItem'
import { useIntl } from '@wisp/intl'
import { payoutsListMessages as messages } from './payoutsListMessages'

/**
 * Keyed by the variant that the rows receive too. The classic look gives its footer spinner no
 * test id.
 */
const looks = {
  classic: {
    errorTitle: messages.errorTitle,
    listID: 'payouts-list-screen',
    spinnerID: 'payouts-list-loading-spinner',
    footerID: undefined,
  },
  '2026': {
    errorTitle: messages.errorTitle2026,
    listID: 'new-payouts-list-screen',
    spinnerID: 'new-payouts-list-loading-spinner',
    footerID: 'new-payouts-list-footer-spinner',
  },
}

/** The rows have no side padding: the screen around the list provides it. */
function PayoutRows({ variant, ...list }: PayoutsListResult & { variant: keyof typeof looks }) {
  const intl = useIntl()
  const { errorTitle, listID, spinnerID, footerID } = looks[variant]
  // Undefined until payouts exist. In the 2026 look the row with this id gets no divider: with
  // po_1 and po_2 loaded, only po_1 has one, and po_2 gains its own once po_3 follows.
  const lastId = list.payouts?.at(-1)?.id
  return (
    <PagedList
      testID={listID}
      footerTestID={footerID}
      list={{
        data: list.payouts,
        loading: list.isLoading,
        error: list.error,
        refetch: list.refetch,
        refetching: list.isRefreshing,
        fetchMore: list.fetchMore ?? undefined,
        fetchingMore: list.isFetchingMore,
      }}
      onEndReachedThreshold={0.5}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <PayoutListItem
          payout={item}
          variant={variant}
          horizontalInset={false}
          showDivider={variant === '2026' && item.id !== lastId}
        />
      )}
      loadingView={<LumoSpinner testID={spinnerID} style={styles.spinner} />}
      emptyView={
        <EmptyComponent
          icon={PayoutIcon}
          title={intl.formatMessage(messages.emptyTitle)}
          subtitle={intl.formatMessage(messages.emptySubtitle)}
        />
      }
      failed={{ title: intl.formatMessage(errorTitle) }}
    />
  )
}

/**
 * The wrappers fix the variant, since attach is given a component that takes just the headless
 * result.
 */
const PayoutsListUi = (list: PayoutsListResult) => <PayoutRows {...list} variant="classic" />
const NewPayoutsListUi = (list: PayoutsListResult) => <PayoutRows {...list} variant="2026" />

/**
 * Spread first into both attach calls, which then add their own uuid and component name.
 */
const shared = {
  project: 'plinthar',
  headlessComponent: 'PayoutsListHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
} as const

export const PayoutsList = attach(PayoutsListHeadless, PayoutsListUi, {
  ...shared,
  uuid: '00OH85TU',
  component: 'PayoutsList',
})

export const NewPayoutsList = attach(PayoutsListHeadless, NewPayoutsListUi, {
  ...shared,
  uuid: '003H1KX4',
  component: 'NewPayoutsList',
})

const styles = StyleSheet.create({ spinner: { flex: 1, alignSelf: 'center' } })
