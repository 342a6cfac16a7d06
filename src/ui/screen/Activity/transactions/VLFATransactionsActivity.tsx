/*
 * Shows VLFA transactions in two looks that share their inputs and their data source. An exported
 * screen collects mode, currency and paging, and hands them to an attached component that pairs
 * the headless list with one of the two Ui functions. The Ui function takes the headless result as
 * its props, and `toListProps` reshapes it for `ActivityList`. The looks differ in variant,
 * messages, test IDs and the choice of row.
 */
import {
  type KeyedTransactionRow,
  VLFATransactionsListHeadless,
  type VLFATransactionsListResult,
} from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useNewUI } from '@/session/access/useNewUI'
import { useDefaultCurrency } from '@/session/records/useDefaultCurrency'
import { useSession } from '@/session/records/useSession'
import type { PagedRows } from '@/ui/kit/list/getListState'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ActivityList } from '../ActivityList'
import { newVlfaListMessages, vlfaListMessages } from './vlfaMessages'
import { NewVLFATransactionListItem, VLFATransactionListItem } from './VLFATransactionListItem'

function toListProps(result: VLFATransactionsListResult) {
  const { filters, onFilterChange, onClearFilters } = result
  // `fetchMore` stays undefined unless the result both reports more rows and has a loader, so the
  // list has nothing to call past the last page.
  const list: PagedRows<KeyedTransactionRow> = {
    data: result.transactions,
    loading: result.isLoading,
    error: result.error,
    // The wrapper gives the list a function even when the result has no `refetch`; calling it then
    // does nothing.
    refetch: () => result.refetch?.(),
    refetching: result.isRefreshing,
    fetchMore: (result.hasMore && result.fetchMore) || undefined,
    fetchingMore: result.isFetchingMore,
    hasNextPageFailed: result.hasNextPageFailed,
  }
  // `keyExtractor` is declared further down, which works because this body first runs at render,
  // after the module has been evaluated.
  return { list, filters, onFilterChange, onClearFilters, keyExtractor }
}

const keyExtractor = ({ _txn_id }: KeyedTransactionRow) => _txn_id
const renderClassicRow = (tx: KeyedTransactionRow) => <VLFATransactionListItem tx={tx} />
const renderNewRow = (tx: KeyedTransactionRow, isLast: boolean) => (
  <NewVLFATransactionListItem tx={tx} isLast={isLast} />
)

/**
 * The new-UI switch changes just the rows here; variant, messages and test IDs stay classic.
 */
export function VLFATransactionsActivityUi(result: VLFATransactionsListResult) {
  const isNewUI = useNewUI()
  return (
    <ActivityList
      {...toListProps(result)}
      variant="classic"
      renderRow={isNewUI ? renderNewRow : renderClassicRow}
      messages={vlfaListMessages}
      testIDs={{
        spinner: 'vlfa-activity-list-loading-spinner',
        list: 'vlfa-activity-list-screen',
        footer: 'vlfa-activity-list-footer-spinner',
      }}
    />
  )
}

export function NewVLFATransactionsActivityUi(result: VLFATransactionsListResult) {
  return (
    <ActivityList
      {...toListProps(result)}
      variant="2026"
      renderRow={renderNewRow}
      messages={newVlfaListMessages}
      testIDs={{
        spinner: 'new-vlfa-list-loading-spinner',
        list: 'new-vlfa-activity-list-screen',
        footer: 'new-vlfa-list-footer-spinner',
      }}
    />
  )
}

/**
 * Spread into both `attach` calls, which add their own `uuid` and `component`.
 */
const shared = {
  project: 'plinthar',
  headlessComponent: 'VLFATransactionsListHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
} as const

const VLFATransactionsActivityAttached = attach(VLFATransactionsListHeadless, VLFATransactionsActivityUi, {
  ...shared,
  uuid: '00E6XU5D',
  component: 'VLFATransactionsActivityAttached',
})

const NewVLFATransactionsActivityAttached = attach(
  VLFATransactionsListHeadless,
  NewVLFATransactionsActivityUi,
  {
    ...shared,
    uuid: '00C27FCN',
    component: 'NewVLFATransactionsActivityAttached',
  },
)

/**
 * Kept outside the hook so that its identity is the same on every render.
 */
const pagination = { limit: 25 }

/**
 * `livemode` is the inverse of the session's test mode. `as const` keeps 'append' a literal type
 * instead of widening it to string.
 */
function useListInputs() {
  const { testMode } = useSession()
  return {
    livemode: !testMode,
    currency: useDefaultCurrency(),
    pagination,
    paginationMode: 'append',
  } as const
}

export function VLFATransactionsActivity() {
  return <VLFATransactionsActivityAttached {...useListInputs()} />
}

export function NewVLFATransactionsActivity() {
  return <NewVLFATransactionsActivityAttached {...useListInputs()} />
}
