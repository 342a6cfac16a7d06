/*
 * Opens the coupon screen by its route, with server answers keyed by method and path, and checks
 * what the user sees. The cases are a full load, a failed load that is tried again, and a list of
 * customers that comes back broken. They share one coupon and vary it or the answers around it.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'
import { refuse } from '@wisp/data/testing'

const read = 'GET /v1/coupons/:coupon'
const listCustomers = 'GET /v1/customers'
const coupon = {
  id: 'coupon_1',
  name: 'Winter offer',
  percent_off: 12.5,
  duration: 'repeating',
  duration_in_months: 3,
  max_redemptions: 100,
  times_redeemed: 7,
  created: 1_600_000_000,
}
/**
 * Called without arguments, it is an empty last page.
 */
const page = (...data: object[]) => ({ data, has_more: false })

test('shows the terms and opens a customer who has the coupon', async () => {
  const ivy = { id: 'cus_1', name: 'Ivy Chen', email: 'ivy@example.com', created: 1 }
  const app = await renderScreen('/home/coupon/coupon_1?couponTitle=Winter', {
    answers: { [read]: coupon, [listCustomers]: page(ivy) },
  })
  const customer = await screen.findByText('Ivy Chen')
  expect(app.title()).toBe('12.5% off for 3 months')
  for (const text of ['12.5%', '3 months', '7 of 100']) screen.getByText(text)
  // Also proves that there was exactly one request, since the arrays must have the same length.
  // The screen passes the limit as a number; the recorded request has it as a string.
  expect(app.requests(listCustomers)).toMatchObject([{ input: { coupon: 'coupon_1', limit: '5' } }])
  fireEvent.press(customer)
  expect(app.pathname()).toBe('/home/customer/cus_1')
})

test('a failed load can be tried again, and a coupon without limit or amount shows neither', async () => {
  const app = await renderScreen('/home/coupon/coupon_1?couponTitle=Winter', {
    look: '2026',
    answers: { [read]: refuse(500, { message: 'Down' }), [listCustomers]: page() },
  })
  const retry = await screen.findByRole('button', { name: 'Try again' })
  // Nothing has loaded yet, so the title comes from the route.
  expect(app.title()).toBe('Winter')
  app.serve({ [read]: { ...coupon, percent_off: null, max_redemptions: null } })
  fireEvent.press(retry)
  await screen.findByText('No active redemptions yet')
  await waitFor(() => expect(app.title()).toBe('Winter offer'))
  // A string has to match the whole text, so "No active redemptions yet" does not count as a
  // match.
  expect(screen.queryByText('Redemptions')).toBeNull()
})

test('an answer without its list of customers counts as failed, not as none', async () => {
  await renderScreen('/home/coupon/coupon_1', {
    answers: { [read]: coupon, [listCustomers]: { data: null, has_more: false } },
  })
  // Null instead of a list must not read as "no redemptions", and it must not take the loaded
  // coupon off the screen either.
  await screen.findByText('Failed to load data. Please, pull to refresh.')
  expect(screen.getByText('12.5%')).toBeOnTheScreen()
})
