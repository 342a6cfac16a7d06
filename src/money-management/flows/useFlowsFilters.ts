import { useIntl } from '@wisp/intl'
import { useCallback, useMemo, useState } from 'react'
import type { DateFilterValue } from '../core/filters/DateFilterValue'
import { dateFilterValueToISORange } from '../core/filters/dateFilterValueToISORange'
import type { FilterChange, FilterOption, ListFilter } from '../core/filters/ListFilter'
import { buildSearchFilterVariables } from './buildSearchFilterVariables'
import { flowsFilterMessages as messages } from './flowsFilterMessages'

type FilterDefinition = {
  id: string
  label: string
  title: string
  type: 'multi_choice' | 'single_choice' | 'date_filter'
  options: FilterOption[]
}

type Currencies = readonly string[] | undefined

const byLabel = (options: FilterOption[]) =>
  options.sort((one, other) => one.label.localeCompare(other.label))

export function useFlowsFilterOptions(availableCurrencies: Currencies) {
  const intl = useIntl()
  const currencyKey = [...(availableCurrencies ?? [])].sort().join()
  // Memoized: the filter sheets hold on to these objects while they are open.
  return useMemo(() => {
    const text = (key: keyof typeof messages) => intl.formatMessage(messages[key])
    const define = (
      id: 'status' | 'type' | 'created' | 'currency',
      type: FilterDefinition['type'],
      options: FilterOption[] = [],
    ): FilterDefinition => ({
      id,
      type,
      label: text(`${id}FilterLabel`),
      title: text(`${id}FilterTitle`),
      options: byLabel(options),
    })
    const statusFilter = define('status', 'multi_choice', [
      { id: 'processing', label: text('statusProcessing') },
      { id: 'succeeded', label: text('statusSucceeded') },
      { id: 'failed', label: text('statusFailed') },
      { id: 'canceled', label: text('statusCanceled') },
    ])
    const typeFilter = define('type', 'multi_choice', [
      { id: 'transfer', label: text('typeTransfer') },
      { id: 'payout', label: text('typePayout') },
      { id: 'card_spend', label: text('typeCardSpend') },
      { id: 'conversion', label: text('typeConversion') },
      { id: 'adjustment', label: text('typeAdjustment') },
    ])
    const createdFilter = define('created', 'date_filter')
    const currencies = currencyKey.split(',').map((id) => ({ id, label: id.toUpperCase() }))
    const currencyFilter = currencies.length > 1 ? define('currency', 'single_choice', currencies) : null
    const filterDefinitions = [
      ...(currencyFilter ? [currencyFilter] : []),
      statusFilter,
      typeFilter,
      createdFilter,
    ]
    return { statusFilter, typeFilter, createdFilter, currencyFilter, filterDefinitions }
  }, [intl, currencyKey])
}

/** By filter id. */
type FlowsFilterState = {
  multiChoice: Partial<Record<string, readonly FilterOption[]>>
  singleChoice: Partial<Record<string, FilterOption | null>>
  dateFilter: Partial<Record<string, DateFilterValue | null>>
}

function withChange(state: FlowsFilterState, change: FilterChange): FlowsFilterState {
  const { id } = change.filter
  switch (change.type) {
    case 'multi_choice':
      return { ...state, multiChoice: { ...state.multiChoice, [id]: change.value } }
    case 'single_choice':
      return { ...state, singleChoice: { ...state.singleChoice, [id]: change.value } }
    case 'date_filter':
      return { ...state, dateFilter: { ...state.dateFilter, [id]: change.value } }
    default:
      throw new Error(`Unhandled type: ${change.type}`)
  }
}

/** Built once per change, not per render: "in the last hour" depends on the time, and new variables would refetch. */
function withVariables(selection: FlowsFilterState) {
  const { multiChoice, singleChoice, dateFilter } = selection
  const range = dateFilter.created ? dateFilterValueToISORange(dateFilter.created) : {}
  const variables = buildSearchFilterVariables({
    statuses: multiChoice.status?.map(({ id }) => id),
    types: multiChoice.type?.map(({ id }) => id),
    currency: singleChoice.currency?.id,
    createdGte: range.gte,
    createdLte: range.lte,
  })
  return { selection, variables }
}

const initialState = withVariables({ multiChoice: {}, singleChoice: {}, dateFilter: {} })

function toFilter({ type, options, ...named }: FilterDefinition, state: FlowsFilterState): ListFilter {
  switch (type) {
    case 'multi_choice':
      return { ...named, type, options, selectedOptions: state.multiChoice[named.id] ?? [] }
    case 'single_choice':
      return { ...named, type, options, selectedOption: state.singleChoice[named.id] ?? null }
    case 'date_filter':
      return { ...named, type, selectedValue: state.dateFilter[named.id] ?? null }
    default:
      throw new Error(`Unhandled filter type: ${type as string}`)
  }
}

/** The filters of the flows list, and the search variables that their selections give. */
export function useFlowsFilters(availableCurrencies: Currencies) {
  const { filterDefinitions } = useFlowsFilterOptions(availableCurrencies)
  const [{ selection, variables }, setState] = useState(initialState)
  const filters = useMemo(
    () => filterDefinitions.map((definition) => toFilter(definition, selection)),
    [filterDefinitions, selection],
  )
  const handleFilterChange = useCallback(
    (change: FilterChange) => setState((state) => withVariables(withChange(state.selection, change))),
    [],
  )
  const handleClearFilters = useCallback(() => setState(initialState), [])
  return { filters, handleFilterChange, handleClearFilters, variables }
}
