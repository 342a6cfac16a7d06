/*
 * Runs one scenario over several ways to submit something: the server refuses the request until
 * the user signs in again, and its answer arrives while the biometric set-up still waits for the
 * sensor. Each entry in `flows` brings the page to its submit button, names the request to refuse
 * and says what must be seen in the end. The shared test does the rest, so a new flow needs only a
 * new entry.
 */
import type { Page } from 'playwright-core'
import { enterPayment, startCreating } from './createSteps'
import { enterPayout, startSending } from './sendMoneySteps'
import { enterTransfer } from './transferSteps'
import {
  armFault,
  askForList,
  lastButton,
  type Person,
  signIn,
  signInAgain,
  startWalk,
  type Walk,
  webPage,
} from './walk'

type Flow = {
  name: string
  /** Part of the path, or the gateway's operation, of the request that the server refuses. */
  request: string
  /** Leads to the submit button. */
  prepare: (page: Page, person: Person) => Promise<void>
  submitButton: string
  /**
   * Set when the server answers the first submit with a confirmation of its own, which has to be
   * passed before the session can be refused.
   */
  needsStepUp?: boolean
  /** Waits for what the user must see in the end. */
  seeResult: (page: Page) => Promise<void>
}

/**
 * Returns a function, so that it can stand as a flow's seeResult. Hidden copies of the text don't
 * count.
 */
const seeText = (text: string) => (page: Page) =>
  page.getByText(text).locator('visible=true').first().waitFor()

const flows: Flow[] = [
  {
    name: 'a transfer',
    request: '/v1/payouts',
    prepare: (page) => enterTransfer(page, { from: 'Payments balance', to: 'Taxes', amount: '1.00' }),
    submitButton: 'Confirm',
    seeResult: seeText('$1.00 is now available in your financial account'),
  },
  {
    name: 'a payout',
    request: '/v1/payouts',
    prepare: async (page) => {
      // The path is resolved against the current page, which keeps the host and replaces the rest.
      await page.goto(new URL('/createPayout?currency=usd', page.url()).href)
      await page.getByTestId('amount-input-pos').fill('1.00')
    },
    submitButton: 'Pay out $1.00',
    seeResult: seeText('Payout successful'),
  },
  {
    name: 'money for a recipient',
    request: 'CreateOutboundPaymentMutation',
    prepare: async (page) => {
      await startSending(page, 'Pier Properties')
      await enterPayout(page, '1000.00')
    },
    submitButton: 'Confirm',
    needsStepUp: true,
    seeResult: seeText('$1,000.00 sent to Pier Properties'),
  },
  {
    name: 'an invoice',
    request: '/ajax/invoices/create_invoice_payment',
    prepare: async (page) => {
      await enterPayment(page, '1.00')
      await page.getByText('+ Add customer').click()
      await lastButton(page, /^Felix Brandt/).click()
      await lastButton(page, 'Continue').click()
      await lastButton(page, /^Invoice/).click()
    },
    submitButton: 'Send invoice',
    seeResult: seeText('Invoice sent'),
  },
  {
    name: 'a payment link',
    request: '/v1/payment_links',
    prepare: async (page) => {
      await startCreating(page, /payment link/i)
      await lastButton(page, /^Baking class/).click()
      await lastButton(page, 'Continue (1 product)').click()
    },
    submitButton: 'Create link',
    seeResult: seeText('Your link is ready'),
  },
  {
    name: 'an edited customer',
    request: '/v1/customers/',
    prepare: async (page, person) => {
      // `walk` is declared further down, but this runs only inside a test, after beforeEach has
      // set it.
      const [customer] = await askForList<{ id: string }>(walk, person, '/v1/customers?limit=1')
      await page.goto(new URL(`/customers/customer/${customer?.id}`, page.url()).href)
      await lastButton(page, /^(More actions|Open menu)$/).click()
      await page.getByText('Edit customer').click()
      await page.getByRole('textbox', { name: 'Name', exact: true }).fill('Ida Brandt')
    },
    submitButton: 'Save',
    seeResult: async (page) => {
      await page.waitForURL('**/customers/customer/*')
      await seeText('Ida Brandt')(page)
    },
  },
]

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

/** The password that a later reauthentication takes from the phone once the user has touched the sensor. */
const isPasswordKept = () =>
  walk.page.evaluate(
    () =>
      new Promise<boolean>((resolve) => {
        const opening = indexedDB.open('tillbook-secure')
        opening.onsuccess = () => {
          const reading = opening.result.transaction('entries').objectStore('entries').getAllKeys()
          // The keys are enough here: the password counts as kept when one of them contains this
          // name.
          reading.onsuccess = () => resolve(JSON.stringify(reading.result).includes('reauthPassword'))
        }
      }),
  )

test.each(flows)(
  '$name shows its result although biometrics are still being set up when the answer comes',
  async ({ request, prepare, submitButton, needsStepUp = false, seeResult }) => {
    const { page } = walk
    const person = await signIn(walk)
    await prepare(page, person)
    // A function, because the moment of arming differs between flows. Limiting it to POST leaves
    // reads of the same path alone.
    const refuse = () => armFault(walk, { match: request, method: 'POST', challenge: 'session' })
    // The refused answer has another status and is passed over, so this waits for the one that
    // went through.
    const answer = () =>
      page.waitForResponse((response) => response.url().includes(request) && response.status() === 200)

    // Without a step-up the first submit is the one to refuse. With one, it has to succeed, and
    // the fault is armed for the request that follows the confirmation.
    if (!needsStepUp) await refuse()
    // Holds either false or a promise that is already listening before the click.
    const challenge = needsStepUp && answer()
    await lastButton(page, submitButton).click()
    if (challenge) {
      await challenge
      await refuse()
      await webPage(page).getByRole('button', { name: 'Confirm' }).click()
    }
    // Starts listening before the new sign-in, since the repeated request can be answered while
    // signInAgain is still running.
    const success = answer()
    await page.getByLabel('Enable biometric authentication').click()
    await signInAgain(walk, person)
    await success
    // Time for the app to act on the answer.
    await page.waitForTimeout(500)
    // The sensor is touched only now, after the answer. Touching it earlier would finish the
    // set-up first and miss the case this test is for.
    await lastButton(page, 'Touch the sensor').click()

    await seeResult(page)
    // The result alone isn't enough: the interrupted set-up must also have been completed.
    expect(await isPasswordKept()).toBe(true)
  },
)
