/*
 * Checks that a second tap in quick succession does not act on whatever the first one brought
 * beneath the finger. One group of tests taps a fixed point where a button that sends money or an
 * invoice comes to lie, and counts its requests. The other taps a submit button that leads to a
 * refusal, and checks that the message stays until it is closed on purpose. Both prepare a screen,
 * wait for it to settle and then tap on a paused page clock.
 */
import type { Locator, Page } from 'playwright-core'
import { waitForAnimations } from './checkAccessibility'
import { enterPayment } from './createSteps'
import { startSending } from './sendMoneySteps'
import {
  armFault,
  askForList,
  lastButton,
  looks,
  type Person,
  signIn,
  startWalk,
  text,
  type Walk,
} from './walk'

let walk: Walk
afterEach(() => walk.close())

type Step = {
  tapped: string
  /** Opens the screen whose lowest control is tapped twice. */
  prepare: (page: Page) => Promise<void>
  /** The button that comes to lie beneath the finger, and the request that it sends. */
  beneath: string
  request: RegExp
}

const steps: Step[] = [
  {
    tapped: '"Continue"',
    // Each `prepare` has to end with the tapped control beneath `thumb`, as the test clicks that
    // point without looking for the control.
    prepare: async (page) => {
      await startSending(page, 'Pier Properties')
      await page.getByTestId('amount-input-pos').locator('visible=true').first().fill('100.00')
    },
    beneath: 'Confirm',
    request: /name=CreateOutboundPaymentMutation/,
  },
  {
    tapped: 'a customer',
    prepare: async (page) => {
      await enterPayment(page, '100.00')
      await lastButton(page, 'Continue').click()
      await lastButton(page, /^Invoice/).click()
      await page.getByText('Add customer', { exact: true }).locator('visible=true').click()
      await page.getByText('Felix Brandt').waitFor()
    },
    beneath: 'Send invoice',
    request: /\/ajax\/invoices\/create_invoice_payment$/,
  },
  {
    tapped: 'a balance',
    prepare: async (page) => {
      // Resolved against the current page, because only the page is passed in and not the walk's
      // address.
      await page.goto(new URL('/createPayout?currency=usd', page.url()).href)
      await page.getByTestId('amount-input-pos').fill('1.00')
      await page.getByText('USD balance from card payments').click()
    },
    beneath: 'Pay out $1.00',
    request: /\/v1\/payouts$/,
  },
]

/** Where a phone's thumb rests: on the lowest control, and then on the button. */
const thumb = { x: 196, y: 811 }

/** Taps once, and again on what has come to lie there. */
async function tapTwice(page: Page, { x, y }: { x: number; y: number }, next: Locator): Promise<void> {
  // The page's own time, so that a busy machine does not part the taps.
  await page.clock.install()
  // Jumps a second ahead and stops there. From then on the page's timers move only through
  // `runFor`.
  await page.clock.pauseAt(Date.now() + 1000)
  await page.mouse.click(x, y)
  // For the page, the second tap comes 310 ms after the first, however long the next control
  // really takes to appear.
  await page.clock.runFor(310)
  await next.waitFor()
  await page.mouse.click(x, y)
  await page.clock.resume()
  // Real time, in which a request wrongly set off by the second tap would still be sent and
  // counted.
  await page.waitForTimeout(1000)
}

test.each(steps)(
  'a double tap on $tapped does not also press "$beneath"',
  async ({ prepare, beneath, request }) => {
    walk = await startWalk()
    const { page } = walk
    await signIn(walk)
    await prepare(page)
    await waitForAnimations(page)
    // The first tap counts only once its own page has been open for half a second.
    await page.waitForTimeout(600)
    let timesSent = 0
    // Attached after the preparation, so that only requests from the two taps are counted.
    page.on('request', (sent) => {
      if (request.test(sent.url())) timesSent++
    })

    await tapTwice(page, thumb, lastButton(page, beneath))
    expect(timesSent).toBe(0)

    // A deliberate press must send the request. This shows that the count of zero was not due to a
    // dead button or a pattern that matches nothing.
    await Promise.all([page.waitForRequest(request), lastButton(page, beneath).click()])
  },
)

type Refusal = {
  name: string
  prepare: (page: Page, person: Person) => Promise<void>
  submitButton: string
  title: string
  closeButton: string
}

const refusals: Refusal[] = [
  {
    name: 'a refused payout',
    // Uses the module's `walk`, which the test assigns before it calls `prepare`. The fault is
    // armed before the submit button is ever pressed.
    prepare: async (page) => {
      await armFault(walk, {
        match: '/v1/payouts',
        method: 'POST',
        status: 400,
        error: { message: 'No funds' },
      })
      await page.goto(`${walk.address}/createPayout?currency=usd`)
      await page.getByTestId('amount-input-pos').fill('1.00')
    },
    submitButton: 'Pay out $1.00',
    title: 'Something went wrong',
    closeButton: 'Close',
  },
  {
    name: 'a refund without a connection',
    prepare: async (page, person) => {
      const path = '/ajax/payment_intents_with_legacy_charges?limit=1&status[]=successful'
      const [payment] = await askForList<{ id: string }>(walk, person, path)
      await page.goto(`${walk.address}/payments/payment/${payment?.id}`)
      await lastButton(page, 'Refund').click()
      await page.getByTestId('amount-input-pos').fill('1.00')
      // Goes offline last, since finding the payment and opening its refund both need the network.
      await page.context().setOffline(true)
    },
    submitButton: 'Refund',
    title: 'Refund not confirmed',
    closeButton: 'Done',
  },
]

// Pairs every look with every refusal, so two looks and these two refusals make four tests.
test.each(looks.flatMap((look) => refusals.map((refusal) => ({ ...look, ...refusal }))))(
  'in the $look look, a double tap does not close $name before it is read',
  async ({ colorScheme, isNew, prepare, submitButton, title, closeButton }) => {
    walk = await startWalk({ colorScheme })
    const { page } = walk
    const person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
    await prepare(page, person)
    await waitForAnimations(page)
    await page.waitForTimeout(600)
    // Taps the middle of the button, where the refusal's own button may appear next. A box at 16,
    // 780 that measures 361 by 44 gives 196.5, 802.
    const { x, y, width, height } = (await lastButton(page, submitButton).boundingBox())!
    await tapTwice(page, { x: x + width / 2, y: y + height / 2 }, text(page, title))
    expect(await text(page, title).count()).toBe(1)

    // A single later tap must still close it, so the guard may not block the button for good.
    await lastButton(page, closeButton).click()
    await text(page, title).waitFor({ state: 'hidden' })
  },
)
