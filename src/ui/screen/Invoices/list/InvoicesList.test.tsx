/*
 * Runs the invoices list through its real route against canned server answers, then checks the
 * screen, the requests and the analytics events. One test filters the full list in both looks; the
 * other opens the list of a single subscription.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'

const list = 'GET /v1/invoices'
/**
 * Amounts are in cents, so 1250 appears as "$12.50".
 */
const invoice = { id: 'in_1', total: 1250, currency: 'usd', created: 1_600_000_000, status: 'open' }
/**
 * The total of 7 appears in neither expected title: the full list shows no count, and the scoped
 * one takes 12 from the route.
 */
const page = (...data: object[]) => ({ data, has_more: false, total_count: 7 })

test.each(['classic', '2026'] as const)('in the %s look, filters narrow the list', async (look) => {
  const app = await renderScreen('/home/invoices', { look, answers: { [list]: page(invoice) } })
  await screen.findByText('$12.50')
  expect(app.title()).toBe('Invoices')

  // Replaced before any filter is pressed, so finding "$7.00" later proves that the filtered
  // answer was rendered.
  app.serve({ [list]: page({ ...invoice, id: 'in_2', total: 700, paid: true }) })
  fireEvent.press(screen.getByRole('button', { name: 'Past due' }))
  fireEvent.press(screen.getByRole('button', { name: 'Status' }))
  fireEvent.press(await screen.findByRole('radio', { name: 'Paid' }))
  fireEvent.press(screen.getByRole('button', { name: 'Apply' }))
  // Waits for the request itself, because the list may refetch more than once while the filters
  // change.
  await waitFor(() => expect(app.requests(list).at(-1)?.input).toMatchObject({ status: 'paid' }))
  fireEvent.press(await screen.findByText('$7.00'))

  // An unset filter never reaches the server.
  expect(app.requests(list)[0]?.input).not.toHaveProperty('past_due')
  // Query values arrive as strings here, though the list passes `limit` as a number.
  expect(app.requests(list).at(-1)?.input).toMatchObject({ past_due: 'true', limit: '20' })
  expect(app.pathname()).toBe('/home/invoice/in_2')
  expect(app.events('list_view.filters_update').at(-1)).toMatchObject({
    filters: '{"overdue":true,"status":"paid"}',
  })
  // The click event names filters by their request keys, hence `past_due` where the update event
  // above says `overdue`.
  expect(app.events('list_view.item_click')).toMatchObject([
    { screen: 'invoice_list', filters: '{"past_due":true,"status":"paid"}', object_id: 'in_2', index: 0 },
  ])
})

test('the invoices of one subscription have a counted title and no filters', async () => {
  const params = { subscriptionId: 'sub_1', totalCount: '12' }
  const app = await renderScreen(
    { pathname: '/customers/invoices', params },
    { answers: { [list]: page(invoice) } },
  )
  await screen.findByText('$12.50')
  expect(app.title()).toBe('Invoices 12')
  // Matching against a one-element array also demands that exactly one request was made.
  expect(app.requests(list)).toMatchObject([{ input: { subscription: 'sub_1' } }])
  expect(screen.queryByRole('button', { name: 'Status' })).toBeNull()
})
