/*
 * Checks that a user's impatience or a broken connection cannot move money twice. Each entry in
 * `actions` supplies the steps and a way to count movements in the backend, and `start` runs its
 * preparation, takes a baseline and intercepts its request. The request reaches the backend before
 * its response is held, so the money has moved while the app is still waiting. One test then loses
 * that response and retries; the other tries to leave and lets it arrive. The entries read the
 * shared `walk` only inside functions, after `beforeEach` has set it.
 */
import type { Page, Route } from 'playwright-core'
import { chooseCard, enterPayment, photographCheck, startCreating, startSubscription } from './createSteps'
import { countRecipients, enterPayout, readDollars, startSending } from './sendMoneySteps'
import { switchBusiness } from './settingsSteps'
import { enterTransfer, type Transfer } from './transferSteps'
import { ask as askAs, control, type Person, signIn, startWalk, type Walk, webPage } from './walk'

/** Calls the backend as the signed-in user. */
type Ask = <Response>(path: string) => Promise<Response>

type Context = { page: Page; person: Person; ask: Ask }

/** Everything that moves money has an entry in `actions`, with its own steps. */
type MoneyAction = {
  name: string
  /** The URL of the request that moves the money: `/\/v1\/payouts$/`, or `/name=CreateOutboundPaymentMutation/`. */
  request: RegExp
  /** Navigates to the submit button. Returns a function that counts, in the backend, how often the money has moved. */
  prepare: (context: Context) => Promise<() => Promise<number>>
  /**
   * The exact accessible name, because `button` matches the whole name.
   */
  submitButton: string
  /** What the user does between the tap and the request that moves the money, such as a step-up. */
  confirm?: (context: Context) => Promise<void>
  /** What the user does after the response was lost. */
  retry: (context: Context) => Promise<void>
  /**
   * Looked for after `retry`. A string given to `getByText` also matches as part of a longer text.
   */
  successText: string
  /**
   * Tries to leave while the response is held back, calls `respond`, and checks what shows then. A flow that can be
   * closed leaves; a review that cannot checks that it stays.
   */
  leave: (context: Context, respond: () => Promise<void>) => Promise<void>
}

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

const passStepUp = ({ page }: Context) => webPage(page).getByRole('button', { name: 'Confirm' }).click()

const refund: MoneyAction = {
  name: 'a refund',
  request: /\/v1\/refunds$/,
  // The id is kept for the returned function, so the refunds are counted on the very payment that
  // the screen refunds.
  prepare: async ({ page, ask }) => {
    const list = await ask<{ data: { id: string }[] }>(
      '/ajax/payment_intents_with_legacy_charges?limit=1&status[]=successful',
    )
    const id = list.data[0]?.id
    await page.goto(new URL(`/payments/payment/${id}`, page.url()).href)
    await button(page, 'Refund').click()
    await page.getByTestId('amount-input-pos').fill('1.00')
    return async () => {
      const path = `/v1/payment_intents/${id}?expand[]=latest_charge`
      const intent = await ask<{ latest_charge: { refunds: { data: object[] } } }>(path)
      return intent.latest_charge.refunds.data.length
    }
  },
  submitButton: 'Refund',
  // The refund screen is closed first, so the way back to the unconfirmed refund is the banner
  // with its amount.
  retry: async ({ page }) => {
    await button(page, 'Close').click()
    await button(page, '$1.00 refund not confirmed. Tap to check.').click()
    await page.getByText('This refund may have gone through.').waitFor()
    await button(page, 'Retry').click()
  },
  successText: 'Refund successful',
  // The refund continues after its screen closes, and its result is not shown in another account.
  leave: async ({ page, person }, respond) => {
    await button(page, 'Close').click()
    await page.getByRole('tab', { name: 'Home' }).click()
    // The switch happens while the response is still held, so the result arrives when another
    // business is open.
    await switchBusiness({ page }, person.businesses[1]?.name ?? '')
    await respond()
    // An absence cannot be waited for. Without this pause the checks could pass before the app has
    // handled the response.
    await page.waitForTimeout(500)
    expect(await page.getByText('Refund successful').count()).toBe(0)
    // `textContent` waits for the element, so the host must be there and be empty; a missing host
    // fails the test.
    expect(await page.getByTestId('refund-operation-banner-host').textContent()).toBe('')
  },
}

const refundWithStepUp: MoneyAction = {
  ...refund,
  name: 'a refund that needs a step-up',
  prepare: async (context) => {
    // Set before the refund is prepared, so that it is in force when the request is sent. The
    // challenged request moves no money, and `start` lets its response through.
    await control(walk, 'fault', { match: '/v1/refunds', challenge: 'acf' })
    return refund.prepare(context)
  },
  confirm: passStepUp,
  // Replaces the retry of `refund`: here the screen is still open, and Retry is tapped on it
  // directly.
  retry: ({ page }) => button(page, 'Retry').click(),
}

const payout: MoneyAction = {
  name: 'a payout',
  request: /\/v1\/payouts$/,
  prepare: async ({ page, ask }) => {
    await page.goto(new URL('/createPayout?currency=usd', page.url()).href)
    await page.getByTestId('amount-input-pos').fill('1.00')
    // Counts the payouts in the list, old ones included. `start` subtracts those that were there
    // before the tap.
    return async () => (await ask<{ data: object[] }>('/v1/payouts?limit=1000')).data.length
  },
  submitButton: 'Pay out $1.00',
  retry: async ({ page }) => {
    await page.getByText('This money may have moved').waitFor()
    await button(page, 'Try again').click()
  },
  successText: 'Payout successful',
  // The flow cannot be closed before the response.
  leave: async ({ page }, respond) => {
    // Must run before `respond`, since the button is only required to be disabled while the
    // response is held.
    expect(await button(page, 'Close').isDisabled()).toBe(true)
    await respond()
    await page.getByText('Payout successful').waitFor()
  },
}

const subscription: MoneyAction = {
  name: 'a new subscription',
  request: /\/v1\/subscriptions$/,
  prepare: async ({ page, person, ask }) => {
    const { id } = await startSubscription(walk, person)
    await page.getByText('Sourdough subscription').click()
    await page.getByText('$32.00', { exact: true }).waitFor()
    // A subscription is counted by the payments of its customer, so one that is created twice and
    // charged twice shows up as 2.
    return async () => {
      const path = `/ajax/payment_intents_with_legacy_charges?limit=500&customer=${id}`
      return (await ask<{ data: object[] }>(path)).data.length
    }
  },
  submitButton: 'Confirm',
  retry: async ({ page }) => {
    await page.getByText(/^This subscription may have been created/).waitFor()
    await button(page, 'Confirm').click()
  },
  successText: 'Subscription created',
  // The review cannot be left before the response.
  leave: async ({ page }, respond) => {
    // `evaluate` does not wait for a navigation. The pause after it gives the app time to react
    // before the review is looked for.
    await page.evaluate(() => history.back())
    await page.waitForTimeout(300)
    await page.getByText('Sourdough subscription').waitFor()
    expect(await button(page, 'Close').isDisabled()).toBe(true)
    await respond()
    await page.getByText('Subscription created').waitFor()
  },
}

/** Neither Cancel nor Back leaves a payment that is being made, so its result is always shown. */
const stayUntilPaid: MoneyAction['leave'] = async ({ page }, respond) => {
  expect(await button(page, 'Cancel').isDisabled()).toBe(true)
  await page.goBack()
  await respond()
  const result = page.getByText(/^(Payment successful|Invoice sent)$/)
  await result.waitFor()
  // A browser's Forward must not reopen the form either.
  await page.evaluate(() => history.forward())
  // `isVisible` answers at once, without waiting, so the app needs this time to react to Forward
  // first.
  await page.waitForTimeout(300)
  expect(await result.isVisible()).toBe(true)
}

function countPaymentsFromNow({ ask }: Context) {
  // Fixed once, so that the baseline and the later counts cover the same period: at 1,700,000,000
  // seconds it is 1,699,999,940. A payment from the minute before is in both counts and cancels
  // out.
  const aMinuteAgo = Math.floor(Date.now() / 1000) - 60
  const path = `/ajax/payment_intents_with_legacy_charges?status[]=successful&created[gte]=${aMinuteAgo}`
  return async () => (await ask<{ data: object[] }>(path)).data.length
}

const cardPayment: MoneyAction = {
  name: 'a card payment',
  request: /\/v1\/payment_intents\/\w+\/confirm$/,
  prepare: async (context) => {
    const { page } = context
    await enterPayment(page, '1.00')
    await button(page, 'Continue').click()
    await chooseCard(page, /accepted/)
    // Called last, but it only builds the counter; the first count is made in `start`.
    return countPaymentsFromNow(context)
  },
  submitButton: 'Charge $1.00',
  // The app reads the payment, and finds that it was made.
  retry: async () => {},
  successText: 'Payment successful',
  leave: stayUntilPaid,
}

/**
 * Shares the request, submit button, retry and way of leaving with `cardPayment`. Only the way to
 * the button differs, and the card that is tapped after it.
 */
const tapPayment: MoneyAction = {
  ...cardPayment,
  name: 'a payment by tap',
  prepare: async (context) => {
    const { page } = context
    await enterPayment(page, '1.00')
    await button(page, 'Continue').click()
    await page.getByRole('button', { name: /^Tap to Pay/ }).click()
    await button(page, 'Allow location access to use Tap to Pay').click()
    await button(page, 'While using the app').click()
    await page.getByText('Ready to take a card').waitFor()
    return countPaymentsFromNow(context)
  },
  // The charge button alone does not send the confirming request; the card has to be presented
  // first.
  confirm: ({ page }) => button(page, 'Tap the sample card').click(),
}

const invoice: MoneyAction = {
  name: 'an invoice',
  request: /\/ajax\/invoices\/create_invoice_payment$/,
  prepare: async (context) => {
    const { page, ask } = context
    await enterPayment(page, '1.00')
    await page.getByText('+ Add customer').click()
    await page.getByRole('button', { name: /^Felix Brandt/ }).click()
    await button(page, 'Continue').click()
    await page.getByRole('button', { name: /^Invoice/ }).click()
    return async () => (await ask<{ data: object[] }>('/v1/invoices?limit=1000')).data.length
  },
  submitButton: 'Send invoice',
  retry: async ({ page }) => {
    await page.getByText(/may have been sent/).waitFor()
    await button(page, 'Send invoice').click()
  },
  successText: 'Invoice sent',
  leave: stayUntilPaid,
}

const card: MoneyAction = {
  name: 'a new card',
  request: /\/v1\/cardora\/cards$/,
  prepare: async ({ page, ask }) => {
    await page.goto(new URL('/createCard', page.url()).href)
    // This nickname is also the `successText`, which the list of cards must show after the retry.
    await page.getByLabel('Card nickname').fill('Wedding cakes')
    return async () => (await ask<{ data: object[] }>('/v1/cardora/cards?limit=100')).data.length
  },
  submitButton: 'Create card',
  retry: async ({ page }) => {
    await page.getByText(/^This card may have been created/).waitFor()
    await button(page, 'Create card').click()
    // The next step is a full page load, which could cut off the repeated request. The form closes
    // with the response, so reaching home shows that it has arrived.
    await page.waitForURL('**/home*')
    await page.goto(new URL('/cards', page.url()).href)
  },
  successText: 'Wedding cakes',
  // The form cannot be left before the response, and closes with it.
  leave: async ({ page }, respond) => {
    expect(await button(page, 'Close').isDisabled()).toBe(true)
    await respond()
    await page.waitForURL('**/home*')
  },
}

const paperCheck: MoneyAction = {
  name: 'a paper check',
  request: /\/v1\/payment_intents$/,
  // The pattern of the request ends in `$`, so it matches neither the confirm request of a card
  // payment nor a list read with a query.
  prepare: async (context) => {
    const { page } = context
    await startCreating(page, 'Submit check')
    await photographCheck(page)
    await page.getByRole('textbox', { name: /^Amount/ }).fill('1.00')
    return countPaymentsFromNow(context)
  },
  submitButton: 'Submit check',
  retry: async ({ page }) => {
    await page
      .getByText(/^This check may have been deposited/)
      .last()
      .waitFor()
    await button(page, 'Submit check').click()
  },
  successText: 'Check submitted',
  leave: async ({ page }, respond) => {
    expect(await button(page, 'Close').last().isDisabled()).toBe(true)
    await page.goBack()
    await respond()
    await page.getByText('Check submitted').waitFor()
  },
}

/** The review cannot be left before the response. */
const stayOnReview =
  (successText: string): MoneyAction['leave'] =>
  async ({ page }, respond) => {
    await page.evaluate(() => history.back())
    await page.waitForTimeout(300)
    expect(await button(page, 'Close').last().isDisabled()).toBe(true)
    await respond()
    await page.getByText(successText).waitFor()
  }

const recipientPayout: MoneyAction = {
  name: 'a payout to a recipient, with its step-up',
  request: /name=CreateOutboundPaymentMutation/,
  prepare: async ({ page, person }) => {
    // Read before any step of the payout, so that the first count in `start` is 0 if nothing has
    // moved.
    const before = await readDollars(walk, person)
    await startSending(page, 'Pier Properties')
    await enterPayout(page, '1000.00')
    // With the fee for a bank transfer.
    return async () => (before - (await readDollars(walk, person))) / 1001_50
  },
  submitButton: 'Confirm',
  confirm: passStepUp,
  retry: async ({ page }) => {
    await page.getByText('This money may have moved').waitFor()
    await button(page, 'Try again').click()
  },
  successText: '$1,000.00 sent to Pier Properties',
  leave: stayOnReview('$1,000.00 sent to Pier Properties'),
}

const newRecipient: MoneyAction = {
  name: 'a new recipient, with its step-up',
  request: /name=CreateRecipientAccountMutation/,
  prepare: async ({ page, person }) => {
    const email = 'ada@example.com'
    await page.goto(new URL('/sendMoneyFlow/selectRecipient', page.url()).href)
    await button(page, 'Create new recipient').click()
    await page.getByLabel('Recipient e-mail').fill(email)
    await page.getByRole('button', { name: /^Bank transfer/ }).click()
    // Here no money is counted but the recipients with this e-mail, so a repeated request would
    // show as a second one.
    return () => countRecipients(walk, person, email)
  },
  submitButton: 'Continue',
  confirm: passStepUp,
  retry: async ({ page }) => {
    await page.getByText(/^This recipient may have been added/).waitFor()
    await button(page, 'Try again').click()
  },
  successText: 'Recipient details',
  leave: stayOnReview('Recipient details'),
}

type TransferAction = Pick<MoneyAction, 'name' | 'request' | 'successText' | 'confirm'> & {
  transfer: Transfer
  /** A balance in cents, and what the transfer adds to it. */
  readBalance: (context: Context) => Promise<number>
  /**
   * Signed, and including a fee: -100_50 is -10050 cents, for $100.00 and a fee of $0.50. A
   * transfer into the balance has a positive change.
   */
  change: number
}

const readPaymentsBalance = async ({ ask }: Context): Promise<number> => {
  const { data } = await ask<{ data: { currency: string; available: number }[] }>('/v1/balance/summary')
  // Without a balance in dollars the count becomes NaN, which is never 1, so the test fails
  // instead of passing by accident.
  return data.find(({ currency }) => currency === 'usd')?.available ?? NaN
}

/**
 * Turns a transfer into a `MoneyAction`. `transfer`, `readBalance` and `change` are taken out and
 * used here; the other fields pass through unchanged.
 */
const transferAction = ({ transfer, readBalance, change, ...action }: TransferAction): MoneyAction => ({
  ...action,
  prepare: async (context) => {
    const before = await readBalance(context)
    await enterTransfer(context.page, transfer)
    // The change in balance divided by that of one transfer: from 50000 to 49900 with a change of
    // -100 gives 1. With no movement the result may be -0, which still equals 0 in the check in
    // `start`.
    return async () => ((await readBalance(context)) - before) / change
  },
  submitButton: 'Confirm',
  retry: async ({ page }) => {
    await page.getByText('This money may have moved').waitFor()
    await button(page, 'Try again').click()
  },
  leave: stayOnReview(action.successText),
})

const transfers = [
  transferAction({
    name: 'a transfer to the bank, with its step-up',
    request: /name=CreateOutboundTransferMutation/,
    transfer: { to: 'Bank accounts', amount: '1000.00' },
    readBalance: ({ person }) => readDollars(walk, person),
    change: -1000_00,
    confirm: passStepUp,
    successText: '$1,000.00 is on the way to Hudson Savings Bank',
  }),
  transferAction({
    name: 'a transfer from the payments balance',
    request: /\/v1\/payouts$/,
    transfer: { from: 'Payments balance', to: 'Taxes', amount: '1.00' },
    readBalance: readPaymentsBalance,
    change: -1_00,
    successText: '$1.00 is now available in your financial account',
  }),
  transferAction({
    name: 'a transfer to the payments balance',
    request: /\/v1\/topups$/,
    transfer: { to: 'Payments balance', amount: '1.00' },
    readBalance: readPaymentsBalance,
    change: 1_00,
    successText: '$1.00 is now available in your payments balance',
  }),
  transferAction({
    name: 'a conversion',
    request: /\/v1\/tillbook_currency_conversions$/,
    transfer: { to: 'Operating account', amount: '100.00' },
    readBalance: ({ person }) => readDollars(walk, person),
    // With its fee.
    change: -100_50,
    successText: 'Converted $100.00 to €',
  }),
]

const actions = [
  refund,
  refundWithStepUp,
  payout,
  recipientPayout,
  newRecipient,
  ...transfers,
  subscription,
  cardPayment,
  tapPayment,
  invoice,
  paperCheck,
  card,
]

/**
 * Declared after the actions, which is fine as long as they read it only inside functions. Reading
 * it while the module loads would throw.
 */
let walk: Walk
beforeEach(async () => {
  // A new walk for each test, so the actions and faults of one do not add to the counts of the
  // next.
  walk = await startWalk()
})
afterEach(() => walk.close())

/** Prepares an action, and holds back the response to the first request that really moves the money. */
async function start({ request, prepare }: MoneyAction) {
  const { page } = walk
  const person = await signIn(walk)
  const ask: Ask = (path) => askAs(walk, person, path)
  const context = { page, person, ask }
  const count = await prepare(context)
  // Taken after the preparation, so records that already exist by then are not counted as
  // movements.
  const before = await count()
  const timesMoved = async () => (await count()) - before

  type Held = { lose: () => Promise<void>; respond: () => Promise<void> }
  let hold: ((held: Held) => void) | undefined
  // A promise runs its executor at once, so `hold` is set before the route below can use it.
  const held = new Promise<Held>((resolve) => (hold = resolve))
  // Registered after `prepare`, so only requests made from here on are intercepted.
  await page.route(request, async (route: Route) => {
    // Sends the request on to the backend and keeps the answer here. The page knows nothing of it
    // yet.
    const response = await route.fetch()
    // The app may have aborted the request by then.
    const respond = () => route.fulfill({ response }).catch(() => {})
    // A response that moved nothing, such as a step-up challenge, goes straight to the app. So do
    // the responses after the held one, or the retry would never get its answer.
    if ((await timesMoved()) === 0 || !hold) return respond()
    // `lose` aborts the request, so the app sees a network failure although the backend has done
    // the work.
    hold({ lose: () => route.abort(), respond })
    hold = undefined
  })
  return { context, held, timesMoved }
}

describe.each(actions)('$name', (action) => {
  test('happens once through two taps, a lost response and a retry', async () => {
    const { context, held, timesMoved } = await start(action)
    // Both taps come before the response, so a form that stays active would send two requests.
    await button(walk.page, action.submitButton).dblclick()
    await action.confirm?.(context)
    // Resolves only once the money has moved. If that never happens, the test waits here until it
    // times out.
    await (await held).lose()
    await action.retry(context)
    await walk.page.getByText(action.successText).waitFor()
    // Read after the success text, when the retry has been answered. A retry treated as a new
    // movement would give 2.
    expect(await timesMoved()).toBe(1)
  })

  test('happens once when the user tries to leave before the response', async () => {
    const { context, held, timesMoved } = await start(action)
    await button(walk.page, action.submitButton).click()
    await action.confirm?.(context)
    // The argument is awaited before `leave` is called, so its steps begin when the response is
    // already held.
    await action.leave(context, (await held).respond)
    expect(await timesMoved()).toBe(1)
  })
})
