/*
 * Gives the shared list filter hook what is particular to invoices: the filters on offer, how a
 * chosen value turns into search fields, and how a selection is written down for analytics. The
 * ids set in createInvoiceFilters match the keys under `inputs`, so a renamed filter has to change
 * in both places.
 */
import type { TimestampRange } from '@/money-management/core/filters/dateFilterValueToTimestampRange'
import type { ListFilter } from '@/money-management/core/filters/ListFilter'
import { useListFilters } from '@/ui/filters'
import { invoiceStatusMessages } from '@/ui/records/invoice/invoiceStatusMessages'
import { dateToUnixTimestamp, type IntlObject } from '@wisp/intl'
import { invoiceMessages as messages } from '../invoiceMessages'

/**
 * Overdue is either `true` or left out; there is no way to ask for invoices that are not past due.
 */
export type InvoiceSearchFilter = {
  past_due?: true
  status?: string
  created?: TimestampRange
  due_date?: TimestampRange
}

/**
 * Spreading the range first lets `lte` win over an end it may already have. The other modes pass
 * their range on unchanged.
 */
export function useInvoiceFilters() {
  return useListFilters<InvoiceSearchFilter>({
    createFilters: createInvoiceFilters,
    inputs: {
      overdue: { boolean: () => ({ past_due: true }) },
      status: { single_choice: (status) => ({ status }) },
      created: { date_filter: (created) => ({ created }) },
      due_date: {
        // Unlike a creation, a due date may lie ahead, so "in the last …" has to end.
        date_filter: (range, { mode }, now) => ({
          due_date: mode === 'is_in_the_last' ? { ...range, lte: dateToUnixTimestamp(now) } : range,
        }),
      },
    },
    analytics: { screen: 'invoice_list', serialize: filtersToJson },
  })
}

/** Unlike in the other lists' events, a switch that is on is `true`. */
export function filtersToJson(filters: readonly ListFilter[]): string {
  // JSON.stringify drops keys whose value is undefined, so filters without a selection vanish.
  // With overdue on and a due date chosen, the result is
  // {"overdue":true,"due_date":"is_in_the_last"}.
  const values = filters.map((filter) => {
    switch (filter.type) {
      case 'boolean':
        // A null would be written out as null, hence the change to undefined. A `false` stays.
        return [filter.id, filter.isSelected ?? undefined]
      case 'single_choice':
        return [filter.id, filter.selectedOption?.id]
      case 'date_filter':
        // Only the kind of date condition is reported, not the amount or the dates.
        return [filter.id, filter.selectedValue?.mode]
      default:
        return [filter.id, undefined]
    }
  })
  return JSON.stringify(Object.fromEntries(values))
}

/** The invoice list's filters, with nothing selected. */
function createInvoiceFilters(intl: IntlObject): ListFilter[] {
  const text = (key: keyof typeof messages) => intl.formatMessage(messages[key])
  return [
    { type: 'boolean', id: 'overdue', label: text('overdueFilterLabel'), isSelected: null },
    {
      type: 'single_choice',
      id: 'status',
      label: text('statusFilterLabel'),
      title: text('statusFilterTitle'),
      options: [
        { id: 'draft', label: intl.formatMessage(invoiceStatusMessages.draft) },
        { id: 'open', label: intl.formatMessage(invoiceStatusMessages.open) },
        { id: 'paid', label: intl.formatMessage(invoiceStatusMessages.paid) },
        { id: 'void', label: intl.formatMessage(invoiceStatusMessages.void) },
        { id: 'uncollectible', label: intl.formatMessage(invoiceStatusMessages.uncollectible) },
      ],
      selectedOption: null,
    },
    {
      type: 'date_filter',
      id: 'created',
      label: text('createdFilterLabel'),
      title: text('createdFilterTitle'),
      selectedValue: null,
    },
    {
      type: 'date_filter',
      id: 'due_date',
      label: text('dueDateFilterLabel'),
      title: text('dueDateFilterTitle'),
      selectedValue: null,
    },
  ]
}
