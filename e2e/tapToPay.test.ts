/*
 * Takes and refunds payments with a simulated card held against the device, and walks through the
 * obstacles to connecting: a missing address and a refused location permission. The card, the
 * reader dialog and the permission prompts are buttons on the page, so the tests press them in the
 * order a user would meet them. Payments and refunds are checked with the server as well as on
 * screen.
 */
import type { Page } from 'playwright-core'
import { switchBusiness } from './settingsSteps'
import { ask, askForList, button, signIn, startWalk, type Walk } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

/**
 * Already has a query, so further filters are added with '&'.
 */
const payments = '/ajax/payment_intents_with_legacy_charges?limit=1000'

async function choosePayment({ page }: Walk, amount: string): Promise<void> {
  await page.goto(new URL('/createPayment', page.url()).href)
  await page.getByTestId('amount-input-pos').fill(amount)
  await button(page, 'Continue').click()
  await page.getByText('Hold a card or phone against this device').click()
}

const askForLocation = (page: Page) => button(page, 'Allow location access to use Tap to Pay').click()

test('a payment by tap shows in the payments', async () => {
  const { page } = walk
  const person = await signIn(walk)
  // In whole seconds, like `created`. Rounding down keeps a payment from the same second: a start
  // at 100.9 becomes 100, and one created at 100 still counts.
  const since = Math.floor(Date.now() / 1000)
  await choosePayment(walk, '12.50')
  await askForLocation(page)
  await button(page, 'While using the app').click()
  await page.getByText('Ready to take a card').waitFor()

  await button(page, 'Charge $12.50').click()
  await page.getByRole('dialog', { name: 'Card reader' }).getByRole('button', { name: 'Cancel' }).click()
  await page.getByText('The payment was canceled. Nothing was charged.').waitFor()

  // The same amount is charged again after the cancellation, which shows that the screen can still
  // be used.
  await button(page, 'Charge $12.50').click()
  await button(page, 'Tap the sample card').click()
  await page.getByText("We've processed your charge for $12.50.").waitFor()
  await page.goto(new URL('/payments', page.url()).href)
  await page
    .getByRole('button', { name: /\$12\.50/ })
    .first()
    .click()
  await page.getByText('Card Present').waitFor()
  // Amounts are in cents, so $12.50 is 1250. The start time leaves out older payments of that
  // amount, and a single match shows that the canceled attempt added none.
  const paid = await askForList<{ amount: number; created: number }>(
    walk,
    person,
    `${payments}&status[]=successful`,
  )
  // The canceled one took nothing.
  expect(paid.filter(({ amount, created }) => amount === 12_50 && created >= since)).toHaveLength(1)
})

test('a payment in person is refunded to the card that is held against the device', async () => {
  const { page } = walk
  const person = await signIn(walk)
  type Payment = { id: string; description: string | null }
  // Found by its description, as the test gets the id only from the server.
  const payment = (await askForList<Payment>(walk, person, payments)).find(
    ({ description }) => description === 'Picnic basket',
  )
  await page.goto(new URL(`/payments/payment/${payment?.id}`, page.url()).href)
  await button(page, 'Refund').click()
  await page.getByTestId('amount-input-pos').fill('8.00')
  await button(page, 'Connect Reader').click()
  await button(page, 'While using the app').click()
  // The first press of Refund opened the form; this one submits it, once the reader has its
  // permission.
  await button(page, 'Refund').click()
  await page.getByText('Refund $8.00', { exact: true }).waitFor()
  await button(page, 'Tap the sample card').click()
  await page.getByText('Refund successful').waitFor()
  // The expansion returns the charge as an object with its refunds instead of just its id.
  const intent = await ask(walk, person, `/v1/payment_intents/${payment?.id}?expand[]=latest_charge`)
  expect(intent).toMatchObject({ latest_charge: { refunds: { data: [{ amount: 8_00 }] } } })
})

test('a business without an address adds one, and connects', async () => {
  const { page } = walk
  const { businesses } = await signIn(walk)
  await switchBusiness(walk, businesses[1]?.name ?? '')
  await choosePayment(walk, '20.00')
  await askForLocation(page)
  await button(page, 'While using the app').click()
  await button(page, 'Add address').click()
  await page.getByLabel('Street', { exact: true }).fill('Mühlenweg 5')
  // The street alone must not be enough; Save can be used only after the city is filled in.
  expect(await button(page, 'Save').isDisabled()).toBe(true)
  await page.getByLabel('City').fill('Berlin')
  await button(page, 'Save').click()
  await page.getByText('Address saved successfully').waitFor()
  // Nothing is pressed after saving, so the app has to go on to connect by itself.
  await page.getByText('Ready to take a card').waitFor()
})

test('a location permission that was refused for good is granted in the settings', async () => {
  const { page } = walk
  await signIn(walk)
  await choosePayment(walk, '20.00')
  await askForLocation(page)
  await button(page, "Don't allow, and don't ask again").click()
  // The same button now leads to an explanation, because the permission prompt may not be shown
  // again.
  await askForLocation(page)
  await page.getByText('Location access required').waitFor()
  await button(page, 'Go to Settings').click()
  await button(page, 'Turn location on').click()
  // The app has to notice the granted permission and connect without another press.
  await page.getByText('Ready to take a card').waitFor()
  expect(await button(page, 'Charge $20.00').isEnabled()).toBe(true)
})
