/*
 * Defines the four filters of the transactions list and turns what is chosen in them into
 * parameters for the report. The filters are built in the user's language and handed to
 * useFilterState, which keeps the choices. On the way out buildSearchFilter reads the table of
 * inputs, which is matched to the filters by id and type, so the two have to change together.
 */
import { type IntlObject, message, useIntl } from '@wisp/intl'
import { buildSearchFilter, type FilterInputs } from '../core/filters/buildSearchFilter'
import type { TimestampRange } from '../core/filters/dateFilterValueToTimestampRange'
import type { ListFilter } from '../core/filters/ListFilter'
import { useFilterState } from '../core/filters/useFilterState'
import { transactionCategoryMessages } from './transactionCategories'

/**
 * The keys pending, posted and void double as the ids of the status options, so renaming one
 * changes the value that is sent.
 */
const messages = {
  pending: message({ id: 'money_management_common.vlfa.filter.status.pending', defaultMessage: 'Pending' }),
  posted: message({ id: 'money_management_common.vlfa.filter.status.posted', defaultMessage: 'Posted' }),
  void: message({ id: 'money_management_common.vlfa.filter.status.void', defaultMessage: 'Void' }),
  statusLabel: message({ id: 'money_management_common.vlfa.filter.statusLabel', defaultMessage: 'Status' }),
  statusTitle: message({
    id: 'money_management_common.vlfa.filter.statusTitle',
    defaultMessage: 'Filter by status',
  }),
  typeLabel: message({ id: 'money_management_common.vlfa.filter.typeLabel', defaultMessage: 'Type' }),
  typeTitle: message({
    id: 'money_management_common.vlfa.filter.typeTitle',
    defaultMessage: 'Filter by type',
  }),
  createdLabel: message({
    id: 'money_management_common.flows.filter.createdLabel',
    defaultMessage: 'Created',
  }),
  createdTitle: message({
    id: 'money_management_common.flows.filter.createdTitle',
    defaultMessage: 'Filter by date',
  }),
  postedAtLabel: message({
    id: 'money_management_common.vlfa.filter.postedAtLabel',
    defaultMessage: 'Posted at',
  }),
  postedAtTitle: message({
    id: 'money_management_common.vlfa.filter.postedAtTitle',
    defaultMessage: 'Filter by posted at',
  }),
}

type FilterParams = {
  statuses: string[]
  categories: string[]
  created: TimestampRange
  postedAt: TimestampRange
}

/**
 * By filter id, then by filter type. Choosing Void in the status filter gives { statuses: ['void']
 * }; the id posted_at becomes the parameter postedAt.
 */
const inputs: FilterInputs<FilterParams> = {
  status: { multi_choice: (statuses) => ({ statuses }) },
  type: { multi_choice: (categories) => ({ categories }) },
  created: { date_filter: (created) => ({ created }) },
  posted_at: { date_filter: (postedAt) => ({ postedAt }) },
}

export function useVLFATransactionsFilters() {
  // The state's input is given out as filterParams; the rest, such as the filters and their change
  // handler, passes through as it is.
  const { input: filterParams, ...state } = useFilterState(createFilters(useIntl()), (filters, now) =>
    buildSearchFilter(filters, inputs, now),
  )
  return { ...state, filterParams }
}

/**
 * Nothing is selected at first. The types are sorted after translation, because the order of the
 * ids would look random to the reader: charge is labelled "Payment" and so comes between "Outbound
 * transfer" and "Payout".
 */
function createFilters(intl: IntlObject): ListFilter[] {
  const text = (key: keyof typeof messages) => intl.formatMessage(messages[key])
  return [
    {
      type: 'multi_choice',
      id: 'status',
      label: text('statusLabel'),
      title: text('statusTitle'),
      options: (['pending', 'posted', 'void'] as const).map((id) => ({ id, label: text(id) })),
      selectedOptions: [],
    },
    {
      type: 'multi_choice',
      id: 'type',
      label: text('typeLabel'),
      title: text('typeTitle'),
      options: Object.entries(transactionCategoryMessages)
        .map(([id, label]) => ({ id, label: intl.formatMessage(label) }))
        .sort((one, other) => one.label.localeCompare(other.label)),
      selectedOptions: [],
    },
    {
      type: 'date_filter',
      id: 'created',
      label: text('createdLabel'),
      title: text('createdTitle'),
      selectedValue: null,
    },
    {
      type: 'date_filter',
      id: 'posted_at',
      label: text('postedAtLabel'),
      title: text('postedAtTitle'),
      selectedValue: null,
    },
  ]
}
