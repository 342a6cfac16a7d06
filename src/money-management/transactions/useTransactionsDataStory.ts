import { useMemo } from 'react'
import { useFlag } from '../core/flags'
import type { StoryOptions, StoryResult } from '../reporting/useSynchronousDataStory'
import type { TransactionReportParams } from './reports/defineTransactionReport'
import { type TransactionListRow, useDataStory } from './reports/listViewReport'
import { getEmptyDirtyIdsForGroup, useDataStoryWithRywIds } from './reports/unifiedReport'
import { injectCursorIds, mapUnifiedTransactions } from './transactionRows'

/** The transactions from whichever of the two reports the flags choose, in the rows of the list view. */
export function useTransactionsDataStory(
  params: TransactionReportParams,
  options: StoryOptions = {},
): StoryResult<TransactionListRow, TransactionReportParams> {
  const hasSearchList = useFlag('enable_money_management_transactions_search_list_view')
  const isUnified = useFlag('transactions_list_unified_balance_transactions') && hasSearchList
  const listView = useDataStory(params, { ...options, skip: options.skip || isUnified })
  const unified = useDataStoryWithRywIds(getEmptyDirtyIdsForGroup, params, {
    ...options,
    skip: options.skip || !isUnified,
  })
  // Lists compare the rows by identity. The skipped story has none.
  const result = useMemo(
    () =>
      unified.result
        ? mapUnifiedTransactions(unified.result)
        : listView.result && injectCursorIds(listView.result),
    [listView.result, unified.result],
  )
  return { ...(isUnified ? unified : listView), result }
}
