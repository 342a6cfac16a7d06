/*
 * Turns a list's filters into one partial query input. Each filter finds its mapper by id and then
 * by type, the mapper runs if something is selected, and the fields it returns are merged in list
 * order. Date selections are first converted to a range in Unix seconds.
 */
import type { DateFilterValue } from './DateFilterValue'
import { dateFilterValueToTimestampRange, type TimestampRange } from './dateFilterValueToTimestampRange'
import type { ListFilter } from './ListFilter'

/** Maps a filter's selection to query input, keyed by the filter's type. */
type FilterInput<Input> = {
  single_choice?: (optionId: string) => Partial<Input>
  multi_choice?: (optionIds: string[]) => Partial<Input>
  boolean?: () => Partial<Input>
  date_filter?: (range: TimestampRange, value: DateFilterValue, now: Date) => Partial<Input>
}

/** By filter id. */
export type FilterInputs<Input> = Record<string, FilterInput<Input>>

/** Throws for a filter without an entry, even an unset one: it would look selected but filter nothing. */
export function buildSearchFilter<Input>(
  filters: readonly ListFilter[],
  inputs: FilterInputs<Input>,
  now = new Date(),
): Partial<Input> {
  const result: Partial<Input> = {}
  for (const filter of filters) {
    const input = inputs[filter.id]
    if (!input?.[filter.type])
      throw new Error(`Please handle all filter types. Unrecognized type: ${filter.id}`)
    // An unset filter gives null or false, which Object.assign skips, so it adds no key. Where two
    // filters write the same field, the later one wins.
    Object.assign(result, inputOf(filter, input, now))
  }
  return result
}

function inputOf<Input>(filter: ListFilter, input: FilterInput<Input>, now: Date) {
  switch (filter.type) {
    case 'single_choice':
      return filter.selectedOption && input.single_choice?.(filter.selectedOption.id)
    case 'multi_choice':
      // The length is tested because an empty array is truthy and would call the mapper with no
      // ids.
      return (
        filter.selectedOptions.length > 0 && input.multi_choice?.(filter.selectedOptions.map(({ id }) => id))
      )
    case 'boolean':
      return filter.isSelected && input.boolean?.()
    default:
      return (
        filter.selectedValue &&
        input.date_filter?.(
          dateFilterValueToTimestampRange(filter.selectedValue, now),
          filter.selectedValue,
          now,
        )
      )
  }
}
