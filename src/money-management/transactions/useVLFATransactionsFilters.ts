import { type IntlObject, message, useIntl } from '@wisp/intl'
import { useState } from 'react'
import type { DateFilterValue } from '../core/filters/DateFilterValue'
import {
  dateFilterValueToTimestampRange,
  type TimestampRange,
} from '../core/filters/dateFilterValueToTimestampRange'
import type { FilterChange, FilterOption, ListFilter } from '../core/filters/ListFilter'
import { transactionCategoryMessages } from './transactionCategories'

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

type FilterState = {
  multiChoice: Record<string, readonly FilterOption[]>
  /** The range is kept with its value: "in the last hour" depends on the time, and a new range would refetch. */
  dateFilter: Record<string, { value: DateFilterValue; range: TimestampRange } | null>
}

const initialState: FilterState = { multiChoice: {}, dateFilter: {} }

export function useVLFATransactionsFilters() {
  const intl = useIntl()
  const [state, setState] = useState(initialState)

  function handleFilterChange(change: FilterChange): void {
    const { id } = change.filter
    if (change.type === 'multi_choice') {
      setState((held) => ({ ...held, multiChoice: { ...held.multiChoice, [id]: change.value } }))
    } else if (change.type === 'date_filter') {
      const selection = change.value && {
        value: change.value,
        range: dateFilterValueToTimestampRange(change.value),
      }
      setState((held) => ({ ...held, dateFilter: { ...held.dateFilter, [id]: selection } }))
    } else if (change.type !== 'single_choice') {
      throw new Error(`Unhandled type: ${change.type}`)
    }
  }

  return {
    filters: createFilters(intl, state),
    handleFilterChange,
    handleClearFilters: () => setState(initialState),
    filterParams: {
      statuses: idsOf(state.multiChoice['status']),
      categories: idsOf(state.multiChoice['type']),
      created: state.dateFilter['created']?.range,
      postedAt: state.dateFilter['posted_at']?.range,
    },
  }
}

const idsOf = (options: readonly FilterOption[] | undefined) =>
  options?.length ? options.map(({ id }) => id) : undefined

function createFilters(intl: IntlObject, { multiChoice, dateFilter }: FilterState): ListFilter[] {
  const text = (key: keyof typeof messages) => intl.formatMessage(messages[key])
  return [
    {
      type: 'multi_choice',
      id: 'status',
      label: text('statusLabel'),
      title: text('statusTitle'),
      options: (['pending', 'posted', 'void'] as const).map((id) => ({ id, label: text(id) })),
      selectedOptions: multiChoice['status'] ?? [],
    },
    {
      type: 'multi_choice',
      id: 'type',
      label: text('typeLabel'),
      title: text('typeTitle'),
      options: Object.entries(transactionCategoryMessages)
        .map(([id, label]) => ({ id, label: intl.formatMessage(label) }))
        .sort((one, other) => one.label.localeCompare(other.label)),
      selectedOptions: multiChoice['type'] ?? [],
    },
    {
      type: 'date_filter',
      id: 'created',
      label: text('createdLabel'),
      title: text('createdTitle'),
      selectedValue: dateFilter['created']?.value ?? null,
    },
    {
      type: 'date_filter',
      id: 'posted_at',
      label: text('postedAtLabel'),
      title: text('postedAtTitle'),
      selectedValue: dateFilter['posted_at']?.value ?? null,
    },
  ]
}
