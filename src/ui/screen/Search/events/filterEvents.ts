/*
 * Turns the search filters and their selections into the analytics events of the filter sheet. The
 * viewed and closed events go out on every call, while the applied and cleared ones first compare
 * the selections before and after the edit and stay silent when nothing relevant differs. Filter
 * ids pass through a short list of known names, and a chosen date leaves only as its mode and its
 * length in days. Nothing is stored between calls, so the caller has to supply both sets of
 * selections.
 */
import type { Analytics } from '@/analytics/useAnalytics'
import type { DateFilterValue } from '@/money-management/core/filters/DateFilterValue'
import { isFilterSelected } from '@/money-management/core/filters/isFilterSelected'
import {
  getChosenOptions,
  getFilterSelection,
  type SearchFilterDefinition,
  type SearchFilterSelections,
} from '../filters/searchFilters'
import { searchTabToAnalyticsFilter, unique } from './analyticsValues'

type Filters = readonly SearchFilterDefinition[]
type Sheet = { tab: string; filterId: string }
/**
 * `filterId` names the sheet that was open, while the comparison runs over all of `filters`, so
 * the changed ids can include other filters than that one.
 */
type Edit = Sheet & {
  filters: Filters
  previousSelections: SearchFilterSelections
  nextSelections: SearchFilterSelections
}

/**
 * A filter whose id is not listed here is reported as 'unknown' until it is added.
 */
const toIdValue = (id: string) => (['status', 'created', 'due_date'].includes(id) ? id : 'unknown')

/**
 * Duplicates are removed after the mapping, so two unlisted filters become a single 'unknown' and
 * count as one in the active counts.
 */
const toIdValues = (filters: Filters) => unique(filters.map(({ id }) => toIdValue(id)))

const describeSheet = ({ tab, filterId }: Sheet) => ({
  tab: searchTabToAnalyticsFilter(tab),
  filter_id: toIdValue(filterId),
})

export const getActiveSearchFilterIds = (filters: Filters, selections: SearchFilterSelections): string[] =>
  toIdValues(filters.filter((filter) => isFilterSelected(getFilterSelection(filter, selections))))

/**
 * Looks only at the filters passed in: a selection stored under any other id is not noticed.
 */
export const getChangedSearchFilterIds = (
  filters: Filters,
  previousSelections: SearchFilterSelections,
  nextSelections: SearchFilterSelections,
): string[] =>
  toIdValues(
    filters.filter((filter) => normalize(filter, previousSelections) !== normalize(filter, nextSelections)),
  )

/** Equal for two selections that filter alike: the order of ticking and null against unset make no difference. */
function normalize(filter: SearchFilterDefinition, selections: SearchFilterSelections): string {
  if (filter.type !== 'date_filter') {
    // `map` makes a new array, so the sort leaves the order of the stored selection alone.
    return getChosenOptions(filter, selections)
      .map(({ id }) => id)
      .sort()
      .join(',')
  }
  const value = selections.dateFilter[filter.id]
  // Seven days in UTC become 'is_in_the_last:UTC:7:days'. The time zone is part of the text, so
  // the same dates in another zone count as a change.
  return value ? [value.mode, value.timeZone, ...getDateFields(value)].join(':') : ''
}

function getDateFields(value: DateFilterValue) {
  switch (value.mode) {
    case 'is_in_the_last':
      return [value.amount, value.unit]
    case 'is_between':
      return [value.startDate.getTime(), value.endDate.getTime()]
    case 'is_equal_to':
      return [value.date.getTime()]
    // Both open-ended modes end up here. They stay distinct because `normalize` puts the mode in
    // front.
    default:
      return [value.date.getTime(), value.inclusive ?? false]
  }
}

const dayMs = 86_400_000

/** Undefined for an open-ended range. */
function getLengthInDays(value: DateFilterValue): number | undefined {
  switch (value.mode) {
    case 'is_in_the_last':
      // Hours are rounded up to whole days, with 1 as the minimum: 36 hours give ceil(1.5) = 2,
      // and 3 hours give 1.
      if (value.unit === 'hours') return Math.max(1, Math.ceil(value.amount / 24))
      // A month counts as 30 days, so 3 months are reported as 90.
      return value.unit === 'days' ? value.amount : value.amount * 30
    case 'is_equal_to':
      return 1
    case 'is_between':
      // Counts both the first and the last day. From midnight on 5 March to 23:59 on 7 March is
      // just under 3 days, which floors to 2 and gives 3.
      return Math.floor((value.endDate.getTime() - value.startDate.getTime()) / dayMs) + 1
    default:
      return undefined
  }
}

/**
 * Builds the payload without sending it, so that the caller can read `changed_filter_ids` before
 * deciding whether the event is due.
 */
export function buildSearchFilterSheetAppliedMetadata(edit: Edit) {
  const { filters, previousSelections, nextSelections } = edit
  const active = getActiveSearchFilterIds(filters, nextSelections)
  // These are the option ids as they stand; unlike the filter ids they are not limited to a known
  // list.
  const statuses = filters
    .filter(({ id }) => id === 'status')
    .flatMap((filter) => getChosenOptions(filter, nextSelections).map(({ id }) => id))
  // Gives one 'id:text' entry for each date filter that has a value, such as 'created:2'. A
  // description of undefined drops the entry, which is how open-ended ranges stay out of the
  // lengths while still appearing in the modes.
  const describeDates = (describe: (value: DateFilterValue) => string | number | undefined) =>
    filters.flatMap(({ id, type }) => {
      const value = type === 'date_filter' && nextSelections.dateFilter[id]
      const text = value ? describe(value) : undefined
      return text === undefined ? [] : `${toIdValue(id)}:${text}`
    })
  const modes = describeDates(({ mode }) => mode)
  const lengths = describeDates(getLengthInDays)
  return {
    ...describeSheet(edit),
    active_filter_count: active.length,
    active_filter_ids: active,
    changed_filter_ids: getChangedSearchFilterIds(filters, previousSelections, nextSelections),
    is_default: active.length === 0,
    source: 'filter_sheet',
    ...(statuses.length > 0 && { status_values: statuses }),
    ...(modes.length > 0 && { date_modes: modes }),
    ...(lengths.length > 0 && { date_range_days: lengths }),
  }
}

export function trackSearchFilterSheetViewed(
  analytics: Analytics,
  fields: Sheet & { filters: Filters; selections: SearchFilterSelections },
): void {
  const active = getActiveSearchFilterIds(fields.filters, fields.selections)
  void analytics.track('search.filter_sheet.viewed', {
    ...describeSheet(fields),
    source: 'filter_pill',
    active_filter_count: active.length,
    active_filter_ids: active,
  })
}

export function trackSearchFilterSheetApplied(analytics: Analytics, edit: Edit): void {
  const metadata = buildSearchFilterSheetAppliedMetadata(edit)
  // Pressing apply without a change that can be seen in the selections sends nothing.
  if (metadata.changed_filter_ids.length > 0) void analytics.track('search.filter_sheet.applied', metadata)
}

export function trackSearchFilterSheetCleared(analytics: Analytics, edit: Edit & { source: string }): void {
  const before = getActiveSearchFilterIds(edit.filters, edit.previousSelections)
  const after = getActiveSearchFilterIds(edit.filters, edit.nextSelections)
  // A filter counts as cleared only if it was active before and is not any more. One that merely
  // moved to another value is left out, and if no filter was cleared the event is not sent.
  const cleared = before.filter((id) => !after.includes(id))
  if (cleared.length === 0) return
  void analytics.track('search.filter_sheet.cleared', {
    ...describeSheet(edit),
    source: edit.source,
    previous_active_filter_count: before.length,
    cleared_filter_ids: cleared,
    is_default: after.length === 0,
  })
}

export function trackSearchFilterSheetClosed(
  analytics: Analytics,
  fields: Sheet & { outcome: string; hadPendingChanges: boolean },
): void {
  void analytics.track('search.filter_sheet.closed', {
    ...describeSheet(fields),
    outcome: fields.outcome,
    had_pending_changes: fields.hadPendingChanges,
  })
}
