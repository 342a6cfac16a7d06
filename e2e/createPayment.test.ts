import type { Page } from 'playwright-core'
import { type Person, signIn, startWalk, type Walk } from './walk'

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

async function enterAmount(amount: string) {
  await button('Create').first().click()
  await text('Charge card or send invoice').click()
  await page.getByTestId('amount-input-pos').fill(amount)
}

async function chooseCard(card: RegExp) {
  await button(/^Card/).click()
  await button(/^(Add card|Visa)/).click()
  await button(card).click()
}

async function read<Answer>(path: string): Promise<Answer> {
  const headers = { authorization: `Bearer ${person.session.key}` }
  return (await (await fetch(walk.address + path, { headers })).json()) as Answer
}

const now = Math.floor(Date.now() / 1000)
const volumePath = `/ajax/charts/gross_volume?start_time=${now - 3600}&end_time=${now + 3600}&unit=hour`
const readVolume = async () => (await read<{ total: number }>(volumePath)).total

test.each([
  ['classic', false],
  ['2026', true],
])(
  'in the %s look, a card payment shows in the list and in the volume, and gets a receipt',
  async (_look, isNew) => {
    await start(isNew)
    const volume = await readVolume()
    await enterAmount('0.20')
    await page.getByRole('textbox', { name: 'Description:' }).fill('Two loaves')
    await button('Continue').click()
    await chooseCard(/accepted/)
    await button('Charge $0.20').click()
    await text(/The amount is too small/).waitFor()
    await page.getByLabel(/back$/i).locator('visible=true').click()
    await page.getByLabel(/back$/i).locator('visible=true').click()

    await page.getByTestId('amount-input-pos').fill('12.50')
    expect(await page.getByRole('textbox', { name: 'Description:' }).inputValue()).toBe('Two loaves')
    await button('Continue').click()
    await chooseCard(/declined/)
    await button('Charge $12.50').click()
    await text('Your card was declined.').waitFor()
    await page.getByLabel(/back$/i).locator('visible=true').click()
    await chooseCard(/accepted/)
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

test('an invoice goes to a customer with an email address, and shows among the invoices', async () => {
  await start(false)
  await enterAmount('12.50')
  await button('Continue').click()
  await button(/^Invoice/).click()
  await page.getByTestId('invoice-customer-picker').click()
  await button(/^Rosa Quintero/).click()
  await text(/This customer has no email address/).waitFor()
  expect(await button('Send invoice').isDisabled()).toBe(true)
  await page.getByTestId('invoice-customer-picker').click()
  await button(/^Felix Brandt/).click()
  await button('Send invoice').click()
  await text('Invoice for $12.50 sent to felix@example.com.').waitFor()
  await button('Done').click()
  await page.waitForURL('**/home*')
  type Invoices = { data: { total: number; customer: { email: string } }[] }
  const { data } = await read<Invoices>('/v1/invoices?limit=1&expand[]=data.customer')
  expect(data).toMatchObject([{ total: 12_50, customer: { email: 'felix@example.com' } }])
})
