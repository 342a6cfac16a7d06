/*
 * Shows payments from the payments data hook rather than from the text search. The tab's
 * selections become the request input, and the resulting list goes both to the reporting hook and
 * to `CategoryList2026`, which draws the pills, the rows or the reason for their absence.
 */
import { type ReactElement, useMemo } from 'react'
import { PaymentItem } from '@/ui/records/payment/PaymentItem'
import { usePaymentData } from '@/ui/records/payment/usePaymentData'
import { trackSearchResultTapped } from '../events/searchEvents'
import { getPaymentSearchInput } from '../filters/queryTerms'
import type { SearchFilterSelections } from '../filters/searchFilters'
import { CategoryList2026 } from './CategoryList2026'
import { type SearchListProps, useReportResults } from './useReportResults'

/**
 * `selections` shapes the request, while `activeFilterIds` decides whether an empty list means
 * that there are no payments at all. Both must therefore describe the same filters.
 */
type SearchPaymentsList2026Props = SearchListProps & {
  selections: SearchFilterSelections
  filterPills?: ReactElement
  isScreenFocused?: boolean
}

/** The payments tab while nothing is typed: the payments list, narrowed by the pills. */
export function SearchPaymentsList2026({
  isFocused,
  selections,
  filterPills,
  activeFilterIds = [],
  surface = 'category_tab',
  isScreenFocused = true,
  onLoadingChange,
}: SearchPaymentsList2026Props) {
  // Memoized: "in the last …" ends at the current second, so each render would be a new request.
  const input = useMemo(() => getPaymentSearchInput(selections), [selections])
  const list = usePaymentData(input, {}, !isFocused)
  // The query is empty because this list stands in only while nothing is typed. The same context
  // goes with the report of a tapped row.
  const context = { tab: 'payments', surface, query: '', activeFilterIds }
  const analytics = useReportResults({ ...context, newUI: true, isFocused, input, list, onLoadingChange })
  if (!isFocused) return null
  return (
    <CategoryList2026
      testID="search-list-payments"
      tab="payments"
      list={list}
      renderHit={(payment, position) => (
        <PaymentItem
          item={payment}
          variant="2026"
          truncateText
          beforeNavigate={() =>
            trackSearchResultTapped(analytics, { ...context, resultType: 'charge', position })
          }
        />
      )}
      isWholeCategory={activeFilterIds.length === 0}
      isScreenFocused={isScreenFocused}
      filterPills={filterPills}
    />
  )
}
