/*
 * Pins down the text, destination and analytics type of the rows that the mappers build, and
 * checks that the chart types, list kinds, headers and period filter agree with each other. The
 * row tests share a fixed time and a default creation time 36 hours earlier, so dates and day
 * counts come out the same on every run. Each record holds just the fields its case depends on.
 */
import { type ChartTypeId, chartTypeIds } from '@/charts/kinds/ChartTypeId'
import { createIntlObject } from '@wisp/intl'
import { testIntlConfig } from '@wisp/intl/testIntlConfig'
import { getChartListCreatedRange } from './chartListInputs'
import { type ChartListItem, getChartListItemAnalyticsType } from './ChartListItem'
import { getChartListKind, PLEXA_PLACEHOLDER_CHART_TYPES } from './chartListKinds'
import { createChartListRows } from './chartListRows'
import { getHeaderMessage } from './getHeaderMessage'

const silent = { error: jest.fn(), warning: jest.fn() }
const intl = createIntlObject(testIntlConfig('en-US'), silent, { track: jest.fn() })
/**
 * Noon UTC on 17 June 2026 in Unix seconds, as months count from 0. The default creation time, 36
 * hours earlier, is the start of 16 June.
 */
const now = Date.UTC(2026, 5, 17, 12) / 1000
const hour = 3600

type Rows = ReturnType<typeof createChartListRows>
/**
 * Connected accounts are left out because their mapper returns an array, not a single row.
 */
type RowKind = Exclude<keyof Rows, 'connectedAccount'>

/** Builds a row from a partial record: only the fields that the case needs. */
const rowOf = (chartType: ChartTypeId, kind: RowKind, record: object) =>
  createChartListRows(intl, chartType, now)[kind]({ id: 'x_1', created: now - 36 * hour, ...record } as never)

/**
 * A dash marks a null text, while an empty text stays blank: 'x_1 |  | -' has an empty second line
 * and no third one.
 */
const textsOf = ({ primaryText, secondaryText, tertiaryText }: ChartListItem) =>
  [primaryText, secondaryText, tertiaryText].map((text) => text ?? '-').join(' | ')

/**
 * The empty name makes the row fall back to the email. The single payment checks the singular
 * form.
 */
const customer = {
  __typename: 'OpenapiCustomer',
  name: '',
  email: 'a@b.c',
  spendData: { grossSpend: 1250, numPayments: 1, currency: 'usd' },
}
/**
 * A guest without name, email or spend, so that the row has only the id to show.
 */
const guest = { __typename: 'OpenapiCustomerResourceGuestCustomer' }
const money = { amount: 1250, currency: 'usd' }
const subscriber = { customerName: 'Ada', plan: { name: 'Gold' } }

// Day counts drop the part of a day: 36 hours ahead is 1 day and 23 hours is 0. A trial that ended
// 90 hours ago also reads 0 days, not a negative number. A dispute marked past due reads "Overdue"
// even though its due time is still ahead.
test.each<[ChartTypeId, RowKind, object, string]>([
  ['gross_volume', 'customerSpend', customer, 'a@b.c | $12.50 | 1 payment'],
  ['gross_volume', 'customerSpend', guest, 'x_1 |  | -'],
  ['average_revenue_per_customer', 'customerSpend', customer, 'a@b.c | $12.50 | -'],
  ['monthly_recurring_revenue', 'customerSpend', customer, 'a@b.c | $12.50 | Since Jun 16, 2026'],
  ['successful_charge_count', 'payment', { ...money, customerName: 'Ada' }, '$12.50 | Ada | Jun 16, 2026'],
  [
    'successful_charge_count',
    'payment',
    { ...money, guestCustomerName: 'Gil' },
    '$12.50 | Gil | Jun 16, 2026',
  ],
  ['default_rule_impact_count', 'payment', money, 'x_1 | $12.50 | Elevated risk'],
  [
    'dispute_count',
    'dispute',
    { ...money, reason: 'fraudulent', evidenceDetails: { pastDue: false, dueBy: now + 36 * hour } },
    '$12.50 | fraudulent | Due in 1 day',
  ],
  [
    'dispute_count',
    'dispute',
    { ...money, reason: 'duplicate', evidenceDetails: { pastDue: true, dueBy: now + 36 * hour } },
    '$12.50 | duplicate | Overdue',
  ],
  ['dispute_count', 'dispute', { ...money, reason: 'duplicate' }, '$12.50 | duplicate | -'],
  ['mrr_growth', 'subscription', subscriber, 'Ada | Gold | Started 1 day ago'],
  [
    'new_trial_count',
    'subscription',
    { ...subscriber, trialEnd: now + 23 * hour },
    'Ada | Gold | Ends in 0 days',
  ],
  ['new_trial_count', 'subscription', { trialEnd: now - 90 * hour }, 'x_1 |  | Ends in 0 days'],
  ['customer_lifetime_value', 'subscription', subscriber, 'Ada | Gold | Since Jun 16, 2026'],
  ['churned_revenue', 'subscription', subscriber, 'Ada | Gold | -'],
  ['new_customer_count', 'newCustomer', { ...guest, contact: { name: 'Gil' } }, 'Gil |  | Jun 16, 2026'],
])('under %s, a %s %j reads "%s"', (chartType, kind, record, texts) => {
  expect(textsOf(rowOf(chartType, kind, record))).toBe(texts)
})

// Only an existing customer is opened. For a deleted or absent one the row leads to the
// subscription itself, 'x_1'.
test.each([
  [{ __typename: 'OpenapiCustomer', id: 'cus_1' }, 'customer', 'cus_1'],
  [{ __typename: 'OpenapiDeletedCustomer', id: 'cus_1' }, 'subscription', 'x_1'],
  [null, 'subscription', 'x_1'],
])('a subscription of %j opens the %s', (subscriberOf, detailType, detailId) => {
  const row = rowOf('mrr_growth', 'subscription', { ...subscriber, customer: subscriberOf })
  expect(row.destination).toMatchObject({ detailType, detailId })
  // The tracked type stays 'subscription' in all three cases, also when the row opens a customer.
  expect(getChartListItemAnalyticsType(row)).toBe('subscription')
})

test('connected accounts open on the web; other search results produce no rows', () => {
  const { connectedAccount } = createChartListRows(intl, 'applications_new_user_count', now)
  const account = {
    __typename: 'OpenapiPlatformConnectionZorvakType',
    id: 'acct_1',
    created: now - 36 * hour,
  }
  // The nickname is null, so the email becomes the title. The result is an array, which is empty
  // for any other type of search result.
  const [row] = connectedAccount({ ...account, nickname: null, email: 'a@b.c' } as never)
  expect(row && textsOf(row)).toBe('a@b.c |  | Joined 1 day ago')
  expect(row?.destination).toEqual({ kind: 'web_tillbook', id: 'acct_1' })
  expect(connectedAccount({ __typename: 'OpenapiCharge' })).toEqual([])
})

test('every chart has a header, and a list unless it is a placeholder', () => {
  const listless = chartTypeIds.filter((chartType) => getChartListKind(chartType) === null)
  // toEqual compares arrays in order, so the placeholders must be listed in the same order as in
  // chartTypeIds.
  expect(listless).toEqual(PLEXA_PLACEHOLDER_CHART_TYPES)
  expect(chartTypeIds.filter((chartType) => !getHeaderMessage(chartType))).toEqual([])
  // Every plain object inherits a `constructor` property, so a bare lookup by key would find a
  // function here instead of nothing.
  expect(getHeaderMessage('constructor')).toBeNull()
})

test.each<[ChartTypeId, boolean]>([
  ['successful_charge_count', true],
  ['dispute_activity', true],
  ['new_customer_count', true],
  ['gross_volume', false],
  ['mrr_growth', false],
])('the list under %s is filtered by the chart’s period: %s', (chartType, isOfPeriod) => {
  const created = { gte: 1, lte: 2 }
  // toBe asks for the very same range object, not an equal copy.
  expect(getChartListCreatedRange(chartType, created)).toBe(isOfPeriod ? created : undefined)
})
