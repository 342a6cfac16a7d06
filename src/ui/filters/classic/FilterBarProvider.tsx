/*
 * Connects a list's filters to the two bottom sheets that edit them, one for choices and one for
 * dates. Pressing a chip calls showSheet, which toggles a boolean filter directly or makes the
 * filter active and presents its sheet. Choice taps wait in pendingChoice until Apply, whereas the
 * date editor keeps its own draft and is asked for it through a ref. Changes leave through
 * onFilterChange, and the new values come back in the filters prop.
 */
import { type ReactNode, useRef, useState } from 'react'
import { useBeforeRemove } from '@/design-system/modal/useBeforeRemove'
import type { DateFilterValue } from '@/money-management/core/filters/DateFilterValue'
import type { FilterChange, ListFilter } from '@/money-management/core/filters/ListFilter'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import { message, useIntl } from '@wisp/intl'
import MultiChoiceSheet from '../choice/MultiChoiceSheet'
import SingleChoiceSheet from '../choice/SingleChoiceSheet'
import { AdvancedDateFilterSheet, type AdvancedDateFilterSheetHandle } from '../date/AdvancedDateFilterSheet'
import { FilterBarContext } from './FilterBarContext'

type FilterBarProviderProps = {
  filters: readonly ListFilter[]
  onFilterChange: (change: FilterChange) => void
  onClearFilters: () => void
  children?: ReactNode
}

const buttons = {
  clear: message({ id: 'tillbook_app.multiChoiceSheet.clear', defaultMessage: 'Clear' }),
  apply: message({ id: 'tillbook_app.multiChoiceSheet.apply', defaultMessage: 'Apply' }),
}

/** Renders the sheets in which a list's filters are edited. The parent holds the filter state. */
export function FilterBarProvider({
  filters,
  onFilterChange,
  onClearFilters,
  children,
}: FilterBarProviderProps) {
  const intl = useIntl()
  const choiceSheet = useRef<LumoBottomSheetHandle>(null)
  const dateSheet = useRef<LumoBottomSheetHandle>(null)
  // Null while no date filter is active, because the editor is rendered only for one.
  const dateEditor = useRef<AdvancedDateFilterSheetHandle>(null)
  const [active, setActive] = useState<ListFilter | null>(null)
  /** The editors' key. They read their initial value only on mount, so reopening a closing sheet must remount them. */
  const [opening, setOpening] = useState(0)
  const [canApplyDate, setCanApplyDate] = useState(true)
  /** The unapplied selection in the open choice sheet; null until the user taps an option. */
  const pendingChoice = useRef<FilterChange>(null)

  // Dismisses both sheets, so callers need not know which one is open. Nothing pending is applied.
  const hideSheet = () => {
    choiceSheet.current?.dismiss()
    dateSheet.current?.dismiss()
  }

  const showSheet = (filter: ListFilter) => {
    if (filter.type === 'boolean') {
      // Off is stored as null rather than false: true becomes null, while null or false becomes
      // true.
      onFilterChange({ type: filter.type, filter, value: filter.isSelected ? null : true })
      return
    }
    // Boolean filters have returned above, so the active filter is a choice or a date filter.
    setActive(filter)
    setOpening((count) => count + 1)
    // Drops taps left over from an earlier opening. Otherwise Apply on an untouched sheet could
    // emit a change for another filter.
    pendingChoice.current = null
    const sheet = filter.type === 'date_filter' ? dateSheet : choiceSheet
    // Both sheets are rendered even without an active filter, so the ref is already there although
    // the new content has not rendered yet.
    sheet.current?.present()
  }

  // With no tap since opening there is nothing to emit, and the sheet just closes. An emptied
  // multiple choice is not null, so its empty list does get emitted.
  const applyChoice = () => {
    if (pendingChoice.current) onFilterChange(pendingChoice.current)
    hideSheet()
  }

  // Takes effect at once, without Apply. The empty value depends on the type: null for a single
  // choice, an empty array for a multiple choice.
  const clearChoice = () => {
    if (active?.type === 'single_choice') onFilterChange({ type: active.type, filter: active, value: null })
    if (active?.type === 'multi_choice') onFilterChange({ type: active.type, filter: active, value: [] })
    // An Apply pressed while the sheet is still closing then finds nothing to emit and cannot
    // bring the cleared choice back.
    pendingChoice.current = null
    hideSheet()
  }

  // Shared end of the date sheet's ways out: Apply passes a value, while Clear and an applied "At
  // any time" pass null.
  const changeDate = (value: DateFilterValue | null) => {
    if (active?.type === 'date_filter') onFilterChange({ type: active.type, filter: active, value })
    dateSheet.current?.dismiss()
  }

  useBeforeRemove(hideSheet)

  const date = active?.type === 'date_filter' ? active : null
  // Exactly one of date and choice can be set, so at most one sheet has an editor. When the other
  // kind of filter becomes active, the closing sheet loses its content.
  const choice = active?.type === 'date_filter' ? null : active
  const clearText = intl.formatMessage(buttons.clear)
  const applyText = intl.formatMessage(buttons.apply)
  return (
    <FilterBarContext value={{ showSheet, hideSheet, filters, clearFilters: onClearFilters }}>
      {children}
      <LumoBottomSheet
        ref={choiceSheet}
        scrollable
        title={choice?.title || choice?.label}
        footerButtons={[
          { text: clearText, type: 'secondary', action: clearChoice },
          { text: applyText, type: 'primary', action: applyChoice },
        ]}
        // Both sheets are dismissed together, and by now the other sheet's filter may be the active one.
        onDismiss={() => setActive((held) => (held?.type === 'date_filter' ? held : null))}
      >
        {choice?.type === 'single_choice' && (
          <SingleChoiceSheet
            key={opening}
            options={choice.options}
            initialSelection={choice.selectedOption}
            onSelectionChange={(value) => {
              // Overwrites the previous tap, so Apply emits just the last option.
              pendingChoice.current = { type: choice.type, filter: choice, value }
            }}
          />
        )}
        {choice?.type === 'multi_choice' && (
          <MultiChoiceSheet
            key={opening}
            options={choice.options}
            selectedOptions={choice.selectedOptions}
            onPendingSelectionsChange={(value) => {
              // The value is the full selection, not the tapped option, so replacing the earlier
              // one loses nothing.
              pendingChoice.current = { type: choice.type, filter: choice, value }
            }}
          />
        )}
      </LumoBottomSheet>
      <LumoBottomSheet
        ref={dateSheet}
        scrollable
        keyboardShouldPersistTaps="handled"
        title={date?.title || date?.label || ''}
        footerButtons={[
          { text: clearText, type: 'secondary', action: () => changeDate(null) },
          {
            text: applyText,
            type: 'primary',
            enabled: canApplyDate,
            // The draft lives in the editor, which answers through onApply or onClear. Both lead
            // to changeDate, which also closes the sheet.
            action: () => dateEditor.current?.apply(),
          },
        ]}
        onDismiss={() => setActive((held) => (held?.type === 'date_filter' ? null : held))}
      >
        {date && (
          <AdvancedDateFilterSheet
            key={opening}
            ref={dateEditor}
            filter={date}
            onApply={changeDate}
            onClear={() => changeDate(null)}
            onCanApplyChange={setCanApplyDate}
          />
        )}
      </LumoBottomSheet>
    </FilterBarContext>
  )
}
