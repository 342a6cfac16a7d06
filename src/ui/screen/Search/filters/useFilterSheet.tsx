import { useRef, useState } from 'react'
import { Keyboard } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { useDSNativeBottomSheet } from '@/session/access/useNewUI'
import type { DSFilterSheetHandle } from '@/ui/filters/look2026/DSFilterSheet'
import {
  trackSearchFilterSheetApplied,
  trackSearchFilterSheetCleared,
  trackSearchFilterSheetClosed,
  trackSearchFilterSheetViewed,
} from '../events/filterEvents'
import type { SearchTabKey } from '../searchObjects'
import { SearchFilterPills2026 } from './SearchFilterPills2026'
import type { SearchFilterDefinition } from './searchFilters'
import { SearchFilterSheet2026 } from './SearchFilterSheet2026'
import type { FilterSessionId, SearchFilters } from './useSearchFilters'

/** A tab's pills and the sheet that they open. The pills scroll with the list; the sheet must outlive its states. */
export function useFilterSheet(state: SearchFilters, tab: SearchTabKey) {
  const analytics = useAnalytics()
  const isNativeSheet = useDSNativeBottomSheet()
  // One sheet serves every filter, and is presented in the very event that begins the edit. It then does not report
  // the closing that this interrupts, which would discard the new edit.
  const sheet = useRef<DSFilterSheetHandle>(null)
  const [shown, setShown] = useState<{ filter: SearchFilterDefinition; sessionId: FilterSessionId }>()
  const openFilterId = useRef<string | undefined>(undefined)
  const filters = state.getFilters(tab)
  const selections = state.getSelections(tab)

  const open = (filter: SearchFilterDefinition) => {
    Keyboard.dismiss()
    openFilterId.current = filter.id
    setShown({ filter, sessionId: state.beginPendingFilter(tab, filter.id) })
    trackSearchFilterSheetViewed(analytics, { tab, filters, filterId: filter.id, selections })
    sheet.current?.present()
  }

  /** Once for each opening: the sheet also reports the closing that follows "Apply" or "Clear". */
  const close = (outcome: 'applied' | 'cleared' | 'dismissed') => {
    const filterId = openFilterId.current
    if (filterId === undefined) return
    openFilterId.current = undefined
    const hadPendingChanges = state.hasPendingFilterChanges()
    if (outcome === 'applied') {
      const edit = state.applyPendingFilter()
      if (edit) trackSearchFilterSheetApplied(analytics, { ...edit, tab, filters })
    } else if (outcome === 'cleared') {
      const edit = state.clearPendingFilter()
      if (edit) trackSearchFilterSheetCleared(analytics, { ...edit, tab, filters, source: 'filter_sheet' })
    } else {
      state.discardPendingFilter()
    }
    trackSearchFilterSheetClosed(analytics, { tab, filterId, outcome, hadPendingChanges })
  }

  return {
    pills: <SearchFilterPills2026 filters={filters} selections={selections} onFilterPress={open} />,
    sheet: (
      <SearchFilterSheet2026
        ref={sheet}
        {...shown}
        selections={selections}
        onMultiChoiceChange={state.setPendingMultiChoice}
        onSingleChoiceChange={state.setPendingSingleChoice}
        onDateFilterChange={state.setPendingDateFilter}
        onApply={() => close('applied')}
        onClear={() => close('cleared')}
        onDismiss={() => close('dismissed')}
        dsNativeBottomSheetEnabled={isNativeSheet}
      />
    ),
  }
}
