import type { Page } from 'playwright-core'
import { waitForAnimations } from './checkAccessibility'
import { enterPayment } from './createSteps'
import { startSending } from './sendMoneySteps'
import { lastButton, signIn, startWalk, type Walk } from './walk'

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
    page.on('request', (sent) => {
      if (request.test(sent.url())) timesSent++
    })

    // The page's own time, so that a busy machine does not part the taps.
    await page.clock.install()
    await page.clock.pauseAt(Date.now() + 1000)
    await page.mouse.click(thumb.x, thumb.y)
    await page.clock.runFor(310)
    await lastButton(page, beneath).waitFor()
    await page.mouse.click(thumb.x, thumb.y)
    await page.clock.resume()
    await page.waitForTimeout(1000)
    expect(timesSent).toBe(0)

    await Promise.all([page.waitForRequest(request), lastButton(page, beneath).click()])
  },
)
