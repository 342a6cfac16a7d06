/*
 * Opens the payment detail route against served answers and checks the payer, the way to the
 * refund and the failures. The main flow runs in both looks, while the remaining tests use the
 * default one.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { refuse } from '@wisp/data/testing'

const read = 'GET /v1/payment_intents/:intent'
/**
 * Shared by the payment and its charge, so that their amounts and currency agree.
 */
const money = { amount: 1250, currency: 'usd', created: 1_600_000_000, status: 'succeeded' }
const payment = {
  ...money,
  id: 'pi_1',
  customer: { id: 'cus_1', object: 'customer', name: 'Grace' },
  latest_charge: { ...money, id: 'ch_1', captured: true, amount_refunded: 0 },
}

/**
 * `options` is spread last, so `answers` given by a test replace the default payment altogether.
 */
const open = (options: ScreenOptions) =>
  renderScreen('/payments/payment/pi_1', { answers: { [read]: payment }, ...options })

describe.each(['classic', '2026'] as const)('in the %s look', (look) => {
  test('a payment shows who paid, and leads to its refund', async () => {
    const app = await open({ look, alsoMount: ['/refund'] })
    await screen.findAllByText('Grace')
    expect(app.title()).toBe('$12.50 payment')

    fireEvent.press(screen.getByRole('button', { name: 'Refund' }))
    expect(app.pathname()).toBe('/refund')
    // Route parameters are text, so the cents arrive as strings. 1250 less 0 refunded leaves the
    // $12.50 that the refund screen shows as remaining.
    expect(app.params()).toMatchObject({ chargeId: 'ch_1', amount: '1250', amountRefunded: '0' })
    await screen.findByText('of remaining $12.50')
  })

  test('without the refund permission, no refund is offered', async () => {
    await open({ look, rights: [] })
    await screen.findAllByText('Grace')
    expect(screen.queryByText('Refund')).toBeNull()
  })
})

test('a failed refresh keeps the payment and shows a toast', async () => {
  const app = await open({})
  await screen.findAllByText('Grace')
  app.serve({ [read]: refuse(400, { message: 'Not now' }) })
  await app.pullToRefresh()
  // Once a payment is on screen, a failed refresh can only be reported by a toast; the old data
  // stays.
  await waitFor(() => expect(app.toasts()).toEqual(['Not now']))
  expect(screen.getByText('Succeeded')).toBeOnTheScreen()
})

// Trying again can't bring back a payment that doesn't exist, so only the server failure offers a
// retry.
test.each([
  [refuse(404, { code: 'resource_missing' }), 'Payment not found', false],
  [refuse(500, { code: 'down' }), 'Payment failed to load', true],
])('a payment that does not load says why (%#)', async (answer, title, canRetry) => {
  const app = await open({ answers: { [read]: answer } })
  await screen.findByText(title)
  expect(screen.queryByText('Try again') !== null).toBe(canRetry)
  // The screen already names the error, and a toast would say it twice.
  expect(app.toasts()).toEqual([])
})

test('a payer without a customer id is shown by name and e-mail', async () => {
  const customer_details = { customer: null, name: 'Ida Weber', email: 'ida@example.com', phone: null }
  const record = { id: 'pr_1', object: 'payment_record', created: 1, customer_details }
  await renderScreen('/payments/payment/pr_1', { answers: { 'GET /v1/payment_records/:id': record } })
  await screen.findByText('Ida Weber')
  // The address is expected in two places, where `getByText` would throw on the second match.
  expect(screen.getAllByText('ida@example.com')).toHaveLength(2)
})
