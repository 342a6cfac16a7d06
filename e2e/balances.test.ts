/*
 * Compares the balances tab and its accounts with what the backend itself reports, and walks
 * through the changes an owner can make to an account. Expected totals are fetched with
 * `readBooks`, while the small helpers find, press and wait in whichever walk the current test has
 * started. Later tests disturb the app with lost answers, failed requests, held responses and
 * changed flags, and check that it neither shows stale amounts nor repeats a change.
 */
import type { Route } from 'playwright-core'
import { openSettings, switchBusiness } from './settingsSteps'
import {
  armFault,
  ask,
  askForList,
  clearFaults,
  dollars,
  type Person,
  signIn,
  startWalk,
  text,
  type Walk,
} from './walk'

type Summary = { data: { total_aggregated_available: number; payments_balance_summary: Balance } }
type Balance = { aggregated_available: number; aggregated_pending: number }

let walk: Walk
afterEach(() => walk.close())

/**
 * Accepts either name of the tab. `first()` is needed because Playwright refuses to click when
 * several elements match.
 */
const openBalances = () =>
  walk.page
    .getByRole('tab', { name: /^(Balances|Holdra)$/ })
    .first()
    .click()
/**
 * Works as an assertion too: the test fails if the words do not appear in time.
 */
const read = (words: string) => text(walk.page, words).first().waitFor()

/** Fetches the balances directly from the backend. */
const readBooks = async (person: Person) =>
  (await ask<Summary>(walk, person, '/v1/money_management/balance_summary')).data

/**
 * Takes the last visible match, so that a sheet's button wins over one of the same name on the
 * screen below. A plain string also matches longer names, so pass an anchored pattern where that
 * matters.
 */
const button = (name: string | RegExp) =>
  walk.page.getByRole('button', { name }).locator('visible=true').last()
const press = (name: string | RegExp) => button(name).click()
/**
 * Looks at the path alone, so a query string does not disturb patterns that end in `$`.
 */
const arriveAt = (path: RegExp) => walk.page.waitForURL(({ pathname }) => path.test(pathname))

const openAccount = (name: string) =>
  walk.page.getByTestId('account-rows').filter({ hasText: name }).getByRole('button').first().click()

/**
 * `last()` prefers the menu's entry when the same words also stand elsewhere on the screen.
 */
async function choose(item: string) {
  await press('Account actions')
  await text(walk.page, item).last().click()
}

/** Waits for the sheet to go, since it covers the screen until then. */
async function closeSheet() {
  await press('Done')
  await button('Done').waitFor({ state: 'detached' })
}

/** Every time, because the browser repeats a request by itself when a reused connection drops. */
const loseAnswerOf = (match: string) => armFault(walk, { match, lost: 'after', times: 100 })

const looks = [
  ['classic', false],
  ['2026', true],
] as const

test.each(looks)(
  'in the %s look, the tab shows the backend’s balances, and its actions open their flows',
  async (_look, isNew) => {
    walk = await startWalk()
    const person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
    const { total_aggregated_available: total, payments_balance_summary: payments } = await readBooks(person)
    await openBalances()
    await read(dollars(total))
    await read(dollars(payments.aggregated_available))
    await read(`${dollars(payments.aggregated_pending)} on the way`)
    for (const place of ['Operating account', 'Taxes', 'Rainy days', 'USD Coin']) await read(place)
    await read('3.2% a year')
    await read('Holdra')
    // Holds only while the flag for vaults is off; a later test turns it on. The reads above make
    // sure that the accounts have loaded before this count.
    expect(await text(walk.page, 'Vault').count()).toBe(0)

    for (const [action, flow] of [
      ['Pay out', /createPayout/],
      ['Instant payout', /createPayout/],
      ['Transfer', /transferFlow/],
    ] as const) {
      await press(new RegExp(`^${action}$`))
      await arriveAt(flow)
      await walk.page.goBack()
      // The next action's button is on this screen, so the loop must not go on before it is back.
      await arriveAt(/balances$/)
    }
  },
)

test.each(looks)(
  'in the %s look, an account shows its details, and gains and loses a currency',
  async (_look, isNew) => {
    // Without these permissions the browser may refuse `readText()` below.
    walk = await startWalk({ permissions: ['clipboard-read', 'clipboard-write'] })
    const { page } = walk
    await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
    await openBalances()
    await openAccount('Operating account')
    await press('Show Account number')
    await press('Copy Account number')
    await read('Account number copied')
    // The copied number is then looked for on the screen, so what is copied and what is shown must
    // agree.
    const number = await page.evaluate(() => navigator.clipboard.readText())
    expect(number).toMatch(/^\d{9}$/)
    await read(number)

    await page.getByRole('tab', { name: 'EUR' }).click()
    await press('Request account details')
    // The account still holds euros, so the removal is refused. The bank details requested just
    // before must still be there afterwards.
    await choose('Remove currency')
    await read('Move your EUR first')
    await closeSheet()
    await read('Liffey Bank')

    await choose('Add currency')
    await press(/^British Pound/)
    await arriveAt(/summary/)
    // The chosen currency has to survive a reload: the summary must still offer to add GBP.
    await page.reload()
    await press('Add GBP')
    await page.getByRole('tab', { name: 'GBP', selected: true }).waitFor()
    await choose('Remove currency')
    await press('Remove GBP')
    await read('GBP was removed')
    await closeSheet()
    await page.getByRole('tab', { name: 'GBP' }).waitFor({ state: 'detached' })
  },
)

test.each(looks)('in the %s look, the empty account can be closed', async (_look, isNew) => {
  walk = await startWalk()
  await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
  await openBalances()
  await openAccount('Summer market stall')
  await choose('Close account')
  // The menu entry only opens a sheet. This button, with the same words, confirms.
  await press('Close account')
  await read('Summer market stall was closed')
  await closeSheet()
  // Waits for the overview, since a count taken earlier could be zero just because nothing had
  // loaded.
  await read('Total balance')
  expect(await text(walk.page, 'Summer market stall').count()).toBe(0)
})

test('an account shows only its own activity', async () => {
  walk = await startWalk()
  await signIn(walk)
  await openBalances()
  await openAccount('Rainy days')
  // Its only two flows. The other accounts have many newer ones.
  await read('+$12,500.00')
  // Matches texts that are only a signed amount, such as "+$33.41", so an unsigned balance is left
  // out. `allTextContents()` does not wait, hence the read before it.
  expect(
    await walk.page
      .getByText(/^[+-]\D+[\d,.]+$/)
      .locator('visible=true')
      .allTextContents(),
  ).toEqual(['+$33.41', '+$12,500.00'])
})

test('after a switch of mode or business, the overview shows nothing of the other one, even while it loads', async () => {
  walk = await startWalk()
  const { page } = walk
  const person = await signIn(walk)
  const live = await readBooks(person)
  const liveAmounts = [live.total_aggregated_available, live.payments_balance_summary.aggregated_pending]
  const summary = '**/v1/money_management/balance_summary*'
  /** Holds the new balances back at first: stale ones would show only until then. */
  async function expectNoneOf(texts: string[]) {
    const expectNone = async () => {
      // The text is paired with its count so that a failure names it, as in `['$', 2]` against
      // `['$', 0]`.
      for (const text of texts) expect([text, await page.getByText(text).count()]).toEqual([text, 0])
    }
    const held: Route[] = []
    // Must be in place before the tab opens, or the first request would get through.
    await page.route(summary, (route) => void held.push(route))
    await openBalances()
    await page.getByTestId('balances-overview-loading').waitFor()
    await expectNone()
    // The handler only collects routes, so each one must be continued here or the screen would
    // load forever.
    await Promise.all(held.map((route) => route.continue()))
    await page.unroute(summary)
    await read('Incoming payments')
    await expectNone()
  }

  // Loads the live balances first. Without them in the cache, there would be nothing stale to show
  // after the switch.
  await openBalances()
  for (const amount of liveAmounts) await read(dollars(amount))
  await openSettings(walk)
  await page.getByRole('switch', { name: 'Test mode' }).click()
  await arriveAt(/home$/)
  await expectNoneOf(liveAmounts.map(dollars))

  // This business has only euros and pounds, and no financial accounts.
  await switchBusiness(walk, person.businesses[1]!.name)
  // A bare "$" matches any text that contains one, so a single dollar amount fails the test.
  await expectNoneOf(['$', 'Operating account', 'Holdra'])
})

test('after a lost answer, "Try again" shows the true state and changes nothing twice', async () => {
  walk = await startWalk()
  await signIn(walk)
  await openBalances()
  await openAccount('Taxes')
  await choose('Add currency')
  await press(/^British Pound/)
  // The backend carries out the change and only its answer is lost, so the app cannot know whether
  // the currency was added.
  await loseAnswerOf('V2AddCurrencyToFinancialAccountMutation')
  await press('Add GBP')
  await read('The currency may not have been added')
  await press('Try again')
  // Euro shows that the list has loaded. Only then does the absence of the pound prove that the
  // account already holds it.
  await button(/^Euro/).waitFor()
  expect(await button(/^British Pound/).count()).toBe(0)
  await press('Close')

  await walk.page.getByRole('tab', { name: 'GBP' }).click()
  await choose('Remove currency')
  await loseAnswerOf('RemoveFinancialAccountCurrencyMutation')
  await press('Remove GBP')
  await press('Try again')
  // The first attempt did remove the currency, so the retry must report that state.
  await read('This account no longer holds GBP.')
})

test('flags add accounts and group stablecoins; a revoked permission hides the interest rate', async () => {
  walk = await startWalk({ colorScheme: 'dark' })
  await signIn(walk, 'owner', {
    flags: { mmc_enable_crypto_investment_vaults: true, enable_stablecoin_currency_bucketing_in_ui: true },
    rights: { Query_v2GetProgramDetails: false },
  })
  await openBalances()
  for (const text of ['Vault', '4.5% a year', 'USD stablecoin', 'Rainy days']) await read(text)
  expect(await text(walk.page, '3.2% a year').count()).toBe(0)
})

test('after a failed request, one retry reloads every section', async () => {
  walk = await startWalk()
  await signIn(walk)
  // So many times that any retry the app makes by itself fails too, until the faults are cleared.
  await armFault(walk, { match: '/v1/money_management/balance_summary', status: 500, times: 1000 })
  await openBalances()
  await read('Your balances could not be loaded.')
  await read('Your total could not be loaded.')
  await clearFaults(walk)
  await press('Try again')
  for (const text of ['Operating account', 'Total balance', 'Incoming payments', 'Recent activity'])
    await read(text)
  // One press must be enough, so no section may still offer a retry of its own.
  expect(await button('Try again').count()).toBe(0)
})

test('returning to the tab shows the balance after a refund', async () => {
  walk = await startWalk()
  const person = await signIn(walk)
  const { total_aggregated_available: before } = await readBooks(person)
  await openBalances()
  await read(dollars(before))
  // Leaves the tab before the refund, so that the later return is what has to bring the new
  // balance.
  await walk.page.getByRole('tab', { name: 'Home' }).first().click()

  // An old payment, so its funds are no longer pending.
  const paid = '/ajax/payment_intents_with_legacy_charges?limit=100&status[]=successful'
  const payments = await askForList<{ id: string }>(walk, person, paid)
  // Not expanded here, so the charge arrives as its id, which is what the refund takes.
  const intent = await ask<{ latest_charge: string }>(
    walk,
    person,
    `/v1/payment_intents/${payments.at(-1)?.id}`,
  )
  await ask(walk, person, '/v1/refunds', new URLSearchParams({ charge: intent.latest_charge }))
  const { total_aggregated_available: after } = await readBooks(person)
  // If the refund left the total unchanged, the last read would pass on the old balance.
  expect(after).toBeLessThan(before)
  // Advances the clock: a quick return to the tab does not refetch.
  await walk.page.evaluate(() => {
    // Keeps the original function, since a replacement that called `Date.now` would call itself
    // forever. The clock goes on running, ten seconds ahead, until the page is reloaded.
    const now = Date.now
    Date.now = () => now() + 10_000
  })
  await openBalances()
  await read(dollars(after))
})
