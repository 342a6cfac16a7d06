/*
 * Picks the editor by the filter's type and turns what that editor reports into a `FilterChange`.
 * Each change carries the type, the filter it was made for and the new value, so the parent can
 * apply it without knowing which editor was shown. No state is held here, since the editors keep
 * their own.
 */
import type { FilterChange, ListFilter } from '@/money-management/core/filters/ListFilter'
import { DSDateFilterContent } from './DSDateFilterContent'
import { DSFilterChoiceList } from './DSFilterChoiceList'

type DSActivityFilterContentProps = { filter: ListFilter; onChange: (change: FilterChange) => void }

/** The editor for the filter's type. Boolean filters have none. */
export function DSActivityFilterContent({ filter, onChange }: DSActivityFilterContentProps) {
  const testID = `activity-filter-${filter.id}`
  switch (filter.type) {
    case 'multi_choice':
      return (
        <DSFilterChoiceList
          type={filter.type}
          options={filter.options}
          selectedOptions={filter.selectedOptions}
          onMultiChoiceChange={(value) => onChange({ type: filter.type, filter, value })}
          testID={`${testID}-choices`}
        />
      )
    case 'single_choice':
      return (
        <DSFilterChoiceList
          type={filter.type}
          options={filter.options}
          selectedOption={filter.selectedOption}
          onSingleChoiceChange={(value) => onChange({ type: filter.type, filter, value })}
          testID={`${testID}-choices`}
        />
      )
    case 'date_filter':
      return (
        <DSDateFilterContent
          value={filter.selectedValue}
          onChange={(value) => onChange({ type: filter.type, filter, value })}
          testID={`${testID}-date`}
        />
      )
    // A type without a case above renders nothing, so a new filter type can be edited only once it
    // has its own case.
    default:
      return null
  }
}
