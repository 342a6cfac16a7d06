import { startBackend } from '../server'

let backend: Awaited<ReturnType<typeof startBackend>>
beforeAll(async () => {
  backend = await startBackend({ port: 0 })
})
afterAll(() => backend.close())

type List<Item> = { data: Item[]; has_more: boolean }
type Event = { id: string; type: string; created: number; data: { object: { id: string } } }
type Customer = { id: string; created: number; spend_data: { gross_spend: number; num_payments: number } }

async function signIn() {
  const url = (path: string) => backend.addresses.app + path
  const created = await fetch(url('/_control/person'), {
    method: 'POST',
    body: JSON.stringify({ as: 'owner' }),
  })
  const { session } = (await created.json()) as { session: { key: string } }
  const headers = { authorization: `Bearer ${session.key}` }
  return async <Answer>(path: string, parameters: Record<string, string> = {}) => {
    const answer = await fetch(url(`${path}?${new URLSearchParams(parameters).toString()}`), { headers })
    return (await answer.json()) as Answer
  }
}

const now = Math.floor(Date.now() / 1000)
const monthAgo = String(now - 30 * 86_400)

test('events tell of the same payments as the list, page after page', async () => {
  const ask = await signIn()
  const charges = { 'types[]': 'charge.succeeded' }
  const first = await ask<List<Event>>('/v1/events', { ...charges, limit: '20' })
  const last = first.data.at(-1)?.id ?? ''
  const second = await ask<List<Event>>('/v1/events', { ...charges, limit: '20', starting_after: last })
  const events = [...first.data, ...second.data]
  const payments = await ask<List<{ created: number; display_status: string }>>(
    '/ajax/payment_intents_with_legacy_charges',
    { limit: '100' },
  )
  const paid = payments.data.filter(
    ({ display_status: status }) =>
      !['failed', 'canceled', 'incomplete', 'uncaptured', 'blocked'].includes(status),
  )
  expect(events.map(({ created }) => created)).toEqual(paid.slice(0, 40).map(({ created }) => created))
  const { id } = events[30]?.data.object ?? {}
  expect((await ask<{ id: string }>(`/v1/charges/${id}`)).id).toBe(id)
})

test('those who spend most come first, and new customers are counted as the chart counts them', async () => {
  const ask = await signIn()
  const spenders = await ask<List<Customer>>('/ajax/customer_spend_list', { sort_field: 'gross_volume' })
  const sums = spenders.data.map(({ spend_data: { gross_spend: spend } }) => spend)
  expect(sums).toEqual(sums.toSorted((one, other) => other - one))

  const joined = await ask<List<Customer>>('/ajax/all_customers', { 'created[gte]': monthAgo, limit: '1000' })
  const chart = await ask<{ total: number }>('/ajax/charts/new_customer_count', {
    start_time: monthAgo,
    end_time: String(now),
    unit: 'day',
  })
  expect(joined.data).toHaveLength(chart.total)
})

test('a list narrowed to risky payments or to canceled subscriptions holds nothing else', async () => {
  const ask = await signIn()
  const { data: canceled } = await ask<List<{ status: string }>>('/v1/subscriptions', { status: 'canceled' })
  expect(new Set(canceled.map(({ status }) => status))).toEqual(new Set(['canceled']))

  const risky = await ask<List<object>>('/ajax/payment_intents_with_legacy_charges', {
    'created[gte]': monthAgo,
    risk: 'elevated',
    limit: '1000',
  })
  const chart = await ask<{ total: number }>('/ajax/charts/default_rule_impact_count', {
    start_time: monthAgo,
    end_time: String(now),
    unit: 'day',
  })
  expect(risky.data).toHaveLength(chart.total)
})
