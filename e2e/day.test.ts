/*
 * Checks that one change in the app shows at once on every screen that depends on it: home,
 * balances, lists and search. Each test opens those screens before it changes anything, so that
 * later visits find content that was already loaded and has to be renewed. The check helpers fetch
 * the expected figures from the backend at the time of the call and then wait for the page to show
 * them. They share the walk, page, person and look held in module variables, so `start` has to run
 * before any of them.
 */
import type { Page } from 'playwright-core'
import { chooseCard, enterPayment, startCreating } from './createSteps'
import { enterPayout, startSending } from './sendMoneySteps'
import { chooseBelow } from './transferSteps'
import {
  ask,
  askForList,
  dollars,
  goBack,
  lastButton,
  type Look,
  looks,
  type Person,
  signIn,
  startWalk,
  text,
  type Walk,
} from './walk'

/**
 * `created` is in seconds and `amount` in cents. Customers are read with this type too, but only
 * their `created` is used.
 */
type Payment = { amount: number; created: number; id: string }
type Balances = { total_aggregated_available: number; payments_balance_summary: Record<string, number> }

let walk: Walk
let page: Page
let person: Person
let isNewLook: boolean
// Each test is a long walk: on a busy machine it takes more than the usual minute.
jest.setTimeout(120_000)
// Every test starts a walk of its own, so each one is closed here even when its test fails.
afterEach(() => walk.close())

async function start({ colorScheme, isNew }: Look) {
  walk = await startWalk({ colorScheme })
  page = walk.page
  isNewLook = isNew
  person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
}

/** Of the app's tab bar, which comes after a screen's own tabs. */
const openTab = (name: string | RegExp) => page.getByRole('tab', { name }).last().click()

/**
 * The calendar day in New York, whatever the time zone of the machine. For example, 03:00 UTC on
 * July 2 still belongs to July 1 there.
 */
const dayOf = (date: number) => new Date(date).toLocaleDateString('en-US', { timeZone: 'America/New_York' })
/**
 * Compares calendar days, not spans of 24 hours: 1 means today alone, and 7 means today and the
 * six days before it.
 */
const isWithin =
  (days: number) =>
  ({ created }: Payment) =>
    Array.from({ length: days }, (_, ago) => dayOf(Date.now() - ago * 86_400_000)).includes(
      dayOf(created * 1000),
    )

/** Today's three figures on home and the week's payments in its charts, against the backend's lists. */
async function checkHome(): Promise<void> {
  // Refunded and disputed payments still count here, and their amounts are summed without taking
  // off what was returned.
  const paid = ['successful', 'refunded', 'partially_refunded', 'disputed']
  const query = new URLSearchParams([['limit', '1000'], ...paid.map((status) => ['status[]', status])])
  const path = `/ajax/payment_intents_with_legacy_charges?${query}`
  const all = await askForList<Payment>(walk, person, path)
  const payments = all.filter(isWithin(1))
  const customers = await askForList<Payment>(walk, person, '/v1/customers?limit=1000')
  const newCustomers = customers.filter(isWithin(1)).length
  const volume = dollars(payments.reduce((sum, { amount }) => sum + amount, 0))
  await openTab('Home')
  // Waits for the week's number of payments as text on home, before the look decides how today's
  // figures are read.
  await text(page, `${all.filter(isWithin(7)).length}`)
    .first()
    .waitFor()
  if (!isNewLook) {
    // The older look is matched as one run of text in the element around "Today". With one payment
    // of $48.50 and one new customer it reads "Gross volume$48.50Payments1Customers1".
    const figures = `Gross volume${volume}Payments${payments.length}Customers${newCustomers}`
    await text(page, 'Today').first().locator('xpath=..').filter({ hasText: figures }).waitFor()
    return
  }
  // The new look has a card for each figure. The match is exact, so that a 1 is not found inside a
  // 12.
  for (const [card, figure] of [
    ['gross-volume', volume],
    ['successful_charge_count', payments.length],
    ['new_customer_count', newCustomers],
  ] as const) {
    await page.getByTestId(`home-summary-${card}`).getByText(`${figure}`, { exact: true }).first().waitFor()
  }
}

/** The total and what is on the way, against the backend's balances. Returns the total. */
async function checkBalances(): Promise<number> {
  const { data } = await ask<{ data: Balances }>(walk, person, '/v1/money_management/balance_summary')
  await openTab(/^(Balances|Holdra)$/)
  await text(page, dollars(data.total_aggregated_available)).first().waitFor()
  // A missing pending entry is taken as zero, so the text is still expected.
  await text(
    page,
    `${dollars(data.payments_balance_summary['aggregated_pending'] ?? 0)} on the way`,
  ).waitFor()
  // In cents, so that a caller can subtract what it has sent.
  return data.total_aggregated_available
}

/**
 * Types the words once. Later calls of `checkSearch` only return to the tab, so a new result can
 * appear only if the search was renewed.
 */
async function searchFor(words: string): Promise<void> {
  await openTab('Search')
  // Starts listening before the words are filled in, so the answer cannot slip past.
  const answer = page.waitForResponse(/tillbook_search.*query/)
  await page
    .getByPlaceholder(/^Search/)
    .locator('visible=true')
    .fill(words)
  await answer
}

/** The results of the earlier search, which nobody has typed again. */
async function checkSearch(row: RegExp): Promise<void> {
  await openTab('Search')
  await lastButton(page, row).waitFor()
}

/**
 * Takes the first tab of that name, as a screen's own tabs precede the tab bar. `openTab` takes
 * the last one for the same reason, which matters for "Payments", found in both.
 */
async function openList(name: string): Promise<void> {
  await openTab('Payments')
  await page.getByRole('tab', { name }).first().click()
}

test.each(looks)(
  'in the $look look, a new customer, a payment and its refund show everywhere at once',
  async (look) => {
    await start(look)
    await checkHome()
    await checkBalances()
    // Searches for a customer who does not exist yet, so the result expected later cannot come
    // from this first answer.
    await searchFor('ida brandt')

    await openTab('Home')
    await startCreating(page, 'Create customer')
    await page.getByRole('textbox', { name: 'Name', exact: true }).fill('Ida Brandt')
    await page.getByRole('textbox', { name: 'Account email', exact: true }).fill('ida@example.com')
    await lastButton(page, 'Save').click()
    await lastButton(page, 'Done').click()
    await checkHome()
    await checkSearch(/^Ida Brandt/)

    await openList('Payments')
    // Lets the list load before the payment is made, so that the new row has to reach a list that
    // was already shown.
    await lastButton(page, /^\$/).waitFor()
    await openTab('Home')
    await enterPayment(page, '48.50')
    await page.getByRole('textbox', { name: 'Description:' }).fill('Cake for Ida Brandt')
    await lastButton(page, 'Continue').click()
    await chooseCard(page, /accepted/)
    await lastButton(page, 'Charge $48.50').click()
    await lastButton(page, 'Done').click()
    await checkHome()
    await checkBalances()
    await checkSearch(/^\$48.50.*Succeeded/)

    await openTab('Payments')
    await lastButton(page, /^\$48.50.*Cake for Ida/).click()
    await lastButton(page, 'Refund').click()
    // Less than the whole: $8.50 of $48.50 leaves $40.00, which is why a partial refund is
    // expected below.
    await page.getByTestId('amount-input-pos').fill('8.50')
    await lastButton(page, 'Refund').click()
    await lastButton(page, 'Done').click()
    await goBack(page)
    await lastButton(page, /^\$48.50.*Partial.*refund/i).waitFor()
    await checkBalances()
    await checkHome()
    await checkSearch(/^\$48.50.*Partial.*refund/i)
    // No screen visited on the way may have been left showing an error.
    expect(await page.getByTestId('error-view').count()).toBe(0)
  },
)

test('an invoice that is sent and then paid shows as such in its list and in search', async () => {
  await start(looks[1])
  await searchFor('felix brandt')
  await openList('Invoices')
  // The invoices must have loaded before the new one is sent, for the same reason as the payments
  // in the test above.
  await lastButton(page, /^\$/).waitFor()
  await openTab('Home')
  await enterPayment(page, '12.50')
  await lastButton(page, 'Continue').click()
  await lastButton(page, /^Invoice/).click()
  await page.getByTestId('invoice-customer-picker').click()
  await lastButton(page, /^Felix Brandt/).click()
  await lastButton(page, 'Send invoice').click()
  await lastButton(page, 'Done').click()
  // The same result is looked for twice without typing again, first as open and then as paid.
  await checkSearch(/^\$12.50.*Open/)

  await openTab('Payments')
  await lastButton(page, /^\$12.50.*felix.*Open/).click()
  await lastButton(page, 'More actions').click()
  await text(page, 'Change status').click()
  await page.getByRole('radio', { name: 'Mark as paid' }).click()
  await lastButton(page, 'Apply').click()
  await text(page, 'Status changed').waitFor()
  await goBack(page)
  await lastButton(page, /^\$12.50.*felix.*Paid/).waitFor()
  await checkSearch(/^\$12.50.*Paid/)
  await checkHome()
  await checkBalances()
  expect(await page.getByTestId('error-view').count()).toBe(0)
})

test('a payout and sent money show in the balances, their lists and search at once', async () => {
  await start(looks[0])
  // The total in cents from which both outgoing amounts are subtracted below.
  const before = await checkBalances()
  await searchFor('12.34')
  await openTab('Home')
  await startCreating(page, 'Pay out funds')
  await page.getByTestId('amount-input-pos').fill('12.34')
  await lastButton(page, 'Pay out $12.34').click()
  await text(page, 'Payout successful').waitFor()
  await lastButton(page, 'Close').click()
  // 12_34 is 1234 cents. A total of 100000 has to become 98766.
  expect(await checkBalances()).toBe(before - 12_34)
  await lastButton(page, /^\$12.34/).waitFor()
  await checkSearch(/^\$12.34.*Hudson/)

  await openTab(/^(Balances|Holdra)$/)
  await page.getByRole('tab', { name: 'Financial account' }).click()
  await startSending(page, 'Pier Properties')
  // The list has no payments from the payments balance.
  await lastButton(page, /^Payments balance/).click()
  await chooseBelow(page, 'From', 'Operating account')
  await enterPayout(page, '15.00')
  await lastButton(page, 'Confirm').click()
  await text(page, '$15.00 sent to Pier Properties').waitFor()
  await page.goBack()
  // Strictly less: from 100000, the total has to fall below 97266, so more than the $12.34 and
  // $15.00 has left by now.
  expect(await checkBalances()).toBeLessThan(before - 12_34 - 15_00)
  await lastButton(page, /^Pier Properties/).waitFor()
  await checkHome()
})
