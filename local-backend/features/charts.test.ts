/*
 * Holds the charts against other readings of the same backend: volume against the payments list,
 * daily growth against the level it changes, and bad parameters against their error code. The time
 * window is set once on loading, so that the requests being compared cover the same seconds.
 */
import { createTestBackend } from '../testing'

const { addPerson } = createTestBackend()

type Chart = { total: number; data: { start_time: number; end_time: number; value: number }[] }
type Payments = { data: { amount: number; created: number; display_status: string }[] }
type Story = { columns: { name: string }[]; rows: [number, number][] }

const now = Math.floor(Date.now() / 1000)
const month = { start_time: String(now - 30 * 86_400), end_time: String(now) }

test('a chart is the sum of the payments list', async () => {
  const { get } = await addPerson()
  const payments = await get<Payments>('/ajax/payment_intents_with_legacy_charges', {
    'created[gte]': month.start_time,
    'created[lte]': month.end_time,
    limit: '10000',
  })
  // Payments that took money count in full here, even if it was later given back or disputed.
  const tookMoney = ['succeeded', 'refunded', 'partial_refund', 'disputed']
  const paid = payments.data.filter(({ display_status: status }) => tookMoney.includes(status))
  const sum = paid.reduce((total, { amount }) => total + amount, 0)
  // Without enough payments the comparisons below could pass as 0 against 0.
  expect(paid.length).toBeGreaterThan(100)

  // The bucket size must not change the sum, even where the first and last buckets are only partly
  // inside the month.
  for (const unit of ['hour', 'day', 'week']) {
    const volume = await get<Chart>('/ajax/charts/gross_volume', { ...month, unit })
    expect(volume.total).toBe(sum)
    expect(volume.data.reduce((total, { value }) => total + value, 0)).toBe(sum)
  }
  const count = await get<Chart>('/ajax/charts/successful_charge_count', { ...month, unit: 'day' })
  expect(count.total).toBe(paid.length)
})

test('the growth of recurring revenue adds up to its rise', async () => {
  const { get } = await addPerson()
  const tell = (story: string) =>
    get<Story>('/ajax/execute_data_story', {
      report_type: `billing_analytics.streaming_analytics_${story}.1`,
      'parameters[interval_start]': String(now - 300 * 86_400),
      'parameters[interval_end]': String(now),
      'parameters[group_by]': 'day',
    })
  const [revenue, growth] = [(await tell('mrr')).rows, (await tell('mrr_growth')).rows]
  const [first, last] = [revenue[0]?.[1] ?? 0, revenue.at(-1)?.[1] ?? 0]
  expect(last).toBeGreaterThan(0)
  // The first growth row is skipped because it leads up to `first`. With levels 100, 130 and 120
  // the other rows are 30 and -10, which sum to 20, the same as 120 - 100.
  expect(growth.slice(1).reduce((sum, [, value]) => sum + value, 0)).toBe(last - first)
})

test.each([
  ['/ajax/charts/gross_volume', { unit: 'fortnight', ...month }],
  ['/ajax/charts/gross_volume', { unit: 'day' }],
  ['/ajax/execute_data_story', { report_type: 'billing_analytics.streaming_analytics_moon.1' }],
])('%s refuses %j', async (path, parameters) => {
  const { get } = await addPerson()
  expect(await get(path, parameters)).toMatchObject({ error: { code: 'parameter_invalid' } })
})
