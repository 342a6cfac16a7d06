/*
 * Checks that a payment equal to an earlier one, whose end is unclear or was never seen, is sent
 * only after the user confirms it. The charge tests lose or outlive a $4.50 charge, open the flow
 * again and count what the next sale sends. The payout and send tests unmount the app during a
 * request and render it anew, so the question has to come from something that outlives the
 * screens. The last group does this with a success that arrives in the background.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import { router } from '@/navigation/router'
import { closeAllScreens } from '@/navigation/routeToWithoutBackstack'
import { resetSessionState } from '@/session/provider/sessionResets'
import { details, openReview } from '@/testing/openPayoutReview'
import { renderScreen } from '@/testing/renderScreen'
import { chargingAccount, lostAnswer, serveSheet } from '@/testing/takePayments'
import { createPaymentStore, type PaymentCustomer } from '@/ui/records/payment/createPaymentStore'
import { loseConnection, type TestAnswers } from '@wisp/data/testing'

/**
 * These names key the served answers and also select the calls that `app.requests` returns, so
 * both have to use the same string.
 */
const charge = 'POST /v1/payment_intents'
const read = 'GET /v1/payment_intents/:intent'
const invoice = 'POST /ajax/invoices/create_invoice_payment'
const send = 'v2CreateOutboundPayment'
const payOut = 'POST /v1/payouts'

const ida = { id: 'cus_1', name: 'Ida', email: 'ida@example.com' }
const bob = { id: 'cus_2', name: 'Bob', email: 'bob@example.com' }
/**
 * `pi_1` is the first, unclear charge; the sale after it gets `pi_2`.
 */
const statusIs = (status: string) => ({ [read]: { id: 'pi_1', status } })
/**
 * Never settles, so just a time limit or the closing of the step can end the wait.
 */
const hangs = () => new Promise<never>(() => undefined)
const day = 86_400_000

/**
 * Takes the last match: while the dialog is open, that is the step's own button and not the
 * dialog's.
 */
const press = async (name: string | RegExp) =>
  fireEventAsync.press((await screen.findAllByRole('button', { name })).at(-1)!)

/** The dialog repeats the label of the step's own button, which follows it. */
const answer = async (question: RegExp, name: string) => {
  // A charge is read first, for up to 5 s.
  await screen.findByText(question, {}, { timeout: 6000 })
  // The first match is the dialog's, the opposite of what `press` takes.
  await fireEventAsync.press(screen.getAllByRole('button', { name })[0]!)
  expect(screen.queryByText(question)).toBeNull()
}

beforeEach(() => resetSessionState('signOut'))
// Also removes the spy on `AppState` that the last group installs.
afterEach(() => jest.restoreAllMocks())

/**
 * Amounts are in cents: 4_50 is $4.50.
 */
type Sale = { amount?: number; customer?: PaymentCustomer; method?: 'Card' | 'Invoice' }

/** Opens the flow anew, as for the next customer, and presses its last button. */
async function sell({ amount = 4_50, customer, method = 'Card' }: Sale) {
  // Leaves the previous sale's screens first. The store is then filled before the flow opens, so
  // that its first render already has this sale.
  await act(async () => router.dismissTo('/home'))
  createPaymentStore.reset()
  createPaymentStore.setAmount(amount)
  createPaymentStore.setCurrency('usd')
  createPaymentStore.setCustomer(customer)
  await act(async () => router.push('/createPayment/chooseMethod'))
  await press(new RegExp(`^${method}`))
  // A card sale has one more step than an invoice.
  if (method === 'Card') await press('Add card')
  await press(method === 'Card' ? /^Charge/ : 'Send invoice')
}

/**
 * Reading the charge fails until a test serves another answer. The clock starts at 12:03 UTC,
 * which the questions show as 1:03 PM, so the expected texts count on a time zone one hour ahead
 * of UTC.
 */
const open = () =>
  renderScreen('/createPayment/chooseMethod', {
    account: chargingAccount,
    now: new Date('2027-01-05T12:03Z'),
    answers: { [charge]: { id: 'pi_1', client_secret: 'pi_1_secret_1' }, [read]: loseConnection },
  })

/** A $4.50 charge whose end stays unclear. */
async function loseCharge(customer?: PaymentCustomer) {
  serveSheet(lostAnswer)
  const app = await open()
  await sell({ customer })
  await screen.findByText('Payment not confirmed')
  // The next charge gets an id of its own, so that `pi_1` keeps meaning the unclear one.
  app.serve({ [charge]: { id: 'pi_2', client_secret: 'pi_2_secret_1' } })
  return app
}

/**
 * `mayHave` is expected when the earlier charge could not be read, `didGo` when the read says that
 * it succeeded.
 */
const mayHave = /^An earlier charge of \$4.50, at 1:03 PM, may have gone through. Check your payments first.$/
const didGo = /^An earlier charge of \$4.50, at 1:03 PM, went through. Is this another one\?$/

/**
 * `first` is the customer of the unclear charge and `customer` that of the next sale; `after` is
 * the time between them in milliseconds.
 */
type Case = Sale & { name: string; first?: PaymentCustomer; after?: number; answers?: TestAnswers }

/** Makes the unclear charge and then the next sale. `timesMade` counts what that one has sent. */
async function sellAfterUnclearCharge({ first, after = 0, answers = {}, ...next }: Omit<Case, 'name'>) {
  const app = await loseCharge(first)
  // Moves the clock once the charge is lost: a `day` later it is Jan 6, and the question has to
  // name the date as well as the time.
  jest.setSystemTime(Date.now() + after)
  app.serve({
    [invoice]: { id: 'in_1', total: 4_50, currency: 'usd', customer: { ...ida, object: 'customer' } },
    ...answers,
  })
  await sell(next)
  // Leaves out the unclear charge itself: that one plus a confirmed invoice gives 1 + 1 - 1 = 1.
  return { timesMade: () => app.requests(charge).length + app.requests(invoice).length - 1 }
}
const findResult = () => screen.findByText(/^(Payment successful|Invoice sent)$/)

test.each<Case & { question: RegExp }>([
  { name: 'without a connection', question: mayHave },
  { name: 'with a connection', answers: statusIs('succeeded'), question: didGo },
  { name: 'while requests hang', answers: { [read]: hangs }, question: mayHave },
  {
    name: 'on the next day',
    after: day,
    answers: statusIs('succeeded'),
    question: /\$4.50, on Jan 5, 1:03 PM, went/,
  },
  {
    name: 'by invoice',
    method: 'Invoice',
    customer: ida,
    answers: statusIs('succeeded'),
    question: didGo,
  },
  { name: 'to the same customer', first: ida, customer: ida, question: mayHave },
])('an equal sale after an unclear one is made once the user confirms it, $name', async (row) => {
  const { timesMade } = await sellAfterUnclearCharge(row)
  const button = row.method === 'Invoice' ? 'Send invoice' : 'Charge $4.50'
  // Cancel sends nothing and does not settle the matter: the next press has to raise the same
  // question again.
  await answer(row.question, 'Cancel')
  expect(timesMade()).toBe(0)
  await press(button)
  await answer(row.question, button)
  await findResult()
  expect(timesMade()).toBe(1)
})

// In the first row the read still fails, so the different customer is what prevents the question.
// In the second the customers match, and the status `canceled` rules the earlier charge out.
test.each<Case>([
  { name: 'to another customer', first: ida, customer: bob },
  { name: 'if the first one was never paid', answers: statusIs('canceled') },
])('an equal sale after an unclear one raises no question $name', async (row) => {
  const { timesMade } = await sellAfterUnclearCharge(row)
  await findResult()
  expect(timesMade()).toBe(1)
})

test('a sale of another amount does not wait for an unclear charge, which is still asked about later', async () => {
  const app = await loseCharge()
  // A $20.00 sale that waited for this read would never reach its result.
  app.serve({ [read]: hangs })
  await sell({ amount: 20_00 })
  await screen.findByText('Payment successful')
  await sell({})
  await answer(mayHave, 'Cancel')
  // The unclear $4.50 charge and the $20.00 one; the cancelled sale adds none.
  expect(app.requests(charge)).toHaveLength(2)
})

test('a charge that succeeds after its screen has closed is asked about', async () => {
  let succeed = () => {}
  // The promise runs its callback at once, so `succeed` already holds the real resolver when the
  // test calls it.
  serveSheet(new Promise((resolve) => (succeed = () => resolve(undefined))))
  const app = await open()
  await sell({})
  // The charge has to be under way before the screens close, or nothing could succeed afterwards.
  await waitFor(() => expect(app.requests(charge)).toHaveLength(1))
  await act(async () => closeAllScreens())
  await act(async () => succeed())
  app.serve(statusIs('succeeded'))
  await sell({})
  await answer(didGo, 'Cancel')
})

test('a step that closes while the earlier charge is read neither asks nor charges', async () => {
  const app = await loseCharge()
  app.serve({ [read]: hangs })
  await sell({})
  await act(async () => closeAllScreens())
  // Goes past the 5 s that the read may take, so that a closed step which still went on would have
  // charged by now.
  await act(() => jest.advanceTimersByTimeAsync(6000))
  await sell({ amount: 20_00 })
  await screen.findByText('Payment successful')
  // A charge by the closed step would show up here as a second $4.50 between these two.
  expect(app.requests(charge)).toMatchObject([{ input: { amount: 4_50 } }, { input: { amount: 20_00 } }])
})

/**
 * $2,000.00 in cents, enough for the $1,000.00 payout below.
 */
const funds = [{ currency: 'usd', amount: 2000_00, source_types: { card: 2000_00 } }]

/**
 * Stops with the amount typed in. The test presses the button itself, because it has to control
 * when the request starts.
 */
async function enterPayout(answers: TestAnswers) {
  const app = await renderScreen('/createPayout?currency=usd', {
    answers: {
      'GET /v1/balance': { available: funds, instant_available: funds },
      'GET /ajax/external_accounts/bank_accounts': {
        external_bank_accounts: [{ id: 'ba_1', currency: 'usd' }],
      },
      'GET /ajax/external_accounts': { external_accounts: [] },
      'GET /ajax/instant_payouts/merchant_data': { has_coupon: false },
      'GET /ajax/payouts/manual_payout_flight_time': { flight_time_days: 2 },
      ...answers,
    },
  })
  await fireEventAsync.changeText(await screen.findByTestId('amount-input-pos'), '1000')
  return app
}
const enterPayment = (answers: TestAnswers) =>
  openReview({ ...details, amount: { value: 1000_00, currency: 'usd' } }, { answers })

const mayHaveMoved = /^\$1,000.00 may have moved already, at .* Check your balances and activity first.$/

/**
 * Pressing a disabled button does nothing, so this waits until the step is ready.
 */
const submitWith = async (button: string) => {
  await waitFor(() => expect(screen.getByRole('button', { name: button })).toBeEnabled())
  await press(button)
}

test.each([
  ['money was being sent', enterPayment, send, 'Confirm', { id: 'obp_1', status: 'processing' }, / sent to /],
  ['a payout was being made', enterPayout, payOut, 'Pay out $1,000.00', { id: 'po_1' }, /was paid out/],
])('if the app ends while %s, the next start asks before it repeats it', async (...row) => {
  const [, enter, request, button, result, done] = row
  const submit = () => submitWith(button)
  const ended = await enter({ [request]: hangs })
  await submit()
  // The request has to be out before the app ends; as it hangs, its outcome stays unknown.
  await waitFor(() => expect(ended.requests(request)).toHaveLength(1))
  await screen.unmountAsync()

  const app = await enter({ [request]: result })
  await submit()
  await answer(mayHaveMoved, 'Cancel')
  // Counts the calls of the new app alone: the one that hung belongs to `ended`.
  expect(app.requests(request)).toEqual([])
  await submit()
  await answer(mayHaveMoved, button)
  await screen.findByText(done)
  expect(app.requests(request)).toHaveLength(1)
})

describe('a success that arrives while the app is in the background', () => {
  // Collects what the app registers through the spy, so that `become` can play the system's part.
  const listeners = new Set<(state: AppStateStatus) => void>()
  beforeEach(() => {
    jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
      listeners.add(listener)
      return { remove: () => listeners.delete(listener) }
    })
  })
  const become = (state: AppStateStatus) =>
    act(async () => {
      // Set before the listeners run, so that one which reads `currentState` finds the new value.
      AppState.currentState = state
      listeners.forEach((listener) => listener(state))
    })
  // Unmounting lets components remove their own listeners; what remains is dropped, so that the
  // next start begins with none and in the foreground.
  const endApp = async () => {
    await screen.unmountAsync()
    listeners.clear()
    AppState.currentState = 'active'
  }

  // The success shows in both rows, but in the background. Just a return to `active` lets the next
  // equal payout through without a question.
  test.each([
    ['is asked about if the system ends the app', false, mayHaveMoved],
    ['is forgotten once the user has returned', true, /was paid out/],
  ])('%s', async (_name, hasReturned, result) => {
    let respond = () => {}
    await enterPayout({ [payOut]: () => new Promise((resolve) => (respond = () => resolve({ id: 'po_1' }))) })
    await submitWith('Pay out $1,000.00')
    await become('background')
    await act(async () => respond())
    await screen.findByText(/was paid out/)
    if (hasReturned) await become('active')
    await endApp()

    await enterPayout({ [payOut]: { id: 'po_2' } })
    await submitWith('Pay out $1,000.00')
    expect(await screen.findByText(result)).toBeOnTheScreen()
  })

  test('is asked about after a charge, too', async () => {
    let succeed = () => {}
    serveSheet(new Promise((resolve) => (succeed = () => resolve(undefined))))
    await open()
    await sell({})
    await become('background')
    await act(async () => succeed())
    await screen.findByText('Payment successful')
    await endApp()

    const app = await open()
    app.serve(statusIs('succeeded'))
    await sell({})
    await answer(didGo, 'Cancel')
    // The new app has sent no charge: the question came first, and Cancel ended the sale.
    expect(app.requests(charge)).toEqual([])
  })
})
