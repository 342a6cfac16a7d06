/*
 * Opens the invoice routes with prepared server answers and works the screens as a user would, by
 * label, role and text. Answers are keyed by method and path; the same keys later retrieve the
 * requests that were sent. `app.serve` swaps an answer midway, so a test can tell a fresh read
 * from what was already on screen. Tests that go through the menu must wait for the invoice first,
 * which `choose` does.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { checkScanStore } from '@/ui/records/check/checkScanStore'
import { loseConnection, refuse } from '@wisp/data/testing'

const read = 'GET /v1/invoices/:invoice'
const payments = 'GET /v1/invoices/:invoice/payments'
const pay = 'POST /v1/invoices/:invoice/pay'
const cancel = 'POST /v1/invoices/:invoice/void'
const send = 'POST /v1/invoices/:invoice/send'

const ida = { id: 'cus_1', object: 'customer', created: 1, name: 'Ida', email: 'ida@example.com' }
/**
 * The amounts add up: 10,000 before tax plus 2,000 tax is 12,000, and less 500 of applied balance
 * and 1,500 paid leaves 10,000. The null and empty fields are there to reach the fallbacks for a
 * missing date, description and quantity.
 */
const invoice = {
  id: 'in_1',
  object: 'invoice',
  status: 'open',
  number: 'INV-7',
  created: 1_600_000_000,
  finalized_at: null,
  currency: 'usd',
  customer: ida,
  collection_method: 'send_invoice',
  hosted_invoice_url: 'https://pay.example.com/in_1',
  total: 12_000,
  total_excluding_tax: 10_000,
  tax: 2000,
  applied_balance: -500,
  amount_paid: 1500,
  amount_remaining: 10_000,
  lines: { data: [{ id: 'il_1', description: '', amount: 10_000, currency: 'usd', quantity: null }] },
  subscription: { id: 'sub_1', status: 'trialing', description: null },
}
const part = { object: 'invoice_payment', created: 1, currency: 'usd', amount_requested: 1500 }
const parts = (...data: object[]) => ({ data, has_more: true })

/**
 * Answers given by a test are spread last, so they replace the defaults for the same route.
 */
const open = ({ answers, ...options }: ScreenOptions = {}, query = '') =>
  renderScreen(`/payments/invoice/in_1${query}`, {
    ...options,
    answers: { [read]: invoice, [payments]: parts({ ...part, id: 'inpay_1' }), ...answers },
  })

/**
 * "Summary" is rendered only once the invoice is there, so waiting for it ensures that the actions
 * have an invoice to work on. The pattern accepts both menu labels because tests run in more than
 * one look.
 */
async function choose(action: string) {
  await screen.findByText('Summary')
  fireEvent.press(screen.getByLabelText(/^(Open menu|More actions)$/))
  fireEvent.press(await screen.findByText(action))
}
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
/**
 * Serialises all headers of a request, so two requests match only if no header differs.
 */
const keysOf = (requests: { headers: unknown }[]) => requests.map(({ headers }) => JSON.stringify(headers))

test('an invoice shows how it adds up, and its related objects', async () => {
  const app = await open({}, '?amount=12000&currency=usd')
  // The title reads the same from the route's 12000 and from the loaded total, so it does not
  // change when the invoice arrives.
  expect(app.title()).toBe('$120.00 invoice')
  await screen.findByText('No description × 1')
  // In order of the fixture's fields, "-$5.00" is the applied balance, "-$15.00" the amount paid
  // and "$20.00" the tax. The lone "-" is the missing finalisation date, and "$15.00" is the
  // payment's own row.
  for (const text of ['-$5.00', '-$15.00', '$20.00', 'sub_1', 'Trialing', 'ida@example.com', '-', '$15.00']) {
    expect(screen.getAllByText(text)).not.toHaveLength(0)
  }
  fireEvent.press(screen.getByText('View all'))
  expect(app.pathname()).toBe('/payments/invoice/in_1/payments')
})

test.each([
  ['classic', 'Confirm'],
  ['2026', 'Apply'],
] as const)('in the %s look, a refused change keeps its sheet open and says why', async (look, confirm) => {
  const app = await open({ look, answers: { [cancel]: refuse(400, { message: 'Already paid' }) } })
  await choose('Change status')
  fireEvent.press(await screen.findByRole('radio', { name: 'Void invoice' }))
  press(confirm)
  // The second press comes before the answer to the first and must send nothing: the total of two
  // requests below includes the later retry.
  press(confirm)
  await waitFor(() => expect(app.toasts()).toEqual(['Already paid']))
  expect(screen.getByRole('radio', { name: 'Void invoice' })).toBeChecked()

  press(confirm)
  await waitFor(() => expect(app.requests(cancel)).toHaveLength(2))
  const [first, second] = keysOf(app.requests(cancel))
  // The retry after a refusal repeats the headers of the first attempt exactly.
  expect(second).toBe(first)
  expect(app.events('invoice.update_status.submitted')).toEqual([])
})

test('marking as paid closes the sheet and reads the invoice and its payments again', async () => {
  const paid = { status: 'paid', paid: true, amount_paid: 12_000, amount_remaining: 0 }
  const app = await open({ now: 5_500, answers: { [pay]: { id: 'in_1', object: 'invoice', ...paid } } })
  await choose('Change status')
  // Swapped only after the invoice has loaded as open, so "Paid" can appear only through a new
  // read.
  app.serve({ [read]: { ...invoice, ...paid } })
  fireEvent.press(await screen.findByRole('radio', { name: 'Mark as paid' }))
  press('Confirm')
  await waitFor(() => expect(app.toasts()).toEqual(['Status changed']))
  await screen.findByText('Paid')
  await waitFor(() => expect(screen.queryByText('Mark as paid')).toBeNull())
  expect(app.requests(pay)).toMatchObject([{ input: { paid_out_of_band: true } }])
  // Two reads each: one on opening, one after the change.
  expect([read, payments].map((name) => app.requests(name).length)).toEqual([2, 2])
  expect(app.events('invoice.update_status.submitted')).toMatchObject([{ object_id: 'in_1', status: 'paid' }])
  press('Open menu')
  // A paid invoice no longer offers a change of status.
  expect(screen.queryByText('Change status')).toBeNull()
})

test('after a lost answer, the invoice is read again', async () => {
  const app = await open({ answers: { [cancel]: loseConnection } })
  await choose('Change status')
  // The change did take effect on the server although its answer was lost; only reading again can
  // reveal that.
  app.serve({ [read]: { ...invoice, status: 'void' } })
  fireEvent.press(await screen.findByRole('radio', { name: 'Void invoice' }))
  press('Confirm')
  await screen.findByText('Void')
  expect(app.toasts()).toHaveLength(1)
})

test('a reminder goes to the customer’s own address, and to nobody without one', async () => {
  const app = await open({ answers: { [send]: { id: 'in_1', object: 'invoice', status: 'open' } } })
  await choose('Send reminder')
  await screen.findByText('Send to')
  press('Send')
  await waitFor(() => expect(app.toasts()).toEqual(['Reminder sent']))
  expect(app.events('invoice.send_reminder.submitted')).toMatchObject([{ number_emails: 1, number_cc: 0 }])

  // The address is removed on the server, so the sheet must use the refreshed invoice and not the
  // one it had before.
  app.serve({ [read]: { ...invoice, customer: { ...ida, email: null } } })
  await app.pullToRefresh()
  await choose('Send reminder')
  await screen.findByText('This customer has no email address.')
  press('Send')
  // Leaves time for an unwanted request to go out before counting; the one request found is the
  // earlier reminder.
  await act(async () => jest.advanceTimersByTime(100))
  expect(app.requests(send)).toHaveLength(1)
})

test('"Submit check" hands what remains over to the check scan', async () => {
  const payment_permissions = {
    payment_acceptance_status: 'enabled',
    tap_to_pay_status: 'unknown',
    invoice_creation_enabled: true,
    payment_link_sharing_enabled: true,
    refund_creation_enabled: true,
    payout_creation_enabled: true,
  } as const
  // The flag and the account's permissions are set together before looking for the action.
  const app = await open({
    flags: ['enable_payment_method_api_check_scan'],
    account: { payment_permissions },
  })
  fireEvent.press(await screen.findByText('Submit check'))
  expect(app.pathname()).toBe('/checkScan/guidance')
  expect(checkScanStore.getState()).toMatchObject({
    amount: 10_000,
    currency: 'usd',
    invoiceContext: { id: 'in_1', customerId: 'cus_1' },
  })
})

test('a failed load can be tried again', async () => {
  const app = await open({ answers: { [read]: refuse(500, { message: 'Down' }) } })
  await screen.findByText('Invoice failed to load')
  // With no invoice to show, the error takes the place of the content, so a toast would say it
  // twice.
  expect(app.toasts()).toEqual([])
  app.serve({ [read]: invoice })
  press('Try again')
  expect(await screen.findByText('Summary')).toBeOnTheScreen()
})

test('a row of the payments list opens the payment that brought the money', async () => {
  const app = await renderScreen('/home/invoice/in_1/payments', {
    answers: {
      [payments]: {
        data: [
          { ...part, id: 'inpay_1', payment: { payment_intent: 'pi_1' } },
          { ...part, id: 'inpay_2', amount_requested: 900, payment: { payment_record: 'pr_1' } },
        ],
        has_more: false,
      },
    },
  })
  // This row has a payment record and no payment intent, so its id comes from the second choice,
  // `pr_1`. The path also stays under `/home`, where the list was opened.
  fireEvent.press(await screen.findByText('$9.00'))
  expect(app.pathname()).toBe('/home/payment/pr_1')
  expect(app.requests(payments)).toMatchObject([{ input: { limit: '20' } }])
})
