/*
 * Drives the payment flow through rendered screens, from the amount to a charge, an invoice or a
 * receipt, and checks the texts, requests and events that come of it. A typical test fills
 * `createPaymentStore`, opens a route with canned answers, presses buttons by their accessible
 * names and may swap the answers midway with `app.serve`. The store outlives a single test, so
 * `beforeEach` resets it and sets $12.50. Many cases turn on a lost answer: while the result of a
 * charge or an invoice is unknown, it has to be settled before money is asked for again.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import AsyncStorage from '@react-native-async-storage/async-storage'
import { Platform } from 'react-native'
import { router } from '@/navigation/router'
import { useZorvak as getPaymentSheet } from '@/platform/paymentSheet'
import type { PaymentSheetError } from '@/platform/paymentSheet.types'
import * as accountPredicates from '@/session/access/accountPredicates'
import { setFlagOverride } from '@/session/access/flagOverrides'
import { resetSessionState } from '@/session/provider/sessionResets'
import { addReader, readerAnswers } from '@/testing/addReader'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { chargingAccount, lostAnswer, serveSheet } from '@/testing/takePayments'
import { openDatePicker } from '@/ui/filters/date/openDatePicker'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'
import { loseConnection, refuse } from '@wisp/data/testing'

// With the picker mocked, a test decides which date is picked and can read the options the screen
// passed in.
jest.mock('@/ui/filters/date/openDatePicker', () => ({ openDatePicker: jest.fn() }))

/**
 * These keys serve twice: they select the canned answer in `answers` and `serve`, and they select
 * the recorded calls in `app.requests`.
 */
const create = 'POST /v1/payment_intents'
const read = 'GET /v1/payment_intents/:intent'
const cancel = 'POST /v1/payment_intents/:intent/cancel'
const send = 'POST /ajax/invoices/create_invoice_payment'
const resend = 'POST /ajax/emails/resend_receipt'

/**
 * The id comes back in the read answers, the cancel input and the success event, which lets a test
 * tell this payment from a later 'pi_2'.
 */
const intent = { id: 'pi_1', object: 'payment_intent', client_secret: 'pi_1_secret_1' }
const ida = { id: 'cus_1', name: 'Ida', email: 'ida@example.com' }

/**
 * The options are spread last, so an `account` given by a test replaces `chargingAccount` as a
 * whole here. A test that changes one field has to spread the default account itself.
 */
const open = (address: `/createPayment${string}`, options: ScreenOptions = {}) =>
  renderScreen(address, { account: chargingAccount, ...options })

/**
 * Throws at once if the button is missing, so it suits only what is already rendered. `press`
 * waits for the button instead.
 */
const button = (name: string | RegExp) => screen.getByRole('button', { name })
/**
 * The async `act` lets the state updates and promise callbacks that the press sets off run before
 * the test goes on.
 */
const press = async (name: string | RegExp) => {
  const found = await screen.findByRole('button', { name })
  await act(async () => fireEvent.press(found))
}

/**
 * Unlike `lostAnswer`, this error and `declined` settle the matter: their own message is expected
 * even when the payment cannot be read afterwards.
 */
const refused: PaymentSheetError = {
  code: 'Failed',
  type: 'rate_limit_error',
  message: 'Too many requests.',
}
const declined: PaymentSheetError = { code: 'Failed', type: 'card_error', message: 'Your card was declined.' }

// The order matters: the store registers its reset for session changes, so the amount and the
// currency are set after the sign-out. The amount is in minor units, so 12_50 is $12.50.
beforeEach(async () => {
  await AsyncStorage.clear()
  resetSessionState('signOut')
  createPaymentStore.setAmount(12_50)
  createPaymentStore.setCurrency('usd')
})
// Also puts back `Platform.OS` and the account predicate, which single tests replace.
afterEach(() => jest.restoreAllMocks())

test('the amount comes first, and its currency is stored even if nobody chose one', async () => {
  // Drops the 'usd' from `beforeEach`, so that the account's default currency decides. Without an
  // amount, Continue stays disabled.
  createPaymentStore.reset()
  const app = await open('/createPayment', { account: { ...chargingAccount, default_currency: 'eur' } })
  expect(await screen.findByText('EUR')).toBeOnTheScreen()
  expect(button('Continue')).toBeDisabled()
  act(() => createPaymentStore.setAmount(900))
  await press('Continue')
  expect(app.pathname()).toBe('/createPayment/chooseMethod')
  expect(createPaymentStore.getCurrency()).toBe('eur')
  expect(app.events('create_payment.amount_next_clicked')).toMatchObject([
    { currency_code: 'EUR', amount: 900 },
  ])
})

test('a customer chosen by mistake can be removed', async () => {
  createPaymentStore.setCustomer(ida)
  const app = await open('/createPayment')
  await press('Remove customer')
  await press('+ Add customer')
  expect(app.pathname()).toBe('/createPayment/chooseCustomer')
  expect(createPaymentStore.getCustomerId()).toBeUndefined()
})

test('another currency keeps the number that was typed and not its minor units', async () => {
  const supported = {
    ...chargingAccount,
    default_currency: 'usd',
    supported_presentment_currencies: ['usd', 'jpy'],
  }
  await open('/createPayment', { account: supported })
  await press('USD')
  fireEvent.press(await screen.findByRole('radio', { name: /JPY/ }))
  // Yen have no minor units, so the typed 12.50 is rounded to 13 and stored as 13, not as 1250.
  // Going back to dollars shows 12.50 and not 13.00, so the typed number has to survive the
  // rounding.
  expect(await screen.findByLabelText('Amount in JPY')).toHaveDisplayValue('13')
  expect(createPaymentStore.getAmount()).toBe(13)
  await press('JPY')
  fireEvent.press(await screen.findByRole('radio', { name: /USD/ }))
  expect(await screen.findByLabelText('Amount in USD')).toHaveDisplayValue('12.50')
})

test('after a reload, the choice of the method leads back to the amount', async () => {
  // An empty store is what a reload leaves behind. Without an amount there is nothing to charge,
  // so the route has to redirect.
  createPaymentStore.reset()
  const app = await open('/createPayment/chooseMethod')
  await waitFor(() => expect(app.pathname()).toBe('/createPayment'))
})

test('a card is charged once for two taps, for the customer in the store', async () => {
  serveSheet()
  createPaymentStore.setCustomer(ida)
  const app = await open('/createPayment/chooseMethod', { answers: { [create]: intent } })
  await press('Add card')
  await screen.findByText('Visa 1881')
  const charge = button('Charge $12.50')
  // Both presses share one `act`, so the second can arrive before a render has disabled the
  // button. `toMatchObject` also compares the length of an array, so a second create request would
  // fail the check below.
  await act(async () => [fireEvent.press(charge), fireEvent.press(charge)])
  await screen.findByText("We've processed your charge for $12.50.")
  expect(app.requests(create)).toMatchObject([
    { input: { amount: 12_50, currency: 'usd', customer: 'cus_1' } },
  ])
  expect(app.events('create_payment.success')).toMatchObject([
    { payment_type: 'card_payment', payment_object_id: 'pi_1' },
  ])
  expect([createPaymentStore.getWasSuccessful(), createPaymentStore.getPaymentObjectId()]).toEqual([
    true,
    'pi_1',
  ])
  // Going back from the result leaves the flow altogether, instead of returning to a screen where
  // the same amount could be charged again.
  await act(async () => router.back())
  expect(app.pathname()).toBe('/home')
})

test('a right that is lost during a charge does not hide what came of it', async () => {
  serveSheet()
  // Holds the resolver of the pending create request, so that the right can be taken away while
  // the charge is still under way.
  let answer: (created: object) => void = () => undefined
  // Invoices are switched off as well, so that the right to create invoices cannot be what keeps
  // the flow open.
  const paymentsOnly = { ...chargingAccount.payment_permissions, invoice_creation_enabled: false }
  await open('/createPayment/chooseMethod', {
    account: { payment_permissions: paymentsOnly },
    answers: { [create]: () => new Promise<object>((resolve) => (answer = resolve)) },
  })
  await press('Add card')
  await press('Charge $12.50')
  jest.spyOn(accountPredicates, 'getCanCreatePayment').mockReturnValue(false)
  // Any override makes the app work out the rights anew.
  await act(() => setFlagOverride('acct_test', 'any', true))
  await act(async () => answer(intent))
  expect(await screen.findByText("We've processed your charge for $12.50.")).toBeOnTheScreen()
})

// Each row gives the sheet's error, the answer to the read that follows, and the expected text.
// After a lost answer the read decides: 'succeeded' counts as paid, 'canceled' as failed, and
// 'requires_payment_method' stays open and brings the warning. In the last two rows the read would
// fail, yet the sheet's own message is shown.
test.each([
  [
    'was paid all the same',
    lostAnswer,
    { id: 'pi_1', status: 'succeeded' },
    "We've processed your charge for $12.50.",
  ],
  ['was canceled', lostAnswer, { id: 'pi_1', status: 'canceled' }, 'No connection'],
  [
    'has not been paid yet',
    lostAnswer,
    { id: 'pi_1', status: 'requires_payment_method' },
    /Check your payments before you charge again/,
  ],
  ['was declined', declined, loseConnection, 'Your card was declined.'],
  ['was refused for now', refused, loseConnection, 'Too many requests.'],
])('a failed confirmation of a payment that %s', async (_name, error, status, text) => {
  serveSheet(error)
  await open('/createPayment/chooseMethod', { answers: { [create]: intent, [read]: status } })
  await press('Add card')
  await press('Charge $12.50')
  expect(await screen.findByText(text)).toBeOnTheScreen()
})

test('a payment that a lost connection kept from being created fails in plain words', async () => {
  serveSheet()
  // Here the create request itself is lost, so the screen has no payment id to read back.
  await open('/createPayment/chooseMethod', { answers: { [create]: loseConnection } })
  await press('Add card')
  await press('Charge $12.50')
  expect(await screen.findByText(/^A network error occurred/)).toBeOnTheScreen()
})

test('while nobody knows whether a payment was made, no other one is', async () => {
  serveSheet(lostAnswer)
  const app = await open('/createPayment/chooseMethod', {
    answers: { [create]: intent, [read]: loseConnection },
  })
  await press('Add card')
  await press('Charge $12.50')
  await screen.findByText(/Check your payments before you charge again/)
  await act(async () => router.back())
  // The first read failed, so the result is still open when the user returns. Now the read says
  // 'succeeded', and the second press has to find that out before it creates anything.
  app.serve({ [read]: { id: 'pi_1', status: 'succeeded' } })
  await press('Charge $12.50')
  await screen.findByText(/^Your earlier charge of \$12.50 went through/)
  // The ordinary success title must be absent, because this press charged nothing.
  expect(screen.queryByText('Payment successful')).toBeNull()
  expect(app.requests(create)).toHaveLength(1)
})

test('a payment that was made after all is not asked for again by an invoice, which needs a customer', async () => {
  serveSheet(lostAnswer)
  const app = await open('/createPayment/chooseMethod', {
    answers: { [create]: intent, [read]: loseConnection },
  })
  await press('Add card')
  await press('Charge $12.50')
  await screen.findByText(/Check your payments before you charge again/)
  await act(async () => router.back())
  app.serve({ [read]: { id: 'pi_1', status: 'succeeded' } })
  await press(/^Invoice/)
  // The customer is added only now, because sending stays disabled without one.
  act(() => createPaymentStore.setCustomer(ida))
  await press('Send invoice')
  await screen.findByText(/^Your earlier charge of \$12.50 went through/)
  // The earlier charge turned out to be paid, so an invoice would have asked for the same money
  // twice.
  expect(app.requests(send)).toEqual([])
})

test('a payment that never arrived is canceled before the next one is made', async () => {
  serveSheet(lostAnswer)
  const unpaid = { id: 'pi_1', status: 'requires_payment_method' }
  const app = await open('/createPayment/chooseMethod', {
    answers: { [create]: intent, [read]: unpaid, [cancel]: intent },
  })
  await press('Add card')
  await press('Charge $12.50')
  await screen.findByText(/Check your payments before you charge again/)
  await act(async () => router.back())
  // Leaving the failure screen cancels nothing. The open payment is dealt with only when the next
  // charge starts.
  expect(app.requests(cancel)).toEqual([])
  // The answers change at the moment of the cancel request: from then on the read says 'canceled'
  // and create returns 'pi_2'. This mimics a server on which the old payment is out of the way
  // only after the cancellation.
  app.serve({
    [cancel]: () => {
      app.serve({ [read]: { ...unpaid, status: 'canceled' }, [create]: { ...intent, id: 'pi_2' } })
      return intent
    },
  })
  await press('Charge $12.50')
  await screen.findByText("We've processed your charge for $12.50.")
  expect(app.requests(cancel)).toMatchObject([{ input: { intent: 'pi_1' } }])
  // The headers are compared as a whole. The second create must not look like a repeat of the
  // first, since it stands for a new payment.
  const [first, second] = app.requests(create).map(({ headers }) => headers)
  expect(second).not.toEqual(first)
})

test('after a payment that the server canceled, the next charge creates another one', async () => {
  serveSheet(lostAnswer)
  // The read already says 'canceled', so the matter is settled at the first failure and the next
  // charge can go ahead with fresh headers.
  const app = await open('/createPayment/chooseMethod', {
    answers: { [create]: intent, [read]: { id: 'pi_1', status: 'canceled' } },
  })
  await press('Add card')
  await press('Charge $12.50')
  await screen.findByText('No connection')
  await act(async () => router.back())
  await press('Charge $12.50')
  await screen.findByText("We've processed your charge for $12.50.")
  const [first, second] = app.requests(create).map(({ headers }) => headers)
  expect(second).not.toEqual(first)
})

test('the card sheet opens once for two taps, and not after the screen has closed', async () => {
  serveSheet()
  const { initPaymentSheet, presentPaymentSheet } = getPaymentSheet()
  await open('/createPayment/chooseMethod')
  const add = await screen.findByRole('button', { name: 'Add card' })
  // As with the charge, both presses come in one `act`, ahead of any render that could disable the
  // button.
  await act(async () => [fireEvent.press(add), fireEvent.press(add)])
  expect(presentPaymentSheet).toHaveBeenCalledTimes(1)

  // `start` finishes the preparation of the sheet on demand. The screen is closed in between, so
  // the count must stay at 1 even though the preparation succeeds.
  let start = () => undefined as void
  jest
    .mocked(initPaymentSheet)
    .mockImplementation(() => new Promise((resolve) => (start = () => resolve({}))))
  await press('Visa 1881')
  await act(async () => router.back())
  await act(async () => start())
  expect(presentPaymentSheet).toHaveBeenCalledTimes(1)
})

test('a tap that was canceled too late may have paid, and is read before the next one', async () => {
  // The reader's methods report a failure in the resolved value and do not reject. The code
  // doubles as the message here.
  const refuseWith = (code: string) => async () => ({ error: { code, message: code } })
  // Confirming ends as canceled, but the cancellation gets no answer and neither does the read, so
  // the card may have been charged all the same.
  const { createPaymentIntent } = addReader({
    confirmPaymentIntent: refuseWith('CANCELED'),
    cancelPaymentIntent: refuseWith('ZORVAK_API_CONNECTION_ERROR'),
  })
  const app = await open('/createPayment/chooseMethod', {
    answers: { ...readerAnswers, [read]: loseConnection },
  })
  await screen.findByText('Ready to take a card')
  await press('Charge $12.50')
  await screen.findByText(/Check your payments before you charge again/)
  await act(async () => router.back())
  app.serve({ [read]: { id: 'pi_1', status: 'succeeded' } })
  await press('Charge $12.50')
  await screen.findByText(/^Your earlier charge of \$12.50 went through/)
  // With a reader, the payment is created through the reader's own method, so that mock is counted
  // instead of the create requests.
  expect(createPaymentIntent).toHaveBeenCalledTimes(1)
})

test('a payment that needs an approval opens its screen, and not the failure', async () => {
  serveSheet()
  // This error code leads to the approval screen instead of the failure screen, while the failure
  // event is still reported with the server's message.
  const app = await open('/createPayment/chooseMethod', {
    answers: { [create]: refuse(400, { code: 'approval_required', message: 'This needs approval.' }) },
  })
  await press('Add card')
  await press('Charge $12.50')
  await screen.findByText('Approval request submitted')
  expect(app.pathname()).toBe('/createPayment/approvalConfirmation')
  expect(app.events('create_payment.failure')).toMatchObject([{ error_message: 'This needs approval.' }])
})

test('a build without a card entry or a reader says so, and invoices work', async () => {
  // Neither `serveSheet` nor `addReader` is called, so the app has no way to take a card. Charging
  // stays disabled, and only the invoice path can be completed.
  const app = await open('/createPayment/chooseMethod')
  expect(await screen.findByText('Tap to Pay is not supported in this app configuration.')).toBeOnTheScreen()
  await press('Add card')
  await waitFor(() => expect(app.toasts()).toEqual(["This version of the app can't take card details."]))
  expect(button('Charge $12.50')).toBeDisabled()
  await press(/^Invoice/)
  expect(button('Send invoice')).toBeDisabled()
  // Sending needs a customer with an email address: with no customer or a null address it is
  // disabled, and with Ida it is enabled.
  act(() => createPaymentStore.setCustomer({ ...ida, email: null }))
  expect(screen.getByText(/This customer has no email address/)).toBeOnTheScreen()
  expect(button('Send invoice')).toBeDisabled()
  act(() => createPaymentStore.setCustomer(ida))
  expect(button('Send invoice')).toBeEnabled()
})

test("an invoice's due date is shown, picked and counted in the business's time zone", async () => {
  // Months count from 0, so this is noon on January 5 in the device's time zone.
  jest.mocked(openDatePicker).mockResolvedValueOnce(new Date(2027, 0, 5, 12))
  // In Madrid, where the business is, January 2 has begun.
  const app = await open('/createPayment', {
    now: new Date('2027-01-01T23:30Z'),
    answers: { [send]: loseConnection },
  })
  act(() => {
    createPaymentStore.reset()
    createPaymentStore.setAmount(12_50)
    createPaymentStore.setCustomer(ida)
  })
  await press('Continue')
  await press(/^Invoice/)
  await press('Due date, Feb 1, 2027')
  // The earliest day is January 2, the current day in Madrid, and the default is 30 days later,
  // February 1. Picking January 5 gives 5 - 2 = 3 days until due. Counted from January 1, the UTC
  // date, it would be 4.
  const [picker] = jest.mocked(openDatePicker).mock.lastCall ?? []
  const shown = [picker?.minimumDate, picker?.initialDate].map((day) => day?.toDateString())
  expect(shown).toEqual(['Sat Jan 02 2027', 'Mon Feb 01 2027'])
  expect(await screen.findByText('Jan 5, 2027')).toBeOnTheScreen()
  await press('Send invoice')
  expect(app.requests(send)).toMatchObject([{ input: { days_until_due: 3 } }])
})

test('an invoice whose answer was lost is asked for again, even after going back', async () => {
  createPaymentStore.setCustomer(ida)
  const app = await open('/createPayment', { answers: { [send]: loseConnection } })
  await press('Continue')
  await press(/^Invoice/)
  await press('Send invoice')
  await screen.findByText(/The invoice for \$12.50 may have been sent/)
  await act(async () => router.back())
  // Everything the invoice depends on changes after the lost answer. The retry still has to show
  // and send the first values, because that invoice may already exist.
  act(() => {
    createPaymentStore.setAmount(99_00)
    createPaymentStore.setCustomer({ ...ida, id: 'cus_2', name: 'Bob' })
    createPaymentStore.setInvoiceDueDate(new Date(2031, 0, 9))
  })
  await press('Continue')
  await screen.findByText(/The invoice for \$12.50 may have been sent/)
  // Runs before the retry and again while it is pending, so the new values must not show through
  // at either point.
  const expectWhatIsSent = () => {
    expect(screen.getByText('Ida')).toBeOnTheScreen()
    expect(screen.getByLabelText('$12.50')).toBeOnTheScreen()
    expect(screen.queryByText(/2031/)).toBeNull()
  }
  expectWhatIsSent()
  // A card charge now could take the money a second time if the invoice did go out.
  expect(button(/^Card/)).toBeDisabled()
  // Keeps the second request pending, so that the screen can be checked while it waits.
  let answer: (invoice: object) => void = () => undefined
  app.serve({ [send]: () => new Promise<object>((resolve) => (answer = resolve)) })
  await press('Send invoice')
  expectWhatIsSent()
  await act(async () =>
    answer({ id: 'in_1', total: 12_50, currency: 'usd', customer: { ...ida, object: 'customer' } }),
  )
  await screen.findByText('Invoice for $12.50 sent to ida@example.com.')
  expect(screen.queryByText('Send receipt')).toBeNull()
  // No due date had been chosen at the first attempt, so it carries the default of 30 days.
  const [first, second] = app.requests(send)
  expect(first?.input).toMatchObject({
    customer: 'cus_1',
    amount: 12_50,
    currency: 'usd',
    days_until_due: 30,
  })
  // Input and headers both have to be equal, so that the server can recognize the retry as the
  // same request and not as a second invoice.
  expect([second?.input, second?.headers]).toEqual([first?.input, first?.headers])
})

test('the customer’s page shows an invoice whose answer was lostAnswer, so that nobody sends it again', async () => {
  // The list starts empty and has been loaded before the invoice is sent, so the page holds a
  // result that becomes outdated.
  const list = 'GET /v1/invoices'
  const none = { data: [], has_more: false }
  const app = await renderScreen('/payments/customer/cus_1', {
    account: chargingAccount,
    alsoMount: ['/createPayment'],
    answers: {
      'GET /v1/customers/:customer': { ...ida, object: 'customer', created: 1 },
      'GET /ajax/payment_intents_with_legacy_charges': none,
      'GET /v1/payment_methods': none,
      'GET /v1/subscriptions': none,
      [list]: none,
      [send]: loseConnection,
    },
  })
  await screen.findByText('No invoices')
  createPaymentStore.setCustomer(ida)
  await act(async () => router.push('/createPayment/chooseMethod'))
  await press(/^Invoice/)
  await press('Send invoice')
  await screen.findByText(/The invoice for \$12.50 may have been sent/)
  const invoice = { id: 'in_1', total: 12_50, currency: 'usd', created: 1, customer: 'cus_1' }
  // The server made the invoice although its answer was lost. The page must load the list again
  // after a failed send too, not just after a success.
  app.serve({ [list]: { data: [invoice], has_more: false } })
  // Goes back until the customer's page is reached, at most three times, so the test does not
  // depend on how many screens lie between.
  for (let steps = 0; steps < 3 && app.pathname() !== '/payments/customer/cus_1'; steps++)
    await act(async () => router.back())
  expect(await screen.findByText('$12.50')).toBeOnTheScreen()
  expect(screen.queryByText('No invoices')).toBeNull()
})

test('a refused invoice keeps everything and says why', async () => {
  createPaymentStore.setCustomer(ida)
  // A 400 is a definite answer, unlike a lost one, so nothing has to be settled first and the
  // invoice can be sent again at once.
  const app = await open('/createPayment/chooseMethod', {
    answers: { [send]: refuse(400, { code: 'amount_too_small', message: 'Too small.' }) },
  })
  await press(/^Invoice/)
  await press('Send invoice')
  await waitFor(() => expect(app.toasts()).toEqual(['Too small.']))
  expect(button('Send invoice')).toBeEnabled()
})

// Each row gives a way to leave the invoice and the step that does it. The message is first
// awaited on screen, so its absence afterwards means that it was taken away.
test.each([
  ['another method is chosen', () => press(/^Card/)],
  ['the flow closes', async () => act(async () => router.dismissTo('/home'))],
])('the message of a refused invoice goes when %s', async (_when, leave) => {
  createPaymentStore.setCustomer(ida)
  await open('/createPayment/chooseMethod', { answers: { [send]: refuse(400, { message: 'No.' }) } })
  await press(/^Invoice/)
  await press('Send invoice')
  await screen.findByText('No.')
  await leave()
  await waitFor(() => expect(screen.queryByText('No.')).toBeNull())
})

test('a receipt goes to a valid address only, trimmed, and can be sent again after a failure', async () => {
  const app = await renderScreen(
    '/sendReceipt?paymentType=charge&paymentId=ch_1&amount=1250&currency=usd&prefilledEmail=ada@x',
    { answers: { [resend]: refuse(400, { code: 'bad_request' }) } },
  )
  const field = await screen.findByLabelText('Email')
  // The prefilled 'ada@x' does not count as valid, so the button is disabled from the start. The
  // error text is checked once the field has lost focus.
  expect(button('Send receipt for $12.50')).toBeDisabled()
  fireEvent(field, 'blur')
  expect(screen.getByText('Please enter a valid email address')).toBeOnTheScreen()
  fireEvent.changeText(field, ' ada@example.com ')
  await press('Send receipt for $12.50')
  await waitFor(() => expect(app.toasts()).toEqual(['Failed to send receipt']))
  app.serve({ [resend]: {} })
  await press('Send receipt for $12.50')
  await screen.findByText('A receipt was sent to ada@example.com')
  // The address is sent without the spaces typed around it. The retry repeats the headers of the
  // failed attempt, which marks it as the same receipt.
  const [first, second] = app.requests(resend)
  expect(first?.input).toMatchObject({ charge: 'ch_1', email_to: ['ada@example.com'] })
  expect(second?.headers).toEqual(first?.headers)
})

// The last column is the number of 'create_payment.closed' events: the close icon reports one, and
// Done reports none.
test.each([
  ['the close icon of iOS', 'Close', 1],
  ['Done', 'Done', 0],
])('%s leaves the flow from "Receipt sent"', async (_name, label, reports) => {
  jest.replaceProperty(Platform, 'OS', 'ios')
  const app = await open('/createPayment/receiptSent?email=ada@example.com')
  await press(label)
  expect(app.pathname()).toBe('/home')
  expect(app.events('create_payment.closed')).toHaveLength(reports)
})

test('a receipt that is sent after the screen has closed opens nothing', async () => {
  // Keeps the resend request open until the screen is gone, so that its success arrives with
  // nobody waiting for it.
  let answer: (response: object) => void = () => undefined
  const app = await renderScreen(
    '/sendReceipt?paymentType=charge&paymentId=ch_1&prefilledEmail=ada@example.com',
    { answers: { [resend]: () => new Promise((resolve) => (answer = resolve)) } },
  )
  await press('Send receipt')
  await act(async () => router.back())
  await act(async () => answer({}))
  // Lets a second of timers run, so that a delayed navigation would show before the path is
  // checked.
  await act(async () => jest.advanceTimersByTime(1000))
  expect(app.pathname()).toBe('/home')
})
