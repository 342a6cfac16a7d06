/*
 * Renders the price route through the app's test harness with canned REST answers, then checks
 * what the screen shows and which requests it sends. Answers are keyed by request, as in `read`,
 * and `serve` swaps one between a failed load and its retry. One case has a recurring price with
 * subscribers, the other a one-time price without them.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'
import { refuse } from '@wisp/data/testing'

const read = 'GET /v1/prices/:price'
const listSubscriptions = 'GET /v1/subscriptions'
const price = {
  id: 'price_1',
  currency: 'usd',
  unit_amount: 2400,
  created: 1_600_000_000,
  product: { id: 'prod_1', object: 'product', name: 'Baking school' },
  recurring: { interval: 'week', interval_count: 3, trial_period_days: 1 },
}
const subscriptionOf = (id: string, customer: object) => ({
  id,
  created: 1,
  customer: { object: 'customer', created: 1, ...customer },
})

test('each subscriber is listed once, and the rest are a tap away', async () => {
  const ivy = { id: 'cus_1', name: 'Ivy Chen' }
  const app = await renderScreen('/home/price/price_1', {
    answers: {
      [read]: price,
      [listSubscriptions]: {
        data: [
          subscriptionOf('sub_1', ivy),
          subscriptionOf('sub_2', { id: 'cus_2', deleted: true }),
          subscriptionOf('sub_3', ivy),
        ],
        has_more: true,
      },
    },
  })
  // `findAllByText` waits for the list, so the absence check after it runs on loaded rows.
  expect(await screen.findAllByText('Ivy Chen')).toHaveLength(1)
  expect(screen.queryByText('cus_2')).toBeNull()
  // `unit_amount` counts cents, so 2400 reads as $24.00.
  expect(app.title()).toBe('$24.00 per unit every 3 weeks')
  for (const text of ['Every 3 weeks', '1 day']) screen.getByText(text)
  fireEvent.press(screen.getByText('View all'))
  expect([app.pathname(), app.params()]).toMatchObject(['/home/subscriptions', { priceId: 'price_1' }])
})

test('a one-time price asks for no subscribers, also after a failed load', async () => {
  const app = await renderScreen('/home/price/price_1', {
    look: '2026',
    answers: { [read]: refuse(500, { message: 'Down' }) },
  })
  const retry = await screen.findByRole('button', { name: 'Try again' })
  // The new answer has to be in place before the press, since the press starts the request.
  app.serve({ [read]: { ...price, recurring: null } })
  fireEvent.press(retry)
  await screen.findByText('One-time')
  screen.getByText('No trial')
  expect(screen.queryByText('Subscribers')).toBeNull()
  expect(app.requests(listSubscriptions)).toEqual([])
})
