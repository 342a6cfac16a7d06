import { useState } from 'react'
import { applyFilterChange } from './filterChanges'
import type { FilterChange, ListFilter } from './ListFilter'

type State = {
  /** The latest change of each filter, by its id. */
  changes: Readonly<Record<string, FilterChange>>
  /** "In the last hour" ends here, in ms. Read in each render, the clock would make each one request the list anew. */
  now: number
}

/** A new input starts the list at its top, which a short look at a row's detail must not. */
const KEPT_ON_RETURN = 3_600_000

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/**
 * What the user has selected in a list's filters, and the query input that it stands for. `filters` come with nothing
 * selected. `toInput` must read no other clock than the given one.
 */
export function useFilterState<Input>(
  filters: readonly ListFilter[],
  toInput: (filters: readonly ListFilter[], now: Date) => Input,
) {
  const [{ changes, now }, setState] = useState<State>(() => ({ changes: {}, now: Date.now() }))
  const selected = applyChanges(filters, changes)
  const input = toInput(selected, new Date(now))
  return {
    filters: selected,
    input,
    handleFilterChange: (change: FilterChange) =>
      setState((held) => ({
        changes: { ...held.changes, [change.filter.id]: change },
        now: Date.now(),
      })),
    handleClearFilters: () => setState({ changes: {}, now: Date.now() }),
    /**
     * Moves a range such as "in the last hour" up to now, on a refresh or a return. Returns whether the input changes,
     * which requests the list by itself.
     */
    renewInput: (isReturn = false): boolean => {
      const time = Date.now()
      if ((isReturn && time - now < KEPT_ON_RETURN) || isSame(toInput(selected, new Date(time)), input)) {
        return false
      }
      setState((held) => ({ ...held, now: time }))
      return true
    },
  }
}

/** Keeps each filter's current labels and options, which may have changed since. */
function applyChanges(filters: readonly ListFilter[], changes: State['changes']): ListFilter[] {
  return filters.flatMap((filter) => {
    const change = changes[filter.id]
    return change ? applyFilterChange([filter], { ...change, filter } as FilterChange) : filter
  })
}
