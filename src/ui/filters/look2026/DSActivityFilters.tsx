/*
 * Shows a pill for each filter and one shared sheet that edits a copy of the pressed filter.
 * Pressing a pill puts a clone into `editing`, the editor's changes go into that copy alone, and
 * Apply emits it to the parent. Clear, on a pill or in the sheet, emits a cleared filter at once
 * and ignores the copy. When the sheet has closed, `editing` becomes null, which unmounts the
 * editor and drops edits that were not applied.
 */
import { useRef, useState } from 'react'
import {
  clearFilter,
  cloneFilter,
  emitFilterChange,
  withFilterChange,
} from '@/money-management/core/filters/filterChanges'
import type { FilterChange, ListFilter } from '@/money-management/core/filters/ListFilter'
import { useNow } from '@/platform/useNow'
import { useDSNativeBottomSheet } from '@/session/access/useNewUI'
import { message, useIntl } from '@wisp/intl'
import { DSActivityFilterContent } from './DSActivityFilterContent'
import { DSFilterPills } from './DSFilterPills'
import { DSFilterSheet, type DSFilterSheetHandle } from './DSFilterSheet'
import { formatFilterPillLabel, isFilterPillActive } from './formatFilterPillLabel'

type DSActivityFiltersProps = {
  filters: readonly ListFilter[]
  onFilterChange: (change: FilterChange) => void
}

const messages = {
  clearPill: message({
    id: 'tillbook_app.balances.activity.filters.pill.clear',
    defaultMessage: 'Clear {label} filter',
  }),
  clear: message({ id: 'tillbook_app.balances.activity.filters.clear', defaultMessage: 'Clear' }),
  apply: message({ id: 'tillbook_app.balances.activity.filters.apply', defaultMessage: 'Apply' }),
}

/** A list's filters in the 2026 look. The parent holds their state and is notified when a change is applied. */
export function DSActivityFilters({ filters, onFilterChange }: DSActivityFiltersProps) {
  const intl = useIntl()
  const now = useNow()
  const sheet = useRef<DSFilterSheetHandle>(null)
  const nativeSheetEnabled = useDSNativeBottomSheet()
  /** The filter as it was when its pill was pressed, and the copy being edited. */
  const [editing, setEditing] = useState<{ opened: ListFilter; copy: ListFilter } | null>(null)
  /** The editors' key. They read their initial value only on mount, so reopening a closing sheet must remount them. */
  const [opening, setOpening] = useState(0)

  const open = (pillId: string) => {
    // Looked up in the current props, so a sheet reopened right after Apply starts from what the
    // parent holds now.
    const filter = filters.find(({ id }) => id === pillId)
    if (!filter) return
    setOpening((count) => count + 1)
    // `opened` gets no edits, so the sheet's title and its Clear button don't depend on what was
    // changed in the copy.
    setEditing({ opened: filter, copy: cloneFilter(filter) })
    sheet.current?.present()
  }

  const clear = (pillId: string) => {
    const filter = filters.find(({ id }) => id === pillId)
    if (filter) emitFilterChange(clearFilter(filter), onFilterChange)
  }

  // The editor's `onChange` updates whatever `editing` holds at that moment and leaves null as it
  // is. A date picker that resolves after the sheet has closed therefore changes nothing.
  return (
    <>
      <DSFilterPills
        testIDPrefix="activity-filter"
        pills={filters.map((filter) => ({
          id: filter.id,
          label: formatFilterPillLabel(filter.label, filter, intl, now),
          clearLabel: intl.formatMessage(messages.clearPill, { label: filter.label }),
          active: isFilterPillActive(filter),
        }))}
        onPillPress={open}
        onClearPill={clear}
      />
      <DSFilterSheet
        ref={sheet}
        title={editing?.opened.title ?? editing?.opened.label ?? ''}
        clearLabel={intl.formatMessage(messages.clear)}
        applyLabel={intl.formatMessage(messages.apply)}
        onClear={() => editing && emitFilterChange(clearFilter(editing.opened), onFilterChange)}
        onApply={() => {
          // `editing` is still set at this point, because the sheet calls `onApply` before it
          // starts to close and `onDismiss` only afterwards.
          if (editing) emitFilterChange(editing.copy, onFilterChange)
        }}
        onDismiss={() => setEditing(null)}
        nativeSheetEnabled={nativeSheetEnabled}
        withContentTopPadding={editing?.copy.type === 'date_filter'}
      >
        {editing && (
          <DSActivityFilterContent
            key={opening}
            filter={editing.copy}
            onChange={(change) =>
              setEditing((held) => held && { ...held, copy: withFilterChange(held.copy, change) })
            }
          />
        )}
      </DSFilterSheet>
    </>
  )
}
