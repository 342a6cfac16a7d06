/*
 * Defines the filters of the flows list and turns their selections into search variables.
 * Definitions are built from translated labels and the currencies on offer, toFilter gives each an
 * empty selection, and useFilterState holds the result. toVariables then maps the selections to
 * the variables, reading a date range relative to the given time. The currency filter comes and
 * goes with the accounts, so a hidden placeholder takes its place when it is not offered.
 */
import { useIntl } from '@wisp/intl'
import { useMemo } from 'react'
import { buildSearchFilter } from '../core/filters/buildSearchFilter'
import { dateFilterValueToISORange } from '../core/filters/dateFilterValueToISORange'
import type { FilterOption, ListFilter } from '../core/filters/ListFilter'
import { useFilterState } from '../core/filters/useFilterState'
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

/**
 * Sorts in place, which is fine for the arrays built afresh in each definition. A shared array
 * passed here would be reordered.
 */
const byLabel = (options: FilterOption[]) =>
  options.sort((one, other) => one.label.localeCompare(other.label))

export function useFlowsFilterOptions(availableCurrencies: Currencies) {
  const intl = useIntl()
  // A sorted string serves as the memo key, so a new array with the same currencies in another
  // order, such as usd,eur after eur,usd, does not rebuild the filters.
  const currencyKey = [...(availableCurrencies ?? [])].sort().join()
  // Memoized: the filter sheets hold on to these objects while they are open.
  return useMemo(() => {
    const text = (key: keyof typeof messages) => intl.formatMessage(messages[key])
    // The id is also the start of the message keys: "status" reads statusFilterLabel and
    // statusFilterTitle. A new filter needs both messages.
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
    // An empty key splits into one empty string, not into nothing. The length test below therefore
    // drops the filter for no currencies as well as for a single one, where there is nothing to
    // choose.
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

/**
 * Each type keeps its selection under a different key and starts with none. A new type must get a
 * case here or it throws.
 */
function toFilter({ type, options, ...named }: FilterDefinition): ListFilter {
  switch (type) {
    case 'multi_choice':
      return { ...named, type, options, selectedOptions: [] }
    case 'single_choice':
      return { ...named, type, options, selectedOption: null }
    case 'date_filter':
      return { ...named, type, selectedValue: null }
    default:
      throw new Error(`Unhandled filter type: ${type as string}`)
  }
}

type SearchFilters = Parameters<typeof buildSearchFilterVariables>[0]

/**
 * The outer keys are filter ids and the inner ones filter types. Both must match the definitions
 * above for a selection to reach the search.
 */
const toVariables = (filters: readonly ListFilter[], now: Date) =>
  buildSearchFilterVariables(
    buildSearchFilter<SearchFilters>(filters, {
      status: { multi_choice: (statuses) => ({ statuses }) },
      type: { multi_choice: (types) => ({ types }) },
      currency: { single_choice: (currency) => ({ currency }) },
      created: {
        date_filter: (_, value) => {
          const { gte, lte } = dateFilterValueToISORange(value, now)
          return { createdGte: gte, createdLte: lte }
        },
      },
    }),
  )

/**
 * Shares its id and type with the real currency filter, so toVariables treats a selection the same
 * way under either. The labels are blank because this filter is taken out before the list is
 * returned.
 */
const noCurrencyFilter: FilterDefinition = {
  id: 'currency',
  type: 'single_choice',
  label: '',
  title: '',
  options: [],
}

/** The filters of the flows list, and the search variables that their selections give. */
export function useFlowsFilters(availableCurrencies: Currencies) {
  const { filterDefinitions, currencyFilter } = useFlowsFilterOptions(availableCurrencies)
  // A chosen currency stays in force while its filter is not offered, as during a reload of the accounts.
  const all = currencyFilter ? filterDefinitions : [noCurrencyFilter, ...filterDefinitions]
  // The currency filter or its placeholder is first in `all` in both cases. That position is what
  // lets slice(1) below remove the placeholder alone, so another filter must not be put before it.
  const { input: variables, filters, ...state } = useFilterState(all.map(toFilter), toVariables)
  return { ...state, filters: currencyFilter ? filters : filters.slice(1), variables }
}
