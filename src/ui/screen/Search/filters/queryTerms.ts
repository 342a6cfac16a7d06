/*
 * Translates the selections of a search tab into what each request expects.
 * `buildFilterQueryString` writes every filter as text terms with calendar days. The payments tab
 * has two forms of its own, one for the search endpoint and one for the list, both with timestamp
 * ranges for the created date. An "in the last" filter is counted from the clock at the time of
 * the call, so equal selections can give different results later.
 */
import type { DateFilterUnit, DateFilterValue } from '@/money-management/core/filters/DateFilterValue'
import { dateFilterValueToTimestampRange } from '@/money-management/core/filters/dateFilterValueToTimestampRange'
import { lookUp } from '@/utils/lookUp'
import { searchObjects } from '../searchObjects'
import { getChosenOptions, type SearchFilterDefinition, type SearchFilterSelections } from './searchFilters'

type Filters = readonly SearchFilterDefinition[]

/** The selections as terms of the query language: "status:open created:>2026-03-05". */
export const buildFilterQueryString = (filters: Filters, selections: SearchFilterSelections): string =>
  filters.flatMap((filter) => getTerms(filter, selections)).join(' ')

function getTerms(filter: SearchFilterDefinition, selections: SearchFilterSelections): string[] {
  if (filter.type !== 'date_filter') {
    // The token is read from the filter's current options, not from the stored choice, so an
    // outdated stored token does no harm and an option no longer offered gives no term.
    return getChosenOptions(filter, selections).flatMap(
      (chosen) => filter.options.find(({ id }) => id === chosen.id)?.searchToken ?? [],
    )
  }
  const value = selections.dateFilter[filter.id]
  if (!value) return []
  // The filter's default boundary counts only when the value does not state its own.
  return [`${filter.operator}:${formatDateValueToQueryString(value, filter.defaultInclusiveBoundaries)}`]
}

/** Writes days by the phone's calendar, whatever the value's time zone. */
export function formatDateValueToQueryString(value: DateFilterValue, defaultInclusive = false): string {
  switch (value.mode) {
    case 'is_in_the_last':
      // Only the day survives, even for hours: 3 hours back from 1 a.m. on 31 May is written
      // '>2026-05-30'.
      return `>${formatDay(getMomentAgo(value.amount, value.unit))}`
    case 'is_equal_to':
      return formatDay(value.date)
    case 'is_between':
      return `${formatDay(value.startDate)}..${formatDay(value.endDate)}`
    case 'is_on_or_after':
    case 'is_on_or_before': {
      const comparison = value.mode === 'is_on_or_after' ? '>' : '<'
      // With `??` an explicit false wins over a default of true, so '<' is written and not '<='.
      return `${comparison}${(value.inclusive ?? defaultInclusive) ? '=' : ''}${formatDay(value.date)}`
    }
    default:
      // An unknown mode stops with an error, as otherwise the search would run as if the date had
      // not been set.
      throw new Error(`Unhandled mode: ${(value as { mode: string }).mode}`)
  }
}

const twoDigits = (part: number) => String(part).padStart(2, '0')

/**
 * `getMonth` counts from 0, so March is 2 and is written '03'.
 */
const formatDay = (date: Date) =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`

/**
 * The setters carry over into the neighbouring day, month or year. Going back 3 months from 31 May
 * asks for 31 February, which in a year of 365 days becomes 3 March.
 */
function getMomentAgo(amount: number, unit: DateFilterUnit): Date {
  const moment = new Date()
  if (unit === 'hours') moment.setHours(moment.getHours() - amount)
  else if (unit === 'days') moment.setDate(moment.getDate() - amount)
  else moment.setMonth(moment.getMonth() - amount)
  return moment
}

export type StructuredFilters = { type: string; filters: { statuses: string[] } }

/**
 * The payments tab's filters for the search endpoint. "In the last …" ends at the current second, so memoize the result
 * by the selections: otherwise every render is a new request.
 */
export function getPaymentOmnisearchFilter(
  filters: Filters,
  selections: SearchFilterSelections,
): { filterQuery: string; structuredFilters?: StructuredFilters } {
  // Only the date filter with the id 'created' is read; any other date filter has no effect on
  // this request.
  const filterQuery = getCreatedTerm(selections.dateFilter['created'])
  if (!selections.multiChoice['status']?.length) return { filterQuery }
  // The terms are cut down to the bare status, as the structured form already names the field:
  // 'status:x' becomes 'x'.
  const statuses = filters
    .filter(({ id, type }) => id === 'status' && type === 'multi_choice')
    .flatMap((filter) => getTerms(filter, selections))
    .map((term) => term.replace(/^status:/, ''))
  return {
    filterQuery,
    structuredFilters: { type: 'unified_payment_intents_and_charges', filters: { statuses } },
  }
}

function getCreatedTerm(value: DateFilterValue | null | undefined): string {
  if (!value) return ''
  // A range with only a start is written '>=', one with only an end '<=', and one with both as
  // 'start..end'. This relies on the range having at least one end. A start of 86400 alone gives
  // 'created:>=86400'.
  const { gte, lte } = dateFilterValueToTimestampRange(value)
  if (lte === undefined) return `created:>=${gte}`
  return gte === undefined ? `created:<=${lte}` : `created:${gte}..${lte}`
}

/** The payments tab's filters for the payments list. Memoize it too. */
export function getPaymentSearchInput({ multiChoice, dateFilter }: SearchFilterSelections) {
  // The list takes the option ids themselves, not the search tokens, so 'successful' stays as it
  // is.
  const status = multiChoice['status']?.map(({ id }) => id) ?? []
  const created = dateFilter['created']
  // Unset filters leave their key out altogether. The sorting is fixed, with the newest first.
  return {
    ...(status.length > 0 && { status }),
    ...(created && { created: dateFilterValueToTimestampRange(created) }),
    sort_field: 'created',
    sort_direction: 'desc',
  }
}

/** The object type's name after "is:". */
export const searchObjectToFilter = (objectType: string): string =>
  lookUp(searchObjects, objectType)?.term ?? objectType
