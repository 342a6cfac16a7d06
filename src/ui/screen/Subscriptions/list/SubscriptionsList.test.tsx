/*
 * Runs the list as a whole screen against canned answers, then checks the requests, the navigation
 * and the tracked events. One test narrows it by a filter, the other by a route param.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'

const list = 'GET /v1/subscriptions'
const subscription = {
  id: 'sub_1',
  created: 1_600_000_000,
  status: 'active',
  customer_email: 'ida@example.com',
}
const page = (...data: object[]) => ({ data, has_more: false })

test.each(['classic', '2026'] as const)('in the %s look, a status narrows the list', async (look) => {
  const app = await renderScreen('/home/subscriptions', { look, answers: { [list]: page(subscription) } })
  await screen.findByText('ida@example.com')
  // Must be in place before Apply is pressed, so that the filtered request finds the new row.
  app.serve({ [list]: page({ ...subscription, id: 'sub_2', status: 'incomplete_expired' }) })
  fireEvent.press(screen.getByRole('button', { name: 'Status' }))
  // The filter calls this status "Expired", while the row pressed below reads "Incomplete
  // expired".
  fireEvent.press(await screen.findByRole('radio', { name: 'Expired' }))
  fireEvent.press(screen.getByRole('button', { name: 'Apply' }))
  fireEvent.press(await screen.findByText('Incomplete expired'))

  expect(app.requests(list)[0]?.input).not.toHaveProperty('limit')
  expect(app.requests(list).at(-1)?.input).toMatchObject({ status: 'incomplete_expired' })
  expect(app.pathname()).toBe('/home/subscription/sub_2')
  const [click] = app.events('list_view.item_click')
  expect(click).toMatchObject({ screen: 'subscription_list', object_id: 'sub_2', index: 0 })
  // The filters are tracked as one JSON text, so the test looks for a fragment of it.
  expect(click?.['filters']).toContain('"selectedOption":{"id":"incomplete_expired"')
})

test('the route narrows the list to one price', async () => {
  const app = await renderScreen(
    { pathname: '/customers/subscriptions', params: { priceId: 'price_1' } },
    { answers: { [list]: page() } },
  )
  await screen.findByText('No subscriptions found')
  await waitFor(() => expect(app.title()).toBe('Subscriptions'))
  // Matching against an array also checks its length: exactly one request, already narrowed.
  expect(app.requests(list)).toMatchObject([{ input: { price: 'price_1' } }])
})
