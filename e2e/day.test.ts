import type { Page } from 'playwright-core'
import { chooseCard, enterPayment, startCreating } from './createSteps'
import { enterPayout, startSending } from './sendMoneySteps'
import { ask, askForList, type Person, signIn, startWalk, type Walk } from './walk'

type Payment = { amount: number; created: number; id: string }
type Balances = { total_aggregated_available: number; payments_balance_summary: Record<string, number> }

let walk: Walk
let page: Page
let person: Person
beforeEach(async () => {
  walk = await startWalk()
  page = walk.page
  person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: true } })
})
afterEach(() => walk.close())

const text = (words: string | RegExp) => page.getByText(words, { exact: true }).locator('visible=true')
const button = (name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last()
const openTab = (name: string | RegExp) => page.getByRole('tab', { name }).first().click()
const goBack = () => page.getByLabel(/back$/i).locator('visible=true').click()

const dollars = (cents: number) =>
  (cents / 100).toLocaleString('en-US', { style: 'currency', currency: 'USD' })

const dayOf = (date: number) => new Date(date).toLocaleDateString('en-US', { timeZone: 'America/New_York' })
const isToday = ({ created }: { created: number }) => dayOf(created * 1000) === dayOf(Date.now())

/** Today's three figures on home, against the backend's lists. */
async function checkHome(): Promise<void> {
  const paid = ['successful', 'refunded', 'partially_refunded', 'disputed']
  const query = new URLSearchParams([['limit', '1000'], ...paid.map((status) => ['status[]', status])])
  const path = `/ajax/payment_intents_with_legacy_charges?${query}`
  const payments = (await askForList<Payment>(walk, person, path)).filter(isToday)
  const customers = await askForList<Payment>(walk, person, '/v1/customers?limit=1000')
  const volume = payments.reduce((sum, { amount }) => sum + amount, 0)
  await openTab('Home')
  for (const [card, figure] of [
    ['gross-volume', dollars(volume)],
    ['successful_charge_count', payments.length],
    ['new_customer_count', customers.filter(isToday).length],
  ] as const) {
    await page.getByTestId(`home-summary-${card}`).getByText(`${figure}`, { exact: true }).first().waitFor()
  }
}

/** The total and what is on the way, against the backend's balances. Returns the total. */
async function checkBalances(): Promise<number> {
  const { data } = await ask<{ data: Balances }>(walk, person, '/v1/money_management/balance_summary')
  await openTab(/^(Balances|Holdra)$/)
  await text(dollars(data.total_aggregated_available)).first().waitFor()
  await text(`${dollars(data.payments_balance_summary['aggregated_pending'] ?? 0)} on the way`).waitFor()
  return data.total_aggregated_available
}

async function searchFor(words: string, found: string | RegExp): Promise<void> {
  await openTab('Search')
  const field = page.getByPlaceholder(/^Search/).locator('visible=true')
  await field.fill('')
  await field.fill(words)
  await text(found).first().waitFor()
}

test('a new customer and a payment show everywhere at once, and so does a refund', async () => {
  await checkHome()
  await checkBalances()
  await searchFor('ida brandt', /^No results/)

  await openTab('Home')
  await startCreating(page, 'Create customer')
  await page.getByRole('textbox', { name: 'Name', exact: true }).fill('Ida Brandt')
  await page.getByRole('textbox', { name: 'Account email', exact: true }).fill('ida@example.com')
  await button('Save').click()
  await button('Done').click()
  await checkHome()
  await searchFor('ida brandt', 'Ida Brandt')
  await openTab('Payments')
  await page.getByRole('tab', { name: 'Customers' }).click()
  await button(/^Ida Brandt/).waitFor()

  await openTab('Home')
  await enterPayment(page, '48.50')
  await page.getByRole('textbox', { name: 'Description:' }).fill('Cake for Ida')
  await button('Continue').click()
  await chooseCard(page, /accepted/)
  await button('Charge $48.50').click()
  await button('Done').click()
  await checkHome()
  await checkBalances()

  await openTab('Payments')
  await page.getByRole('tab', { name: 'Payments' }).last().click()
  await button(/^\$48.50.*Cake for Ida/).click()
  await button('Refund').click()
  await page.getByTestId('amount-input-pos').fill('8.50')
  await button('Refund').click()
  await text('Refund successful').waitFor()
  await button('Close').click()
  await goBack()
  await button(/^\$48.50.*Partial.*refund/i).waitFor()
  await checkBalances()
  await checkHome()
  expect(await page.getByTestId('error-view').count()).toBe(0)
})

test('a payout and sent money show in the balances at once', async () => {
  const before = await checkBalances()
  await openTab('Home')
  await startCreating(page, 'Pay out funds')
  await page.getByTestId('amount-input-pos').fill('12.34')
  await button('Pay out $12.34').click()
  await text('Payout successful').waitFor()
  await button('Close').click()
  expect(await checkBalances()).toBe(before - 12_34)
  await text('$12.34').first().waitFor()

  await startSending(page, 'Pier Properties')
  await enterPayout(page, '15.00')
  await button('Confirm').click()
  await text('$15.00 sent to Pier Properties').waitFor()
  await page.goBack()
  expect(await checkBalances()).toBeLessThan(before - 12_34 - 15_00)
  await checkHome()
})
