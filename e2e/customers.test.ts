/*
 * Walks through the life of a customer in the app: finding one in the list, creating, editing,
 * adding a card and attaching to a payment. Each test signs in on a walk of its own, acts through
 * the page, and where the screen cannot prove the result asks the backend as the same person. Two
 * of the tests break the connection on purpose, through armed faults or an offline browser, to
 * check that nothing is made twice and that nothing stale stays on screen.
 */
import type { Page } from 'playwright-core'
import { startCreating } from './createSteps'
import {
  armFault,
  ask,
  askForList,
  button,
  clearFaults,
  comeBackLater,
  goBack,
  looks,
  scrollTo,
  startSignedIn,
  text,
} from './walk'

const field = (page: Page, label: string) => page.getByRole('textbox', { name: label, exact: true })

/**
 * Accepts either name of the menu's button, so the same steps serve both looks.
 */
async function choose(page: Page, action: string) {
  await button(page, /^(More actions|Open menu)$/).click()
  await text(page, action).click()
}

type Customer = { id: string; name: string; email: string; type: string }

test.each(looks)(
  'in the $look look, the list filters and pages, and leads to a customer and a guest',
  async (look) => {
    const walk = await startSignedIn(look)
    const { page, person } = walk
    // In the new look the Customers tab is reached by way of Payments, so that has to be opened
    // first.
    if (look.isNew) await page.getByRole('tab', { name: 'Payments' }).first().click()
    await page.getByRole('tab', { name: 'Customers' }).click()
    // Only this list has guests.
    await text(page, 'Guest').first().waitFor()
    await button(page, 'Created').last().click()
    await text(page, 'Is in the last').click()
    await page.getByRole('textbox').last().fill('20')
    // Listens before the click, as a quick answer could otherwise be missed. The pattern asks for
    // "created" in the address, so a load of the unfiltered list does not count.
    const filtered = page.waitForResponse(/unified_customers_list.*created/)
    await button(page, 'Apply').click()
    await filtered

    // Takes the last guest among the first 60 rows, which puts the row as far down as possible and
    // makes the list load more while it is scrolled.
    const guest = (await askForList<Customer>(walk, person, '/v1/unified_customers_list?limit=60')).findLast(
      ({ type }) => type !== 'customer',
    )!
    // A locator is looked up only when it is used, so it can be made before the row has been
    // loaded.
    const row = text(page, guest.email).last()
    // Leaves the pointer over the list for the scrolling that follows.
    await text(page, 'Guest').first().hover()
    await scrollTo(
      page,
      page.getByRole('button', { name: new RegExp(`^${guest.name} ${guest.email}`) }),
      2000,
    )
    await row.click()
    await text(page, guest.id).waitFor()
    await button(page, 'Email customer').waitFor()

    // The last customer in the list has to be Marta Lindqvist, whose name the rows are checked for
    // below.
    const marta = (await askForList<Customer>(walk, person, '/v1/customers?limit=1000')).at(-1)!
    await page.goto(`${walk.address}/customers?deepLinkDetail=customer/${marta.id}`)
    await text(page, 'Back door, before 7').waitFor()
    await text(page, 'Partially paid').waitFor()
    await button(page, 'View all Payments').click()
    await page.waitForURL(`**/customers/payments?customerId=${marta.id}`)
    const rows = page.getByRole('button', { name: /^\$/ }).locator('visible=true')
    // Waits for a tenth row. Without this, the count of foreign rows would also be 0 on a list
    // that is still empty.
    await rows.nth(9).waitFor()
    expect(await rows.filter({ hasNotText: 'Marta Lindqvist' }).count()).toBe(0)
  },
)

test.each(looks)('in the $look look, a customer is created once, edited, and given a card', async (look) => {
  const walk = await startSignedIn(look)
  const { page, person } = walk
  await startCreating(page, 'Create customer')
  await field(page, 'Name').fill('Ida Brandt')
  await field(page, 'Account email').fill('ida@example')
  await field(page, 'Description').fill('Rye on Fridays')
  await text(page, 'Please enter a valid email address').waitFor()
  await field(page, 'Account email').fill('ida@example.com')

  // Several times, because the browser itself repeats a request whose kept-alive connection dropped.
  await armFault(walk, { match: '/v1/customers', method: 'POST', lost: 'after', times: 9 })
  // The double click and the later Save, pressed once the faults are cleared, must together make a
  // single customer.
  await button(page, 'Save').dblclick()
  await page
    .getByText(/connect|network/i)
    .first()
    .waitFor()
  // Has to come before the next Save, as the armed fault would otherwise meet that request too.
  await clearFaults(walk)
  await button(page, 'Save').click()
  await button(page, 'Go to customer').click()
  await text(page, 'No cards').waitFor()
  // Exactly one: none would mean that the customer was never saved, two that a repeated request
  // was taken as a new one.
  expect(
    (await askForList<Customer>(walk, person, '/v1/customers')).filter(({ name }) => name === 'Ida Brandt'),
  ).toHaveLength(1)

  // The trailing "cus_" limits the fault to requests for a single customer, so the list still
  // loads. The edit form then fails to open and offers "Try again".
  await armFault(walk, { match: '/v1/customers/cus_', method: 'GET', status: 400 })
  await choose(page, 'Edit customer')
  await button(page, 'Try again').click()
  await field(page, 'Name').fill('Ida Weber')
  await button(page, 'Save').click()
  await text(page, 'Ida Weber').first().waitFor()
  // Waits until the form has gone, so that the next check and the menu act on the customer's page.
  await field(page, 'Name').waitFor({ state: 'detached' })
  // The description must outlive an edit that changed only the name.
  await text(page, 'Rye on Fridays').first().waitFor()

  await choose(page, 'Add card')
  // The refused card comes first, to show that another can be chosen without opening the form
  // again.
  await button(page, /declined$/).click()
  await text(page, 'Your card was declined.').waitFor()
  await button(page, /accepted$/).click()
  await text(page, 'Visa •••• 1881').waitFor()
})

test("a customer's page is renewed once the connection is back, if it was lost on return", async () => {
  const walk = await startSignedIn(looks[1])
  const { page, person } = walk
  const [customer] = await askForList<Customer>(walk, person, '/v1/customers?limit=1')
  await page.goto(`${walk.address}/customers?deepLinkDetail=customer/${customer!.id}`)
  await text(page, customer!.name).first().waitFor()
  await page.context().setOffline(true)
  // Renamed while the browser is offline, so the page cannot have learnt of it and still shows the
  // old name.
  await ask(walk, person, `/v1/customers/${customer!.id}`, new URLSearchParams({ name: 'Ida Brandt' }))
  await comeBackLater(walk)
  // Leaves time for the renewal on return to fail before the connection is restored. Going online
  // sooner could let that first attempt succeed.
  await page.waitForTimeout(500)
  await page.context().setOffline(false)
  await text(page, 'Ida Brandt').first().waitFor()
  expect(await text(page, customer!.name).count()).toBe(0)
})

test('a customer created from the notifications opens in home', async () => {
  const { page } = await startSignedIn(looks[0])
  await page.getByRole('tab', { name: 'Notifications' }).click()
  await startCreating(page, 'Create customer')
  await field(page, 'Name').fill('Ida Brandt')
  await button(page, 'Save').click()
  await button(page, 'Go to customer').click()
  await text(page, 'No cards').waitFor()
  // The path must lie under home, although the flow was started from the notifications.
  expect(new URL(page.url()).pathname).toMatch(/^\/home\/customer\//)
})

test.each(looks)('in the $look look, a new customer is attached to a payment that had none', async (look) => {
  const walk = await startSignedIn(look)
  const { page, person } = walk
  type Row = { id: string; customer_id: string | null; guest_customer_id: string | null }
  const payments = await askForList<Row>(walk, person, '/ajax/payment_intents_with_legacy_charges?limit=100')
  // A payment counts as having no customer only if it has no guest either.
  const payment = payments.find((row) => !row.customer_id && !row.guest_customer_id)
  await page.goto(`${walk.address}/payments/payment/${payment?.id}`)
  await text(page, 'Add customer').click()
  // Searches for an existing customer first, and then uses the last "Add customer" button to make
  // a new one instead.
  await field(page, 'Search customers').fill('Lindqv')
  await text(page, 'Marta Lindqvist').waitFor()
  await button(page, 'Add customer').last().click()
  await field(page, 'Name').fill('Ida Brandt')
  await button(page, 'Save').click()
  await button(page, 'Done').click()

  await page.waitForURL(`**/payments/payment/${payment?.id}`)
  await page.getByRole('button', { name: /^Ida Brandt/ }).click()
  await text(page, 'Succeeded').waitFor()
  // Back on the payment, the offer to add a customer must have gone.
  await goBack(page)
  expect(await text(page, 'Add customer').count()).toBe(0)
})
