/*
 * Renders the customers route against stubbed endpoint answers and drives it as a user would,
 * through a failed load, an edit and a deep link. `app.serve` replaces answers partway through a
 * test, so the order of serving and pressing matters.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { router } from '@/navigation/router'
import { renderScreen } from '@/testing/renderScreen'
import { refuse } from '@wisp/data/testing'

const list = 'GET /v1/unified_customers_list'
const page = { data: [{ id: 'gcus_1', name: 'Ida', email: 'ida@example.com', created: 1 }], has_more: false }

test('a failed list can be tried again, and a row opens its customer', async () => {
  const app = await renderScreen('/customers', { answers: { [list]: refuse(500, { message: 'Down' }) } })
  await screen.findByText('An error occurred while loading customers.')
  app.serve({ [list]: page })
  fireEvent.press(screen.getByText('Try again'))
  fireEvent.press(await screen.findByText('Ida'))

  expect(app.pathname()).toBe('/customers/customer/gcus_1')
  expect(app.requests(list)[0]?.input).toMatchObject({
    merchants: ['acct_test'],
    limit: '20',
    sort_field: 'created',
  })
})

test('an edited customer shows in its row before the list is refreshed', async () => {
  // There is no email or description here, so the form starts them as ''.
  const customer = { id: 'cus_1', object: 'customer', name: 'Ida', created: 1 }
  const app = await renderScreen('/customers', {
    alsoMount: ['/customerForm'],
    answers: {
      [list]: { data: [customer], has_more: false },
      'GET /v1/customers/:customer': customer,
      'POST /v1/customers/:customer': { ...customer, name: 'Eve' },
    },
  })
  await screen.findByText('Ida')
  await act(async () => router.push({ pathname: '/customerForm', params: { customerId: 'cus_1' } }))
  fireEvent.changeText(await screen.findByLabelText('Name'), 'Eve')
  // From here on the list request never settles, so 'Eve' can reach the row only through the cache
  // update made by the edit, not through a refetch.
  app.serve({ [list]: () => new Promise(() => {}) })
  fireEvent.press(screen.getByText('Save'))
  expect(await screen.findByText('Eve')).toBeOnTheScreen()
})

test('a link opens its detail once, and every visit is tracked', async () => {
  const app = await renderScreen('/customers?deepLinkDetail=customer/cus_1', { answers: { [list]: page } })
  await waitFor(() => expect(app.pathname()).toBe('/customers/customer/cus_1'))
  await act(async () => router.back())
  await screen.findByText('Ida')
  expect(app.pathname()).toBe('/customers')
  // One visit is the first focus, the other the return from the detail.
  expect(app.events('customers.viewed')).toHaveLength(2)
})
