/*
 * Takes payments by card and by invoice, and checks the outcome against the API as well as the
 * screen. The card tests read the gross volume before and after and expect it to grow by one
 * charge, whatever refusals, declines or timeouts came in between. The timeout test steps into the
 * page's own request and decides when it reaches the server. The invoice test ends by fetching the
 * newest invoice.
 */
import type { Page, Route } from 'playwright-core'
import { chooseCard, enterPayment } from './createSteps'
import { ask, askForList, button, goBack, looks, type SignedInWalk, startSignedIn, text } from './walk'

const email = (page: Page) => page.getByRole('textbox', { name: 'Email' })

const now = Math.floor(Date.now() / 1000)
/**
 * The window reaches from an hour before the start to an hour after it and is fixed when the
 * module loads, so both readings cover the same span and their difference is what the test
 * charged.
 */
const volumePath = `/ajax/charts/gross_volume?start_time=${now - 3600}&end_time=${now + 3600}&unit=hour`
const readVolume = async (walk: SignedInWalk) =>
  (await ask<{ total: number }>(walk, walk.person, volumePath)).total

test.each(looks)(
  'in the $look look, a card payment shows in the list and in the volume, and gets a receipt',
  async (look) => {
    const walk = await startSignedIn(look)
    const { page } = walk
    const volume = await readVolume(walk)
    await enterPayment(page, '0.20')
    await page.getByRole('textbox', { name: 'Description:' }).fill('Two loaves')
    await button(page, 'Continue').click()
    await chooseCard(page, /accepted/)
    await button(page, 'Charge $0.20').click()
    const refusal = text(page, /The amount is too small/)
    await refusal.waitFor()
    await goBack(page)
    // The first step back must have taken effect before the second, which leads on to the amount.
    await refusal.waitFor({ state: 'detached' })
    await goBack(page)

    await page.getByTestId('amount-input-pos').fill('12.50')
    // Going back to the amount must not lose the description typed before the refusal.
    expect(await page.getByRole('textbox', { name: 'Description:' }).inputValue()).toBe('Two loaves')
    await button(page, 'Continue').click()
    await chooseCard(page, /declined/)
    await button(page, 'Charge $12.50').click()
    await text(page, 'Your card was declined.').waitFor()
    await goBack(page)
    await chooseCard(page, /accepted/)
    await button(page, 'Charge $12.50').click()
    await text(page, "We've processed your charge for $12.50.").waitFor()

    await button(page, 'Send receipt').click()
    await email(page).fill('ada@example')
    // Leaving the field brings up the message about the address.
    await email(page).blur()
    await text(page, 'Please enter a valid email address').waitFor()
    await email(page).fill('ada@example.com')
    await button(page, 'Send receipt for $12.50').click()
    await text(page, 'A receipt was sent to ada@example.com').waitFor()
    await button(page, 'Done').click()

    await page.getByRole('tab', { name: 'Payments' }).first().click()
    await button(page, /^\$12.50.*Two loaves/)
      .first()
      .waitFor()
    // Only the accepted charge counts, in cents: neither the refused 0.20 nor the declined 12.50
    // may have added anything.
    expect((await readVolume(walk)) - volume).toBe(12_50)
  },
)

test('a charge that lands after its answer has timed out is not called unsuccessful, and not made again', async () => {
  const walk = await startSignedIn(looks[0])
  const { page } = walk
  const volume = await readVolume(walk)
  await enterPayment(page, '12.50')
  await button(page, 'Continue').click()
  await chooseCard(page, /accepted/)
  // Assigned when the route's handler runs. The exclamation mark tells TypeScript so, and the test
  // calls it only after the timeout's message has appeared.
  let land!: () => Promise<unknown>
  const delay = async (route: Route) => {
    // Keeps the app's request to send it later from outside the page, where the route does not
    // catch it again. Until then the server knows nothing of this confirmation.
    land = () => page.request.fetch(route.request())
    await route.fulfill({ status: 504, json: { error: { message: 'Gateway timeout' } } })
  }
  // Holds back one confirmation only, so that any later one would reach the server and show up in
  // the volume.
  await page.route(/\/v1\/payment_intents\/\w+\/confirm$/, delay, { times: 1 })
  await button(page, 'Charge $12.50').click()
  await text(page, /Check your payments before you charge again/).waitFor()
  // The charge lands after the app was told of the timeout and before the second press, which is
  // the case that could charge twice.
  await land()
  await goBack(page)
  await button(page, 'Charge $12.50').click()
  await text(page, 'Your earlier charge of $12.50 went through, so nothing was charged this time.').waitFor()
  // The button was pressed twice, but the volume has grown by one charge of 12_50 cents.
  expect((await readVolume(walk)) - volume).toBe(12_50)
})

test('an invoice goes to a customer with an email address, and shows among the invoices', async () => {
  const walk = await startSignedIn(looks[0])
  const { page, person } = walk
  await enterPayment(page, '12.50')
  await button(page, 'Continue').click()
  await button(page, /^Invoice/).click()
  await page.getByTestId('invoice-customer-picker').click()
  await button(page, /^Rosa Quintero/).click()
  await text(page, /This customer has no email address/).waitFor()
  // A customer without an email address can be chosen, but sending stays disabled until another
  // takes their place.
  expect(await button(page, 'Send invoice').isDisabled()).toBe(true)
  await page.getByTestId('invoice-customer-picker').click()
  await button(page, /^Felix Brandt/).click()
  await page.getByTestId('invoice-date-picker').click()
  // Presses the day that is already selected, so the test does not depend on the date it runs on.
  await page.locator('.date-picker .days [aria-pressed=true]').click()
  await button(page, 'Send invoice').click()
  await text(page, 'Invoice for $12.50 sent to felix@example.com.').waitFor()
  await button(page, 'Done').click()
  await page.waitForURL('**/home*')
  // Without the expansion, the API would give the customer as an id only, and there would be no
  // email address to compare.
  const newest = await askForList(walk, person, '/v1/invoices?limit=1&expand[]=data.customer')
  expect(newest).toMatchObject([{ total: 12_50, customer: { email: 'felix@example.com' } }])
})
