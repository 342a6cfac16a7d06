import type { Page } from 'playwright-core'
import { askForList, looks, type Person, scrollTo, signIn, startWalk, type Walk } from './walk'

type Row = { id: string; amount: number; customer_id: string | null }

let walk: Walk
const start = async (colorScheme: 'light' | 'dark') => {
  walk = await startWalk({ colorScheme })
  return walk.page
}
afterEach(() => walk.close())

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
// Back is a button or a link, and its label may include the destination: "$4.91 payment, back".
const goBack = (page: Page) => page.getByLabel(/back$/i).locator('visible=true').click()
const chooseLook = (isNew: boolean) => ({ flags: { ivro_mobile_new_ui_enabled: isNew } })

/** Fetches the business's payments directly from the backend, newest first. */
function readPayments(person: Person, status?: string): Promise<Row[]> {
  const filter = status ? `&status[]=${status}` : ''
  return askForList(walk, person, `/ajax/payment_intents_with_legacy_charges?limit=100000${filter}`)
}

test.each(looks)(
  'in the $look look, filters and pages lead to the oldest failed payment of two years',
  async ({ colorScheme, isNew }) => {
    const page = await start(colorScheme)
    const person = await signIn(walk, 'owner', chooseLook(isNew))
    const failed = await readPayments(person, 'failed')
    const oldest = failed.at(-1)
    expect(failed.length).toBeGreaterThan(40)

    await page.getByRole('tab', { name: 'Payments' }).first().click()
    await press(page, 'Status')
    await page.getByText('Failed', { exact: true }).last().click()
    await press(page, 'Apply')
    await press(page, 'Created')
    await page.getByText('Is in the last').click()
    await page.getByRole('textbox').last().fill('730')
    await press(page, 'Apply')
    await page.getByText('Succeeded').first().waitFor({ state: 'detached' })

    const amount = page.getByText(`$${((oldest?.amount ?? 0) / 100).toFixed(2)}`).last()
    await page.getByText('Failed', { exact: true }).last().hover()
    await scrollTo(page, amount, 4000)
    await amount.click()
    await page.getByText(oldest?.id ?? '', { exact: true }).waitFor()
    await page.getByText('The bank returned the decline code').waitFor()
  },
)

test.each(looks)(
  'in the $look look, a payment leads to its dispute and to all payments with its card',
  async ({ colorScheme, isNew }) => {
    const page = await start(colorScheme)
    const person = await signIn(walk, 'owner', chooseLook(isNew))
    const payments = await readPayments(person)
    // Picks a recent payment whose card has more payments than the card's page shows.
    const disputed = (await readPayments(person, 'disputed')).find(({ id, customer_id }) => {
      const own = payments.filter((payment) => customer_id && payment.customer_id === customer_id)
      return own.length > 3 && own.findIndex((payment) => payment.id === id) < 5
    })
    await page.goto(`${walk.address}/payments/payment/${disputed?.id}`)

    await page.getByText(/^(Won|Lost|Needs Response|Under Review)$/).click()
    await page.getByText('Disputed payment').waitFor()
    await goBack(page)
    await page.getByText(/••••/).click()
    await page.getByText('Fingerprint').waitFor()
    await page.getByRole('button', { name: /^View all \d+ total$/ }).click()
    await page.waitForURL('**/searchPayments/**')
    const amount = `$${((disputed?.amount ?? 0) / 100).toFixed(2)}`
    await page.getByText(amount).last().waitFor()
    const status = page.getByText('Disputed', { exact: true }).last()
    await status.waitFor()
    expect(await status.isVisible()).toBe(true)
  },
)

test('a link lands on the payment, with home below it', async () => {
  const page = await start('light')
  const person = await signIn(walk)
  const [payment] = await readPayments(person, 'successful')
  await page.goto(`${walk.address}/home/payment/${payment?.id}`)
  await page.getByText(payment?.id ?? '', { exact: true }).waitFor()
  await goBack(page)
  await page.getByText(payment?.id ?? '', { exact: true }).waitFor({ state: 'detached' })
  await page.waitForURL(({ pathname }) => pathname === '/home')
  expect(new URL(page.url()).pathname).toBe('/home')
})

test('a link to a page and a payment shows the page after going back from the payment', async () => {
  const page = await start('dark')
  const person = await signIn(walk, 'owner', chooseLook(false))
  const [payment] = await readPayments(person, 'successful')
  const link = `deepLinkSection=subscriptions&deepLinkDetail=payment/${payment?.id}`
  await page.goto(`${walk.address}/payments?${link}`)
  await page.getByText(payment?.id ?? '', { exact: true }).waitFor()
  await goBack(page)
  await page.getByRole('tab', { name: 'Subscriptions', selected: true }).waitFor()
  // The payments page is off screen to the left.
  expect((await page.getByText('Succeeded').first().boundingBox())?.x).toBeLessThan(0)
})
