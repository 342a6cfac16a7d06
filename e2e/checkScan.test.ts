import type { Page } from 'playwright-core'
import { photographCheck, startCreating } from './createSteps'
import { ask, askForList, control, type Person, signIn, startWalk, type Walk } from './walk'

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
const amount = () => page.getByRole('textbox', { name: /^Amount/ })
const description = () => page.getByRole('textbox', { name: 'Description (optional)' })

test('a photographed check is verified and deposited, and shows among the payments', async () => {
  await start(true)
  await startCreating(page, 'Submit check')
  await photographCheck(page)
  await amount().fill('12.50')
  await text('+ Add customer').click()
  await button(/^Felix Brandt/).click()
  await description().fill('Two weeks of bread')
  await button('Submit check').click()
  await text('Verifying...').first().waitFor()
  await text('Check submitted').waitFor()
  await button('Done').click()
  await page.getByRole('tab', { name: 'Payments' }).first().click()
  await button(/^\$12.50.*Two weeks of bread/)
    .filter({ hasText: 'Succeeded' })
    .first()
    .waitFor()
  const path = '/ajax/payment_intents_with_legacy_charges?limit=20'
  const payments = await askForList<{ amount: number; description: string | null }>(walk, person, path)
  expect(payments.filter((payment) => payment.description === 'Two weeks of bread')).toMatchObject([
    { amount: 12_50 },
  ])
})

test('a check pays its invoice, which then shows as paid', async () => {
  await start(false)
  type Invoice = { id: string; amount_remaining: number }
  const open = await askForList<Invoice>(walk, person, '/v1/invoices?limit=100&status=open')
  const invoice = open.find(({ amount_remaining: remaining }) => remaining > 0 && remaining < 25_000_00)
  await page.goto(`${walk.address}/payments/invoice/${invoice?.id}`)
  await button('Submit check').click()
  await photographCheck(page)
  const remaining = await amount().inputValue()
  await amount().fill('24999.99')
  await text('Check amount must not exceed amount remaining on invoice.').waitFor()
  await amount().fill(remaining)
  await button('Submit check').last().click()
  await text('Check submitted').waitFor()
  await button('Done').click()
  await text('Paid').first().waitFor()
  expect(await ask(walk, person, `/v1/invoices/${invoice?.id}`)).toMatchObject({
    status: 'paid',
    amount_remaining: 0,
  })
})

test('after an unreadable check or a refused amount, nothing typed is lost', async () => {
  await start(false)
  await startCreating(page, 'Submit check')
  await photographCheck(page)
  await amount().fill('30000')
  await description().fill('Wedding cake')
  await button('Submit check').click()
  await text('A check may be worth at most $25,000.00.').waitFor()
  await amount().fill('300')
  await control(walk, 'next_check', { email: person.email, outcome: 'halted' })
  await button('Submit check').click()
  await text(/^Your check could not be verified/).waitFor()
  expect([await amount().inputValue(), await description().inputValue()]).toEqual(['300.00', 'Wedding cake'])
  await button('Submit check').click()
  await text('Check submitted').waitFor()
})
