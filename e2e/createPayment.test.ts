import type { Page, Route } from 'playwright-core'
import { chooseCard, enterPayment } from './createSteps'
import { ask, askForList, type Person, signIn, startWalk, type Walk } from './walk'

let walk: Walk
let page: Page
let person: Person
afterEach(() => walk.close())

async function start(isNew: boolean) {
  walk = await startWalk({ colorScheme: isNew ? 'dark' : 'light' })
  page = walk.page
  person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
}

const text = (words: string | RegExp) => page.getByText(words, { exact: true }).locator('visible=true')
const button = (name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true')
const email = () => page.getByRole('textbox', { name: 'Email' })

const goBack = () => page.getByLabel(/back$/i).locator('visible=true').click()

const now = Math.floor(Date.now() / 1000)
const volumePath = `/ajax/charts/gross_volume?start_time=${now - 3600}&end_time=${now + 3600}&unit=hour`
const readVolume = async () => (await ask<{ total: number }>(walk, person, volumePath)).total

test.each([
  ['classic', false],
  ['2026', true],
])(
  'in the %s look, a card payment shows in the list and in the volume, and gets a receipt',
  async (_look, isNew) => {
    await start(isNew)
    const volume = await readVolume()
    await enterPayment(page, '0.20')
    await page.getByRole('textbox', { name: 'Description:' }).fill('Two loaves')
    await button('Continue').click()
    await chooseCard(page, /accepted/)
    await button('Charge $0.20').click()
    const refusal = text(/The amount is too small/)
    await refusal.waitFor()
    await goBack()
    await refusal.waitFor({ state: 'detached' })
    await goBack()

    await page.getByTestId('amount-input-pos').fill('12.50')
    expect(await page.getByRole('textbox', { name: 'Description:' }).inputValue()).toBe('Two loaves')
    await button('Continue').click()
    await chooseCard(page, /declined/)
    await button('Charge $12.50').click()
    await text('Your card was declined.').waitFor()
    await goBack()
    await chooseCard(page, /accepted/)
    await button('Charge $12.50').click()
    await text("We've processed your charge for $12.50.").waitFor()

    await button('Send receipt').click()
    await email().fill('ada@example')
    await email().blur()
    await text('Please enter a valid email address').waitFor()
    await email().fill('ada@example.com')
    await button('Send receipt for $12.50').click()
    await text('A receipt was sent to ada@example.com').waitFor()
    await button('Done').click()

    await page.getByRole('tab', { name: 'Payments' }).first().click()
    await button(/^\$12.50.*Two loaves/)
      .first()
      .waitFor()
    expect((await readVolume()) - volume).toBe(12_50)
  },
)

test('a charge that lands after its answer has timed out is not called unsuccessful, and not made again', async () => {
  await start(false)
  const volume = await readVolume()
  await enterPayment(page, '12.50')
  await button('Continue').click()
  await chooseCard(page, /accepted/)
  let land!: () => Promise<unknown>
  const delay = async (route: Route) => {
    land = () => page.request.fetch(route.request())
    await route.fulfill({ status: 504, json: { error: { message: 'Gateway timeout' } } })
  }
  await page.route(/\/v1\/payment_intents\/\w+\/confirm$/, delay, { times: 1 })
  await button('Charge $12.50').click()
  await text(/Check your payments before you charge again/).waitFor()
  await land()
  await goBack()
  await button('Charge $12.50').click()
  await text('Your earlier charge of $12.50 went through, so nothing was charged this time.').waitFor()
  expect((await readVolume()) - volume).toBe(12_50)
})

test('an invoice goes to a customer with an email address, and shows among the invoices', async () => {
  await start(false)
  await enterPayment(page, '12.50')
  await button('Continue').click()
  await button(/^Invoice/).click()
  await page.getByTestId('invoice-customer-picker').click()
  await button(/^Rosa Quintero/).click()
  await text(/This customer has no email address/).waitFor()
  expect(await button('Send invoice').isDisabled()).toBe(true)
  await page.getByTestId('invoice-customer-picker').click()
  await button(/^Felix Brandt/).click()
  await page.getByTestId('invoice-date-picker').click()
  await page.locator('.date-picker .days [aria-pressed=true]').click()
  await button('Send invoice').click()
  await text('Invoice for $12.50 sent to felix@example.com.').waitFor()
  await button('Done').click()
  await page.waitForURL('**/home*')
  const newest = await askForList(walk, person, '/v1/invoices?limit=1&expand[]=data.customer')
  expect(newest).toMatchObject([{ total: 12_50, customer: { email: 'felix@example.com' } }])
})
