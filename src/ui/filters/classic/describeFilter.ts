/*
 * Builds the text of a filter chip from the filter, the language and the current time. Single and
 * multiple choices share describeOptions by both being passed as a list; dates have a formatter of
 * their own. A filter without a selection yields its bare label.
 */
import type { FilterOption, ListFilter } from '@/money-management/core/filters/ListFilter'
import { type IntlObject, message } from '@wisp/intl'
import { formatDateFilterLabel } from '../date/formatDateFilterLabel'

const messages = {
  single: message({
    id: 'tillbook_app.filterBar.singleChoiceDescription',
    defaultMessage: '{label}: {option}',
  }),
  multi: message({
    id: 'tillbook_app.filterBar.multiChoiceDescription',
    defaultMessage: '{label}: {firstOption} and {count} more',
  }),
}

/** A chip's label: the filter's name and its selection. */
export function describeFilter(filter: ListFilter, intl: IntlObject, now: number): string {
  const { label } = filter
  switch (filter.type) {
    case 'single_choice':
      return describeOptions(label, filter.selectedOption ? [filter.selectedOption] : [], intl)
    case 'multi_choice':
      return describeOptions(label, filter.selectedOptions, intl)
    case 'date_filter':
      return filter.selectedValue
        ? `${label}: ${formatDateFilterLabel(filter.selectedValue, intl, now)}`
        : label
    default:
      // A boolean filter has no value to name; its chip shows the state by colour.
      return label
  }
}

function describeOptions(label: string, [first, ...others]: readonly FilterOption[], intl: IntlObject) {
  if (!first) return label
  if (others.length === 0) return intl.formatMessage(messages.single, { label, option: first.label })
  // The first option is not counted: Failed, Paid and Open under Status give "Status: Failed and 2
  // more".
  return intl.formatMessage(messages.multi, { label, firstOption: first.label, count: `${others.length}` })
}
