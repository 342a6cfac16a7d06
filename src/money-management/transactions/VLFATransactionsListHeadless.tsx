/*
 * Feeds a paged, filterable transaction list to a render function. Filter values, defaults and the
 * caller's sort settings are merged into one set of report parameters, which the paging hook runs
 * through the given story hook. Its answer reaches `children` in one of three shapes: loading,
 * error when no rows are held, and success for the rest, an empty list included. The filter
 * controls go along in all three, so a user can still change a filter that led to an error.
 */
import { type ReactNode, useMemo } from 'react'
import type { FilterChange, ListFilter } from '../core/filters/ListFilter'
import {
  type PaginationMode,
  type StoryHook,
  useDataStoryPaginated,
} from '../reporting/useDataStoryPaginated'
import type { Cursor } from '../reporting/useSynchronousDataStory'
import type { TransactionReportParams } from './reports/defineTransactionReport'
import type { TransactionListRow } from './reports/listViewReport'
import { injectCursorIds, type KeyedTransactionRow } from './transactionRows'
import { useTransactionsDataStory } from './useTransactionsDataStory'
import { useVLFATransactionsFilters } from './useVLFATransactionsFilters'

export type VLFATransactionsListResult = {
  /** An error while rows are held is still "success", with both `transactions` and `error`. */
  status: 'loading' | 'error' | 'success'
  isLoading: boolean
  transactions: KeyedTransactionRow[] | null
  error: Error | null
  /**
   * Null while loading, so a screen can offer a retry only in the other two states.
   */
  refetch: (() => void) | null
  fetchMore: (() => void) | null
  hasMore: boolean
  isFetchingMore: boolean
  hasNextPageFailed: boolean
  isRefreshing: boolean
  nextSearchAfter: Cursor | null
  previousSearchAfter: Cursor | null
  filters: ListFilter[]
  onFilterChange: (change: FilterChange) => void
  onClearFilters: () => void
}

export type VLFATransactionsListHeadlessProps = Pick<
  TransactionReportParams,
  'livemode' | 'financialAccountCurrencyPairs'
> & {
  currency: string
  pagination: Pick<
    TransactionReportParams,
    'searchAfter' | 'paginationDirection' | 'sortField' | 'sortOrder' | 'limit'
  >
  zorvakAccountHeaderOverride?: string
  skip?: boolean
  paginationMode?: PaginationMode
  /** Must stay the same hook while the list is mounted. */
  useDataStory?: StoryHook<TransactionReportParams, TransactionListRow>
  children: (result: VLFATransactionsListResult) => ReactNode
}

/**
 * Spread first in the loading and error results, so whatever those branches set afterwards
 * replaces these values.
 */
const withoutRows = {
  isLoading: false,
  transactions: null,
  error: null,
  refetch: null,
  fetchMore: null,
  hasMore: false,
  isFetchingMore: false,
  hasNextPageFailed: false,
  isRefreshing: false,
  nextSearchAfter: null,
  previousSearchAfter: null,
}

/** Lists the transactions of the financial accounts from the reporting API, with filters and paging. */
export function VLFATransactionsListHeadless({
  livemode,
  currency,
  pagination,
  zorvakAccountHeaderOverride,
  financialAccountCurrencyPairs,
  skip,
  paginationMode = 'page',
  useDataStory = useTransactionsDataStory,
  children,
}: VLFATransactionsListHeadlessProps) {
  // The compiler cannot follow a hook that is passed as a value.
  'use no memo'
  const { filters, filterParams, handleFilterChange, handleClearFilters, renewInput } =
    useVLFATransactionsFilters()
  // Order matters: `filterParams` may replace `livemode` and `searchParams`, but not what follows
  // it. With no filter and no settings the list asks for pending and posted transactions, sorted
  // by `display_timestamp` descending, 25 at a time.
  const baseParams: TransactionReportParams = {
    livemode,
    searchParams: '{}',
    ...filterParams,
    statuses: filterParams.statuses ?? ['pending', 'posted'],
    currency,
    financialAccountCurrencyPairs,
    sortField: pagination.sortField ?? 'display_timestamp',
    sortOrder: pagination.sortOrder ?? 'desc',
    limit: pagination.limit ?? 25,
  }
  // The cursor and direction travel outside `baseParams`, so `queryKey` stays the same from page
  // to page. It changes with a filter, the currency, the sorting, the limit or the account header.
  const {
    rows,
    error: errorText,
    isFirstLoad,
    ...paging
  } = useDataStoryPaginated({
    useDataStory,
    baseParams,
    querySettings: {
      fetchPolicy: 'cache-and-network',
      skip,
      zorvakAccountHeaderOverride,
      zorvakLivemodeHeaderOverride: livemode,
    },
    paginationMode,
    searchAfterProp: pagination.searchAfter,
    paginationDirectionProp: pagination.paginationDirection,
    queryKey: JSON.stringify({ ...baseParams, zorvakAccountHeaderOverride }),
    transform: injectCursorIds,
  })
  // Screens compare errors by identity.
  const error = useMemo(() => (errorText === undefined ? null : new Error(errorText)), [errorText])
  const filtering = { filters, onFilterChange: handleFilterChange, onClearFilters: handleClearFilters }

  if (isFirstLoad && !error) {
    // In page mode the cursor of the page before replaces the null from `withoutRows`, so it stays
    // known during a load.
    const previousSearchAfter = paginationMode === 'page' ? paging.previousSearchAfter : null
    return children({ ...withoutRows, ...filtering, status: 'loading', isLoading: true, previousSearchAfter })
  }
  if (error && rows.length === 0) {
    const { refetch, isRefreshing } = paging
    return children({ ...withoutRows, ...filtering, status: 'error', error, refetch, isRefreshing })
  }
  return children({
    ...paging,
    // Replaces the `refetch` spread in from `paging`. When `renewInput` returns true, the paging
    // refetch is skipped, so one call does not trigger both.
    refetch: () => {
      if (!renewInput()) paging.refetch()
    },
    ...filtering,
    status: 'success',
    isLoading: false,
    transactions: rows,
    error,
    hasMore: paging.nextSearchAfter !== null,
  })
}
