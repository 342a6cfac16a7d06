/*
 * Builds the text on a filter pill from the filter's label and its current selection. Both choice
 * types are turned into one list of options and worded together, while a date is first worded by
 * `describeDate` and then placed in the outer message. With nothing selected, the plain label
 * comes back. A caller can change the wording by passing its own full set of messages.
 */
import type { DateFilterValue } from '@/money-management/core/filters/DateFilterValue'
import type { FilterOption, FilterSelection } from '@/money-management/core/filters/ListFilter'
import { type IntlObject, message, type MessageDescriptor } from '@wisp/intl'
import { formatDateFilterLabel } from '../date/formatDateFilterLabel'

export { isFilterSelected as isFilterPillActive } from '@/money-management/core/filters/isFilterSelected'

export type FilterPillMessages = Readonly<
  Record<'singleChoice' | 'multiChoice' | 'date' | 'relativeDate', MessageDescriptor>
>

/**
 * In `relativeDate`, a unit other than `hours` or `days` takes the `other` branch and reads as
 * months, so a new unit needs its own branch here.
 */
const filterPillMessages: FilterPillMessages = {
  singleChoice: message({
    id: 'tillbook_app.filters.pill.single_choice',
    defaultMessage: '{label}: {option}',
  }),
  multiChoice: message({
    id: 'tillbook_app.filters.pill.multi_choice',
    defaultMessage: '{label}: {firstOption} and {count} more',
  }),
  date: message({ id: 'tillbook_app.filters.pill.date', defaultMessage: '{label}: {value}' }),
  relativeDate: message({
    id: 'tillbook_app.filters.pill.relative_date',
    defaultMessage:
      '{unit, select, hours {{amount, plural, one {In the last {amount} hour} other {In the last {amount} hours}}} ' +
      'days {{amount, plural, one {In the last {amount} day} other {In the last {amount} days}}} ' +
      'other {{amount, plural, one {In the last {amount} month} other {In the last {amount} months}}}}',
  }),
}

/** A pill's label: the filter's name and its selection. */
export function formatFilterPillLabel(
  label: string,
  filter: FilterSelection,
  intl: IntlObject,
  now: number,
  messages = filterPillMessages,
): string {
  // Words the options by their number: none gives the bare label, one gives "Status: Paid", and
  // Paid, Open and Failed give "Status: Paid and 2 more".
  const describe = ([first, ...others]: readonly FilterOption[]) => {
    if (!first) return label
    if (others.length === 0) return intl.formatMessage(messages.singleChoice, { label, option: first.label })
    // The first option is named in the text, so only the others are counted.
    const count = `${others.length}`
    return intl.formatMessage(messages.multiChoice, { label, firstOption: first.label, count })
  }
  switch (filter.type) {
    case 'single_choice':
      return describe(filter.selectedOption ? [filter.selectedOption] : [])
    case 'multi_choice':
      return describe(filter.selectedOptions)
    case 'date_filter':
      if (!filter.selectedValue) return label
      return intl.formatMessage(messages.date, {
        label,
        value: describeDate(filter.selectedValue, intl, now, messages),
      })
    // Any other filter type shows its label alone, whether or not it is set.
    default:
      return label
  }
}

function describeDate(
  value: DateFilterValue,
  intl: IntlObject,
  now: number,
  messages: FilterPillMessages,
): string {
  // Only this mode is worded here from an amount and a unit: 3 and `days` give "In the last 3
  // days", and the pill reads "Created: In the last 3 days".
  if (value.mode !== 'is_in_the_last') return formatDateFilterLabel(value, intl, now)
  const { amount, unit } = value
  return intl.formatMessage(messages.relativeDate, { amount, unit })
}
