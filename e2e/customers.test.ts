import type { Page } from 'playwright-core'
import { startCreating } from './createSteps'
import {
  ask,
  askForList,
  comeBackLater,
  type Look,
  looks,
  type Person,
  scrollTo,
  signIn,
  startWalk,
  type Walk,
} from './walk'

let walk: Walk
let page: Page
let person: Person
afterEach(() => walk.close())

async function start({ colorScheme, isNew }: Look) {
  walk = await startWalk({ colorScheme })
  page = walk.page
  person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
}

const text = (words: string | RegExp) => page.getByText(words, { exact: true }).locator('visible=true')
const field = (label: string) => page.getByRole('textbox', { name: label, exact: true })
const button = (name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true')
const goBack = () => page.getByLabel(/back$/i).locator('visible=true').click()
const armFault = (fault: object) =>
  fetch(`${walk.address}/_control/fault`, { method: 'POST', body: JSON.stringify(fault) })

async function choose(action: string) {
  await button(/^(More actions|Open menu)$/).click()
  await text(action).click()
}

const read = <Row>(path: string) => askForList<Row>(walk, person, path)

type Customer = { id: string; name: string; email: string; type: string }

test.each(looks)(
  'in the $look look, the list filters and pages, and leads to a customer and a guest',
  async (look) => {
    await start(look)
    if (look.isNew) await page.getByRole('tab', { name: 'Payments' }).first().click()
    await page.getByRole('tab', { name: 'Customers' }).click()
    // Only this list has guests.
    await text('Guest').first().waitFor()
    await button('Created').last().click()
    await text('Is in the last').click()
    await page.getByRole('textbox').last().fill('20')
    const filtered = page.waitForResponse(/unified_customers_list.*created/)
    await button('Apply').click()
    await filtered

    const guest = (await read<Customer>('/v1/unified_customers_list?limit=60')).findLast(
      ({ type }) => type !== 'customer',
    )!
    const row = text(guest.email).last()
    await text('Guest').first().hover()
    await scrollTo(
      page,
      page.getByRole('button', { name: new RegExp(`^${guest.name} ${guest.email}`) }),
      2000,
    )
    await row.click()
    await text(guest.id).waitFor()
    await button('Email customer').waitFor()

    const marta = (await read<Customer>('/v1/customers?limit=1000')).at(-1)!
    await page.goto(`${walk.address}/customers?deepLinkDetail=customer/${marta.id}`)
    await text('Back door, before 7').waitFor()
    await text('Partially paid').waitFor()
    await button('View all Payments').click()
    await page.waitForURL(`**/customers/payments?customerId=${marta.id}`)
    const rows = page.getByRole('button', { name: /^\$/ }).locator('visible=true')
    await rows.nth(9).waitFor()
    expect(await rows.filter({ hasNotText: 'Marta Lindqvist' }).count()).toBe(0)
  },
)

test.each(looks)('in the $look look, a customer is created once, edited, and given a card', async (look) => {
  await start(look)
  await startCreating(page, 'Create customer')
  await field('Name').fill('Ida Brandt')
  await field('Account email').fill('ida@example')
  await field('Description').fill('Rye on Fridays')
  await text('Please enter a valid email address').waitFor()
  await field('Account email').fill('ida@example.com')

  // Several times, because the browser itself repeats a request whose kept-alive connection dropped.
  await armFault({ match: '/v1/customers', method: 'POST', lost: 'after', times: 9 })
  await button('Save').dblclick()
  await page
    .getByText(/connect|network/i)
    .first()
    .waitFor()
  await fetch(`${walk.address}/_control/fault`, { method: 'DELETE' })
  await button('Save').click()
  await button('Go to customer').click()
  await text('No cards').waitFor()
  expect((await read<Customer>('/v1/customers')).filter(({ name }) => name === 'Ida Brandt')).toHaveLength(1)

  await armFault({ match: '/v1/customers/cus_', method: 'GET', status: 400 })
  await choose('Edit customer')
  await button('Try again').click()
  await field('Name').fill('Ida Weber')
  await button('Save').click()
  await text('Ida Weber').first().waitFor()
  await field('Name').waitFor({ state: 'detached' })
  await text('Rye on Fridays').first().waitFor()

  await choose('Add card')
  await button(/declined$/).click()
  await text('Your card was declined.').waitFor()
  await button(/accepted$/).click()
  await text('Visa •••• 1881').waitFor()
})

test("a customer's page is renewed once the connection is back, if it was lost on return", async () => {
  await start(looks[1])
  const [customer] = await read<Customer>('/v1/customers?limit=1')
  await page.goto(`${walk.address}/customers?deepLinkDetail=customer/${customer!.id}`)
  await text(customer!.name).first().waitFor()
  await page.context().setOffline(true)
  await ask(walk, person, `/v1/customers/${customer!.id}`, new URLSearchParams({ name: 'Ida Brandt' }))
  await comeBackLater(walk)
  await page.waitForTimeout(500)
  await page.context().setOffline(false)
  await text('Ida Brandt').first().waitFor()
  expect(await text(customer!.name).count()).toBe(0)
})

test('a customer created from the notifications opens in home', async () => {
  await start(looks[0])
  await page.getByRole('tab', { name: 'Notifications' }).click()
  await startCreating(page, 'Create customer')
  await field('Name').fill('Ida Brandt')
  await button('Save').click()
  await button('Go to customer').click()
  await text('No cards').waitFor()
  expect(new URL(page.url()).pathname).toMatch(/^\/home\/customer\//)
})

test.each(looks)('in the $look look, a new customer is attached to a payment that had none', async (look) => {
  await start(look)
  type Row = { id: string; customer_id: string | null; guest_customer_id: string | null }
  const payments = await read<Row>('/ajax/payment_intents_with_legacy_charges?limit=100')
  const payment = payments.find((row) => !row.customer_id && !row.guest_customer_id)
  await page.goto(`${walk.address}/payments/payment/${payment?.id}`)
  await text('Add customer').click()
  await field('Search customers').fill('Lindqv')
  await text('Marta Lindqvist').waitFor()
  await button('Add customer').last().click()
  await field('Name').fill('Ida Brandt')
  await button('Save').click()
  await button('Done').click()

  await page.waitForURL(`**/payments/payment/${payment?.id}`)
  await page.getByRole('button', { name: /^Ida Brandt/ }).click()
  await text('Succeeded').waitFor()
  await goBack()
  expect(await text('Add customer').count()).toBe(0)
})
