/*
 * Runs the payments screen against faked server answers, checking filtering, opening a row,
 * retrying after a failure and narrowing by customer. Answers are keyed by the endpoint, and the
 * recorded requests show what the list asked for.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'
import { refuse } from '@wisp/data/testing'

const list = 'GET /ajax/payment_intents_with_legacy_charges'
/**
 * The amount is in cents: 1250 is found on screen as "$12.50".
 */
const payment = {
  id: 'pi_1',
  amount: 1250,
  currency: 'usd',
  created: 1_600_000_000,
  display_status: 'succeeded',
}
const page = (...data: object[]) => ({ data, has_more: false })

describe.each(['classic', '2026'] as const)('in the %s look', (look) => {
  test('a filter narrows the list, and a row opens its payment', async () => {
    const app = await renderScreen('/home/payments', { look, answers: { [list]: page(payment) } })
    await screen.findByText('$12.50')
    expect(app.title()).toBe('Payments')

    // The new answer is in place before Apply is pressed, so the filtered request receives pi_2
    // and "$7.00" proves that the list was loaded again.
    app.serve({ [list]: page({ ...payment, id: 'pi_2', amount: 700, display_status: 'refunded' }) })
    fireEvent.press(screen.getByRole('button', { name: 'Status' }))
    fireEvent.press(await screen.findByRole('checkbox', { name: 'Refunded' }))
    fireEvent.press(screen.getByRole('button', { name: 'Apply' }))
    fireEvent.press(await screen.findByText('$7.00'))

    // The first, unfiltered load is recorded too, so the filter is checked on the last request.
    expect(app.requests(list).at(-1)?.input).toMatchObject({ status: ['refunded'] })
    expect(app.pathname()).toBe('/home/payment/pi_2')
    expect(app.events('list_view.item_click')).toMatchObject([
      { screen: 'payment_list', filters: '{"status":["refunded"]}', object_id: 'pi_2', index: 0 },
    ])
  })
})

test('a list that failed to load can be tried again', async () => {
  const app = await renderScreen('/home/payments', { answers: { [list]: refuse(500, { message: 'Down' }) } })
  const retry = await screen.findByRole('button', { name: 'Try again' })
  // The answer has to change before the retry, or the second request would be refused as well.
  app.serve({ [list]: page(payment) })
  fireEvent.press(retry)
  expect(await screen.findByText('$12.50')).toBeOnTheScreen()
})

test('the route narrows the list to one customer', async () => {
  const app = await renderScreen(
    { pathname: '/customers/payments', params: { customerId: 'cus_1' } },
    { answers: { [list]: page(payment) } },
  )
  await screen.findByText('$12.50')
  expect(app.requests(list)).toMatchObject([{ input: { customer: 'cus_1' } }])
})
