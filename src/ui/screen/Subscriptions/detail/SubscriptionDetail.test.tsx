/*
 * Runs the subscription screen against served answers and checks what it shows, requests and
 * records. `open` renders it with a working set of answers, which a test overrides by route;
 * `app.serve` changes them midway. `cancel` takes the path through the sheet that the cancellation
 * tests share, and those tests then look at the status, toasts, requests or navigation that
 * follow.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { loseConnection, refuse } from '@wisp/data/testing'

const path = '/v1/subscriptions/:subscription_exposed_id'
const read = `GET ${path}`
const update = `POST ${path}`
const remove = `DELETE ${path}`
const preview = 'POST /v1/invoices/create_preview'
const invoices = 'GET /v1/invoices'

/**
 * The fixtures hold times in seconds, while `Date.parse` gives milliseconds.
 */
const day = (date: string) => Date.parse(date) / 1000
const recurring = { interval: 'month', interval_count: 1 }
const bread = {
  id: 'price_1',
  object: 'price',
  billing_scheme: 'per_unit',
  currency: 'usd',
  unit_amount: 900,
  recurring,
}
const welcome = {
  id: 'WELCOME',
  object: 'coupon',
  name: 'Welcome',
  percent_off: 20,
  duration: 'forever',
  times_redeemed: 1,
}
const subscription = {
  id: 'sub_1',
  object: 'subscription',
  status: 'active',
  currency: 'usd',
  created: day('2026-01-01'),
  start_date: day('2026-01-02'),
  current_period_start: day('2026-03-02'),
  current_period_end: day('2026-04-02'),
  customer: { id: 'cus_1', object: 'customer', created: 1, name: 'Ida' },
  items: {
    data: [{ id: 'si_1', quantity: 2, plan: { id: 'p', name: 'Bread' }, price: bread }],
    total_count: 1,
  },
  discounts: [{ id: 'di_1', coupon: welcome }],
}
/**
 * The total is 2 × 900 = 1800, less the 20% coupon.
 */
const invoice = { id: 'in_1', total: 1440, currency: 'usd', created: 1, paid: true }
const next = { id: 'upcoming_in', amount_due: 1440, currency: 'usd', next_payment_attempt: day('2026-04-02') }

/**
 * `answers` is taken out of the options and merged last, so an override replaces one route and
 * keeps the others.
 */
const open = ({ answers, ...options }: ScreenOptions = {}) =>
  renderScreen('/payments/subscription/sub_1', {
    ...options,
    answers: {
      [read]: subscription,
      [preview]: next,
      [invoices]: { data: [invoice], has_more: true, total_count: 4 },
      ...answers,
    },
  })

/**
 * The screen's action and the sheet's confirmation carry the same name; the last match is the one
 * in the sheet.
 */
const press = (name: string) => fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!)

async function cancel(when: string) {
  fireEvent.press(await screen.findByRole('button', { name: 'Cancel subscription' }))
  fireEvent.press(await screen.findByRole('radio', { name: when }))
  press('Cancel subscription')
}

test.each(['classic', '2026'] as const)(
  'in the %s look, a subscription shows what it charges',
  async (look) => {
    const app = await open({ look })
    // $14.40 is the preview's `amount_due`, $18.00 is 2 × 900 before the coupon, and the date
    // after "since" is `start_date`, a day later than `created`.
    for (const text of [
      '$14.40 on Apr 2, 2026',
      'Mar 2, 2026 → Apr 2, 2026',
      '$18.00 / month since 1/2/2026',
      '20% off forever',
      'Ida',
    ]) {
      await screen.findByText(text)
    }
    expect(app.title()).toBe('2 × Bread')
    // The 4 comes from `total_count`, though only one invoice was served.
    fireEvent.press(screen.getByText('4 total'))
    expect(app.pathname()).toBe('/payments/invoices')
    expect(app.params()).toMatchObject({ subscriptionId: 'sub_1', totalCount: '4' })
  },
)

test('it ends with the period: the status follows, and nothing is charged next', async () => {
  // Only the update's answer says that the subscription ends; the read goes on serving the
  // unchanged one.
  const ending = { cancel_at_period_end: true, cancel_at: subscription.current_period_end }
  const app = await open({ answers: { [update]: { ...subscription, ...ending } } })
  await screen.findByText('$14.40 on Apr 2, 2026')
  await cancel('End of current period')
  await screen.findByText('Cancels Apr 2, 2026')
  expect(screen.queryByText('Next')).toBeNull()
  expect(app.requests(update)).toMatchObject([{ input: { cancel_at_period_end: true } }])
  expect(app.events('subscription.cancel.submitted')).toMatchObject([
    { object_id: 'sub_1', cancellation_date_option: 'end_of_billing_period' },
  ])
})

test('it ends at once: a new attempt after a lost answer has a new key, and the status is read again', async () => {
  const app = await open({ answers: { [remove]: loseConnection } })
  await cancel('Immediately')
  await waitFor(() => expect(app.toasts()).toHaveLength(1))
  // One read for opening and one after the lost answer, since the server may have cancelled all
  // the same.
  expect(app.requests(read)).toHaveLength(2)

  // Both routes change before the second attempt: the delete's answer carries no status, so
  // "Canceled" has to come from the read.
  app.serve({
    [remove]: { id: 'sub_1', object: 'subscription' },
    [read]: { ...subscription, status: 'canceled' },
  })
  await act(async () => jest.advanceTimersByTime(1000))
  await cancel('Immediately')
  await screen.findByText('Canceled')
  // Compares the headers as a whole, so the test does not depend on the name of the one that holds
  // the key.
  const [first, second] = app.requests(remove).map(({ headers }) => JSON.stringify(headers))
  expect(second).not.toBe(first)
  await waitFor(() => expect(screen.queryByText('Cancel subscription')).toBeNull())
})

test.each([
  [400, 'Canceled'],
  // Whoever has closed the password prompt is not asked again.
  [401, 'Active'],
])('after a refusal with %i, the status of a subscription that has ended is: %s', async (code, status) => {
  const app = await open()
  await screen.findByText('Active')
  const message = 'This subscription has ended already'
  // The read now says canceled, so a status still at Active shows that nothing was read again.
  app.serve({ [remove]: refuse(code, { message }), [read]: { ...subscription, status: 'canceled' } })
  await cancel('Immediately')
  await waitFor(() => expect(app.toasts()).toEqual([message]))
  expect(await screen.findByText(status)).toBeOnTheScreen()
})

test('a cancellation that needs approval opens the approval screen instead of a toast', async () => {
  // The same 400 as an ordinary refusal; `code` is what leads to the approval screen.
  const app = await open({ answers: { [remove]: refuse(400, { code: 'approval_required' }) } })
  await cancel('Immediately')
  await waitFor(() => expect(app.pathname()).toBe('/approvalConfirmation'))
  expect(app.toasts()).toEqual([])
})

test('cancelling needs the permission; a preview that fails leaves out the next charge', async () => {
  const app = await open({ rights: [], answers: { [preview]: refuse(400, { message: 'Nothing to bill' }) } })
  // Waits for the loaded screen, or the absence checks below would pass before anything had
  // rendered.
  await screen.findByText('Active')
  expect(screen.queryByText('Cancel subscription')).toBeNull()
  expect(screen.queryByText('Next')).toBeNull()
  expect(app.toasts()).toEqual([])
})

test('a failed load can be tried again', async () => {
  const app = await open({ answers: { [read]: refuse(500, { message: 'Down' }) } })
  const retry = await screen.findByRole('button', { name: 'Try again' })
  // Served before the press, so that the retry gets the subscription.
  app.serve({ [read]: subscription })
  fireEvent.press(retry)
  expect(await screen.findByText('Active')).toBeOnTheScreen()
})
