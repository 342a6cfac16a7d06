/*
 * Checks that the lists agree with other views of the same ledger: events with payments, joined
 * customers and risky payments with their charts. Each test signs up its own person and reads over
 * HTTP-style paths, so nothing is shared between tests but the two times below.
 */
import { createTestBackend } from '../testing'

const { addPerson } = createTestBackend()

type List<Item> = { data: Item[]; has_more: boolean }
type Event = { id: string; type: string; created: number; data: { object: { id: string } } }
type Customer = { id: string; created: number; spend_data: { gross_spend: number; num_payments: number } }

/**
 * Whole seconds, taken once, so that the lists and the charts are asked about the same period.
 */
const now = Math.floor(Date.now() / 1000)
/**
 * 30 * 86,400 = 2,592,000 seconds back, as text because it is sent as a query parameter.
 */
const monthAgo = String(now - 30 * 86_400)

test('events cover the same payments as the list, page after page', async () => {
  const { get } = await addPerson()
  const charges = { 'types[]': 'charge.succeeded' }
  const first = await get<List<Event>>('/v1/events', { ...charges, limit: '20' })
  // The last id of the first page is the cursor for the second, which must begin right after it.
  const last = first.data.at(-1)?.id ?? ''
  const second = await get<List<Event>>('/v1/events', { ...charges, limit: '20', starting_after: last })
  const events = [...first.data, ...second.data]
  const payments = await get<List<{ created: number; display_status: string }>>(
    '/ajax/payment_intents_with_legacy_charges',
    { limit: '100' },
  )
  // Leaves out the payments whose status shows that no charge has succeeded, since the events were
  // narrowed to charge.succeeded.
  const paid = payments.data.filter(
    ({ display_status: status }) =>
      !['failed', 'canceled', 'incomplete', 'uncaptured', 'blocked'].includes(status),
  )
  // Two pages of 20 make 40 events. A payment repeated or skipped at the page border would shift
  // the times and fail the comparison.
  expect(events.map(({ created }) => created)).toEqual(paid.slice(0, 40).map(({ created }) => created))
  // Index 30 lies on the second page, as its eleventh event, so this also checks that a later page
  // leads to charges that can be fetched.
  const { id } = events[30]?.data.object ?? {}
  expect((await get<{ id: string }>(`/v1/charges/${id}`)).id).toBe(id)
})

test('those who spend most come first, and new customers are counted as the chart counts them', async () => {
  const { get } = await addPerson()
  const spenders = await get<List<Customer>>('/ajax/customer_spend_list', { sort_field: 'gross_volume' })
  const sums = spenders.data.map(({ spend_data: { gross_spend: spend } }) => spend)
  // toSorted returns a copy; sorting in place would compare the array with itself and pass
  // regardless.
  expect(sums).toEqual(sums.toSorted((one, other) => other - one))

  const joined = await get<List<Customer>>('/ajax/all_customers', { 'created[gte]': monthAgo, limit: '1000' })
  const chart = await get<{ total: number }>('/ajax/charts/new_customer_count', {
    start_time: monthAgo,
    end_time: String(now),
    unit: 'day',
  })
  expect(joined.data).toHaveLength(chart.total)
})

test('a list narrowed to risky payments or to canceled subscriptions holds nothing else', async () => {
  const { get } = await addPerson()
  const { data: canceled } = await get<List<{ status: string }>>('/v1/subscriptions', { status: 'canceled' })
  // Comparing sets also fails on an empty list, so the test needs at least one canceled
  // subscription.
  expect(new Set(canceled.map(({ status }) => status))).toEqual(new Set(['canceled']))

  const risky = await get<List<object>>('/ajax/payment_intents_with_legacy_charges', {
    'created[gte]': monthAgo,
    risk: 'elevated',
    limit: '1000',
  })
  const chart = await get<{ total: number }>('/ajax/charts/default_rule_impact_count', {
    start_time: monthAgo,
    end_time: String(now),
    unit: 'day',
  })
  expect(risky.data).toHaveLength(chart.total)
})
