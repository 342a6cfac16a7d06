/*
 * Shows the bottom sheet in which a single search filter is edited. The parent chooses the filter
 * and session, then opens the sheet through the ref. Each edit travels up at once with its filter
 * id and session id, while apply, clear and dismiss are passed straight to the parent. The only
 * state kept here is a counter that asks the sheet to measure its content again.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { View } from 'react-native'
import { DSDateFilterContent } from '@/ui/filters/look2026/DSDateFilterContent'
import { DSFilterChoiceList } from '@/ui/filters/look2026/DSFilterChoiceList'
import { DSFilterSheet, type DSFilterSheetHandle } from '@/ui/filters/look2026/DSFilterSheet'
import { useIntl } from '@wisp/intl'
import { searchFilterMessages as messages } from './searchFilterMessages'
import type { SearchFilterDefinition, SearchFilterSelections } from './searchFilters'
import type { FilterSessionId, SearchFilters } from './useSearchFilters'

type EditorProps = {
  filter: SearchFilterDefinition
  /**
   * Goes out with every edit, so that the receiver can tell which opening the edit belongs to.
   */
  sessionId: FilterSessionId
  /** The tab's stored selections. The editor starts from them, and then keeps its own copy. */
  selections: SearchFilterSelections
  /**
   * The handler types are taken from `SearchFilters`, so a change of signature there shows up here
   * as a type error.
   */
  onMultiChoiceChange: SearchFilters['setPendingMultiChoice']
  onSingleChoiceChange: SearchFilters['setPendingSingleChoice']
  onDateFilterChange: SearchFilters['setPendingDateFilter']
}

type SearchFilterSheet2026Props = Omit<EditorProps, 'filter' | 'sessionId'> & {
  ref?: Ref<DSFilterSheetHandle>
  /** Both are undefined until a pill is first pressed. */
  filter?: SearchFilterDefinition
  /**
   * Needs a new `value` for each opening. If one were reused, the editor would stay mounted and
   * keep the copy from last time.
   */
  sessionId?: FilterSessionId
  onApply: () => void
  onClear: () => void
  onDismiss: () => void
  dsNativeBottomSheetEnabled: boolean
}

export function SearchFilterSheet2026({
  ref,
  filter,
  sessionId,
  onApply,
  onClear,
  onDismiss,
  dsNativeBottomSheetEnabled,
  ...editor
}: SearchFilterSheet2026Props) {
  const intl = useIntl()
  const sheet = useRef<DSFilterSheetHandle>(null)
  // The number itself means nothing; what matters to the sheet is that it changes.
  const [measurementKey, setMeasurementKey] = useState(0)
  const measureAgain = () => setMeasurementKey((key) => key + 1)
  // The parent gets this handle instead of the inner one because `present` has to change the
  // measurement key before opening. If the inner sheet is not mounted, both calls do nothing.
  useImperativeHandle(ref, () => ({
    present: () => {
      measureAgain()
      sheet.current?.present()
    },
    dismiss: () => sheet.current?.dismiss(),
  }))

  // The sheet is rendered even before a filter is chosen, with an empty title and no content, so
  // that the first `present` has something to open.
  return (
    <DSFilterSheet
      ref={sheet}
      title={filter ? intl.formatMessage(messages.filterTitle, { category: filter.heading }) : ''}
      clearLabel={intl.formatMessage(messages.clear)}
      applyLabel={intl.formatMessage(messages.apply)}
      onClear={onClear}
      onApply={onApply}
      onDismiss={onDismiss}
      nativeSheetEnabled={dsNativeBottomSheetEnabled}
      contentMeasurementKey={measurementKey}
      autoScrollToEndOnContentGrowth
      withContentTopPadding={filter?.type === 'date_filter'}
    >
      {filter && sessionId && (
        // The key remounts the editor for each opening, so that an abandoned edit does not come back.
        <View key={sessionId.value} testID={`search-filter-${filter.id}-content`}>
          <Editor {...editor} filter={filter} sessionId={sessionId} onEdit={measureAgain} />
        </View>
      )}
    </DSFilterSheet>
  )
}

/**
 * Picks the control by the type of the filter and reads the starting value from the matching group
 * of selections. A missing entry becomes null, or an empty list for multiple choice.
 */
function Editor({
  filter,
  sessionId,
  selections,
  onEdit,
  ...handlers
}: EditorProps & { onEdit: () => void }) {
  const { id } = filter
  // Binds a handler to this filter and session and returns the callback with just a value that the
  // controls expect. Every edit also asks for a new measurement, as it may change the height. The
  // comma in `<Value,>` keeps the TSX parser from reading a tag.
  const reportTo =
    <Value,>(onChange: (filterId: string, value: Value, sessionId: FilterSessionId) => void) =>
    (value: Value) => {
      onEdit()
      onChange(id, value, sessionId)
    }
  if (filter.type === 'date_filter') {
    return (
      <DSDateFilterContent
        value={selections.dateFilter[id] ?? null}
        onChange={reportTo(handlers.onDateFilterChange)}
        testID={`search-filter-${id}-date`}
      />
    )
  }
  // The test id ends in '-status' for every choice filter, whatever its own id.
  const list = { options: filter.options, testID: `search-filter-${id}-status` }
  // The two kinds need separate branches because one takes a list and the other a single option or
  // null, each with its own handler.
  return filter.type === 'multi_choice' ? (
    <DSFilterChoiceList
      {...list}
      type={filter.type}
      selectedOptions={selections.multiChoice[id] ?? []}
      onMultiChoiceChange={reportTo(handlers.onMultiChoiceChange)}
    />
  ) : (
    <DSFilterChoiceList
      {...list}
      type={filter.type}
      selectedOption={selections.singleChoice[id] ?? null}
      onSingleChoiceChange={reportTo(handlers.onSingleChoiceChange)}
    />
  )
}
