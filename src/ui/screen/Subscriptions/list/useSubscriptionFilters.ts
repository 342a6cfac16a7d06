/*
 * Builds the created and status filters of the subscription list and maps what is chosen in them
 * to a search filter. createSubscriptionFilters supplies the filters with their translated texts,
 * and the inputs map turns a chosen value into one field of SubscriptionSearchFilter.
 */
import type { TimestampRange } from '@/money-management/core/filters/dateFilterValueToTimestampRange'
import type { ListFilter } from '@/money-management/core/filters/ListFilter'
import { useListFilters } from '@/ui/filters'
import type { IntlObject } from '@wisp/intl'
import { statusFilterOptions, subscriptionsListMessages as messages } from './subscriptionsListMessages'

/**
 * status is a plain string, so the compiler does not check it against the keys of
 * statusFilterOptions.
 */
export type SubscriptionSearchFilter = { created?: TimestampRange; status?: string }

export function useSubscriptionFilters() {
  // The keys here repeat the id and type of the filters built below, so the two have to change
  // together. Choosing past_due, for example, gives { status: 'past_due' }.
  return useListFilters<SubscriptionSearchFilter>({
    createFilters: createSubscriptionFilters,
    inputs: {
      created: { date_filter: (created) => ({ created }) },
      status: { single_choice: (status) => ({ status }) },
    },
  })
}

/** The subscription list's filters, with nothing selected. */
function createSubscriptionFilters(intl: IntlObject): ListFilter[] {
  // Sorted by translated label and not by key, so the order depends on the language. In English,
  // incomplete_expired reads "Expired" and lands between "Ended" and "Incomplete", while "All"
  // gets no special place and follows "Active".
  const options = Object.entries(statusFilterOptions)
    .map(([id, label]) => ({ id, label: intl.formatMessage(label) }))
    .sort((one, other) => one.label.localeCompare(other.label, intl.locale))
  return [
    {
      type: 'date_filter',
      id: 'created',
      label: intl.formatMessage(messages.createdFilterLabel),
      title: intl.formatMessage(messages.createdFilterTitle),
      selectedValue: null,
    },
    {
      type: 'single_choice',
      id: 'status',
      label: intl.formatMessage(messages.statusFilterLabel),
      title: intl.formatMessage(messages.statusFilterTitle),
      options,
      selectedOption: null,
    },
  ]
}
