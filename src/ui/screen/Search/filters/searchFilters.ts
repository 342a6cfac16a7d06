import type { DateFilterValue } from '@/money-management/core/filters/DateFilterValue'
import type { FilterSelection } from '@/money-management/core/filters/ListFilter'
import type { IntlObject, MessageDescriptor } from '@wisp/intl'
import { searchFilterMessages as messages } from './searchFilterMessages'

export type SearchFilterOption = {
  id: string
  label: string
  /** The option as a term of the query language. */
  searchToken: string
}

export type SearchFilterDefinition = { id: string; heading: string } & (
  | { type: 'multi_choice' | 'single_choice'; options: readonly SearchFilterOption[] }
  | {
      type: 'date_filter'
      /** The field that the date term names. */
      operator: string
      /** Whether an open-ended range includes its day, when the value does not say. */
      defaultInclusiveBoundaries?: boolean
    }
)

/** One tab's selections, by filter id. Immutable: a change creates a new object. */
export type SearchFilterSelections = {
  /** In the order in which they were ticked. */
  multiChoice: Readonly<Record<string, readonly SearchFilterOption[]>>
  /** Null is "All". */
  singleChoice: Readonly<Record<string, SearchFilterOption | null>>
  dateFilter: Readonly<Record<string, DateFilterValue | null>>
}

export const emptySelections = (): SearchFilterSelections => ({
  multiChoice: {},
  singleChoice: {},
  dateFilter: {},
})

export function getFiltersForTab(tabKey: string, intl: IntlObject): SearchFilterDefinition[] {
  const option = (id: string, label: MessageDescriptor, searchToken = `status:${id}`) => ({
    id,
    label: intl.formatMessage(label),
    searchToken,
  })
  const status = (type: 'multi_choice' | 'single_choice', options: SearchFilterOption[]) => ({
    id: 'status',
    heading: intl.formatMessage(messages.statusHeading),
    type,
    options,
  })
  const date = (id: string, heading: MessageDescriptor) =>
    ({ id, heading: intl.formatMessage(heading), type: 'date_filter', operator: id }) as const

  switch (tabKey) {
    case 'payments':
      return [
        status('multi_choice', [
          option('successful', messages.statusSucceeded, 'status:succeeded'),
          option('failed', messages.statusFailed),
          option('canceled', messages.statusCanceled),
        ]),
        date('created', messages.createdHeading),
      ]
    case 'customers':
      return [date('created', messages.createdHeading)]
    case 'invoices':
      return [
        status('single_choice', [
          option('draft', messages.statusDraft),
          option('open', messages.statusOpen),
          option('paid', messages.statusPaid, 'is:paid'),
          option('void', messages.statusVoid),
          option('uncollectible', messages.statusUncollectible),
        ]),
        date('created', messages.createdHeading),
        { ...date('due_date', messages.dueDateHeading), defaultInclusiveBoundaries: true },
      ]
    case 'subscriptions':
      return [
        status('single_choice', [
          option('active', messages.statusActive),
          option('past_due', messages.statusPastDue),
          option('unpaid', messages.statusUnpaid),
          option('canceled', messages.statusCanceledSubscription),
          option('incomplete', messages.statusIncomplete),
          option('incomplete_expired', messages.statusIncompleteExpired),
          option('paused', messages.statusPaused),
        ]),
        date('created', messages.createdHeading),
      ]
    default:
      return []
  }
}

/** The stored options of a choice filter: none or one for a single choice, and none for a date filter. */
export function getChosenOptions({ id, type }: SearchFilterDefinition, selections: SearchFilterSelections) {
  if (type === 'multi_choice') return selections.multiChoice[id] ?? []
  const chosen = type === 'single_choice' && selections.singleChoice[id]
  return chosen ? [chosen] : []
}

/** A filter's selection in the form of the shared filter controls, with the labels of the current language. */
export function getFilterSelection(
  filter: SearchFilterDefinition,
  selections: SearchFilterSelections,
): FilterSelection {
  if (filter.type === 'date_filter') {
    return { type: filter.type, selectedValue: selections.dateFilter[filter.id] ?? null }
  }
  const chosen = getChosenOptions(filter, selections).map(
    (stored) => filter.options.find(({ id }) => id === stored.id) ?? stored,
  )
  return filter.type === 'multi_choice'
    ? { type: filter.type, selectedOptions: chosen }
    : { type: filter.type, selectedOption: chosen[0] ?? null }
}
