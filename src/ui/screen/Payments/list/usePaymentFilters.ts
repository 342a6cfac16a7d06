/*
 * Defines the payment list's status and date filters and how each one's value becomes part of the
 * search input. The shared useListFilters hook holds the selection and does the tracking.
 */
import type { ListFilter } from '@/money-management/core/filters/ListFilter'
import { useListFilters } from '@/ui/filters'
import type { PaymentSearchFilter } from '@/ui/records/payment/usePaymentData'
import type { IntlObject } from '@wisp/intl'
import { paymentsListMessages as messages } from './paymentsListMessages'
import { statusFilterOptions } from './statusFilterOptions'

export function usePaymentFilters() {
  // The keys of inputs pair up with the id and type of the filters created below, so a new filter
  // needs an entry in both places.
  return useListFilters<PaymentSearchFilter>({
    createFilters: createPaymentFilters,
    inputs: {
      status: { multi_choice: (status) => ({ status }) },
      created: { date_filter: (created) => ({ created }) },
    },
    analytics: { screen: 'payment_list' },
  })
}

/** The payment list's filters, with nothing selected. */
function createPaymentFilters(intl: IntlObject): ListFilter[] {
  // Labels are translated before sorting, because alphabetical order depends on the language. The
  // id stays the server's value.
  const options = Object.entries(statusFilterOptions)
    .map(([id, label]) => ({ id, label: intl.formatMessage(label) }))
    .sort((one, other) => one.label.localeCompare(other.label, intl.locale))
  return [
    {
      type: 'multi_choice',
      id: 'status',
      label: intl.formatMessage(messages.statusFilterLabel),
      title: intl.formatMessage(messages.statusFilterTitle),
      options,
      selectedOptions: [],
    },
    {
      type: 'date_filter',
      id: 'created',
      label: intl.formatMessage(messages.createdFilterLabel),
      title: intl.formatMessage(messages.createdFilterTitle),
      selectedValue: null,
    },
  ]
}
