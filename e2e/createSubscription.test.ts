import type { Page } from 'playwright-core'
import type { Persona } from '../local-backend/seed/scenario'
import { type Customer, startSubscription } from './createSteps'
import { askForList, signIn, startWalk, type Walk } from './walk'

let walk: Walk
let page: Page
afterEach(() => walk.close())

const text = (words: string | RegExp) => page.getByText(words, { exact: true }).locator('visible=true')
const button = (name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true')

async function start(as: Persona, isNew: boolean, isWanted?: (customer: Customer) => boolean) {
  walk = await startWalk({ colorScheme: isNew ? 'dark' : 'light' })
  page = walk.page
  const person = await signIn(walk, as, { flags: { ivro_mobile_new_ui_enabled: isNew } })
  const customer = await startSubscription(walk, person, isWanted)
  return { customer, ask: <Row>(path: string) => askForList<Row>(walk, person, path) }
}

test.each([
  { look: 'classic', isNew: false },
  { look: '2026', isNew: true },
])('in the $look look, the first payment for two prices is the total shown', async ({ isNew }) => {
  const { customer, ask } = await start('owner', isNew)
  const payments = `/ajax/payment_intents_with_legacy_charges?limit=1000&customer=${customer.id}`
  const before = await ask(payments)
  await text('Sourdough subscription').click()
  await text('$32.00').waitFor()
  await button('Increase quantity').click()
  await text('$64.00').waitFor()
  await button('Add another product').click()
  await text('Weekend box').click()
  await text(/month$/)
    .first()
    .click()
  await text('Weekend box').waitFor()
  const total = text('Total')
    .locator('xpath=following-sibling::*[1]')
    .filter({ hasText: '$', hasNotText: '$64.00' })
  await total.waitFor()
  const shown = Number((await total.textContent())?.slice(1))
  expect(shown).toBeGreaterThan(64)
  await button('Confirm').click()
  await text('Subscription created').waitFor()
  await page.waitForURL(`**/customer/${customer.id}*`)

  const [payment, ...others] = await ask<{ amount: number }>(payments)
  expect(others).toHaveLength(before.length)
  expect(payment?.amount).toBe(Math.round(shown * 100))
  const [invoice] = await ask<{ total: number; status: string }>(
    `/v1/invoices?customer=${customer.id}&limit=1`,
  )
  expect(invoice).toMatchObject({ status: 'paid', total: payment?.amount })
})

test('an operator needs an approval above $100', async () => {
  const { customer, ask } = await start('analyst', false)
  const subscriptions = `/v1/subscriptions?status=all&customer=${customer.id}`
  const before = await ask(subscriptions)
  await text('Sourdough subscription').click()
  for (let times = 0; times < 3; times += 1) await button('Increase quantity').click()
  await text('$128.00').waitFor()
  await button('Confirm').click()
  await text(/needs to be reviewed by another admin before it can be created/).waitFor()
  await button('Close').click()
  await page.waitForURL(`**/customer/${customer.id}*`)
  expect(await ask(subscriptions)).toHaveLength(before.length)
})

test('a declined card says so, makes nothing and keeps the lines', async () => {
  const { customer, ask } = await start('owner', false, ({ name }) => name === 'Hana Sato')
  const subscriptions = `/v1/subscriptions?status=all&customer=${customer.id}`
  const before = await ask(subscriptions)
  await text('Sourdough subscription').click()
  await text('$32.00').waitFor()
  await button('Confirm').click()
  await text(/declined|insufficient/i).waitFor()
  expect(await text('Sourdough subscription').count()).toBe(1)
  expect(await ask(subscriptions)).toHaveLength(before.length)
  await page.getByRole('button', { name: 'Confirm', disabled: false }).waitFor()
})
