/*
 * Checks how selections are written as query terms, as input for the payments list and search
 * endpoint, and as analytics. The filters come from the real `getFiltersForTab`, so their tokens
 * and default boundaries are tested along with the formatting. Small helpers build selections on
 * top of the empty ones.
 */
import type { DateFilterValue } from '@/money-management/core/filters/DateFilterValue'
import type { IntlObject } from '@wisp/intl'
import { buildSearchFilterSheetAppliedMetadata, getChangedSearchFilterIds } from '../events/filterEvents'
import { buildFilterQueryString, getPaymentOmnisearchFilter, getPaymentSearchInput } from './queryTerms'
import { emptySelections, getFiltersForTab, type SearchFilterSelections } from './searchFilters'

/**
 * Only `formatMessage` is stubbed, and no expectation depends on a heading or label.
 */
const intl = { formatMessage: () => '' } as unknown as IntlObject
const invoices = getFiltersForTab('invoices', intl)
const payments = getFiltersForTab('payments', intl)
const timeZone = 'UTC'
/**
 * Noon on 5 March by the local calendar, since months count from 0. The query string is written in
 * local days too, so the expected day holds in every time zone.
 */
const date = new Date(2026, 2, 5, 12)
/**
 * The token 'stale' must not turn up in a result: terms take their token from the filter's own
 * options, found by id.
 */
const option = (id: string) => ({ id, label: id, searchToken: 'stale' })
/**
 * The spread is shallow, so a group given here replaces the empty one as a whole.
 */
const select = (some: Partial<SearchFilterSelections>) => ({ ...emptySelections(), ...some })
const ticked = (...ids: string[]) => select({ multiChoice: { status: ids.map(option) } })

afterEach(() => jest.useRealTimers())

// Without `inclusive`, created is written with '>' and due_date with '>=', because their default
// boundaries differ; an explicit value overrides either. The last row goes back three months from
// 31 May to 31 February, which rolls over to 3 March.
test.each<[string, DateFilterValue, string]>([
  ['created', { timeZone, mode: 'is_on_or_after', date }, '>2026-03-05'],
  ['due_date', { timeZone, mode: 'is_on_or_after', date }, '>=2026-03-05'],
  ['created', { timeZone, mode: 'is_on_or_before', date, inclusive: true }, '<=2026-03-05'],
  ['due_date', { timeZone, mode: 'is_on_or_before', date, inclusive: false }, '<2026-03-05'],
  ['created', { timeZone, mode: 'is_equal_to', date }, '2026-03-05'],
  [
    'created',
    { timeZone, mode: 'is_between', startDate: date, endDate: new Date(2026, 11, 31) },
    '2026-03-05..2026-12-31',
  ],
  ['created', { timeZone, mode: 'is_in_the_last', amount: 3, unit: 'hours' }, '>2026-05-30'],
  ['created', { timeZone, mode: 'is_in_the_last', amount: 7, unit: 'days' }, '>2026-05-24'],
  ['created', { timeZone, mode: 'is_in_the_last', amount: 3, unit: 'months' }, '>2026-03-03'],
])('%s %j is written as %s', (id, value, term) => {
  // At 1 a.m. on 31 May, going back three hours reaches 22:00 the day before, hence the 30 May in
  // the hours row.
  jest.useFakeTimers({ now: new Date(2026, 4, 31, 1) })
  expect(buildFilterQueryString(invoices, select({ dateFilter: { [id]: value } }))).toBe(`${id}:${term}`)
})

// An option that the filter does not offer, like 'withdrawn', gives no term, just as null does.
test.each([
  [option('paid'), 'is:paid'],
  [option('open'), 'status:open'],
  [option('withdrawn'), ''],
  [null, ''],
])('the invoice status %j is written as "%s"', (status, terms) => {
  expect(buildFilterQueryString(invoices, select({ singleChoice: { status } }))).toBe(terms)
})

test('the payments list takes option ids, and the search endpoint statuses and seconds', () => {
  // One and a half days after the epoch is 129,600 seconds; the expected 86,400 is the start of
  // that day in UTC.
  const created = { timeZone, mode: 'is_on_or_after', date: new Date(86_400_000 * 1.5) } as const
  const selections = { ...ticked('canceled', 'successful'), dateFilter: { created } }
  expect(getPaymentSearchInput(selections)).toMatchObject({
    status: ['canceled', 'successful'],
    created: { gte: 86_400 },
  })
  // The same ticks differ here: the option 'successful' becomes the status 'succeeded', while the
  // list above keeps the id.
  expect(getPaymentOmnisearchFilter(payments, selections)).toEqual({
    filterQuery: 'created:>=86400',
    structuredFilters: {
      type: 'unified_payment_intents_and_charges',
      filters: { statuses: ['canceled', 'succeeded'] },
    },
  })
  // An empty list of ticks leaves `structuredFilters` out instead of sending an empty list of
  // statuses.
  expect(getPaymentOmnisearchFilter(payments, ticked())).toEqual({ filterQuery: '' })
})

test('another order of ticks, or "All" on an unset filter, is no change', () => {
  expect(getChangedSearchFilterIds(payments, ticked('a', 'b'), ticked('b', 'a'))).toEqual([])
  expect(getChangedSearchFilterIds(invoices, select({}), select({ singleChoice: { status: null } }))).toEqual(
    [],
  )
})

// The 36 hours round up to 'created:2', while due_date is open-ended and so has a mode but no
// length. Three filters are active, yet only the status differs between the two selections.
test('the applied event names modes and lengths, never dates', () => {
  const dateFilter = {
    created: { timeZone, mode: 'is_in_the_last', amount: 36, unit: 'hours' },
    due_date: { timeZone, mode: 'is_on_or_after', date },
  } as const
  const previousSelections = select({ dateFilter })
  const nextSelections = select({ dateFilter, singleChoice: { status: option('paid') } })
  const edit = { tab: 'invoices', filters: invoices, filterId: 'status', previousSelections, nextSelections }
  expect(buildSearchFilterSheetAppliedMetadata(edit)).toEqual({
    tab: 'invoices',
    filter_id: 'status',
    active_filter_count: 3,
    active_filter_ids: ['status', 'created', 'due_date'],
    changed_filter_ids: ['status'],
    is_default: false,
    source: 'filter_sheet',
    status_values: ['paid'],
    date_modes: ['created:is_in_the_last', 'due_date:is_on_or_after'],
    date_range_days: ['created:2'],
  })
})
