/*
 * Drives payouts through a real browser: opening them from the list and from recent activity, and
 * making them from the create menu. Each test starts its own signed-in walk, works in the page,
 * and where it needs figures asks the API as the same person. The API's amounts are in cents, so
 * `dollars` turns them into screen text and literals such as `100_34` stand for $100.34. Checks
 * that something is absent come after a wait for something that is present, because `count()`
 * answers at once.
 */
import type { Page } from 'playwright-core'
import { ask, askForList, dollars, goBack, lastButton, looks, scrollTo, startSignedIn, text } from './walk'

type Payout = { id: string; amount: number; reconciliation_status: string }

const firstText = (page: Page, words: string) => text(page, words).first()

/**
 * Waiting for "Create customer" means the menu has been drawn, so a caller may check straight away
 * for an entry that should be missing.
 */
async function openCreateMenu(page: Page) {
  await lastButton(page, 'Create').click()
  await firstText(page, 'Create customer').waitFor()
}

test.each(looks)(
  'in the $look look, the list leads to a payout, its transactions and a payment',
  async (look) => {
    const walk = await startSignedIn(look)
    const { page, person } = walk
    // The last of up to 25 payouts, so the list has to be scrolled to reach its row.
    const onThirdPage = (await askForList<Payout>(walk, person, '/v1/payouts?limit=25')).at(-1)!
    await page.goto(`${walk.address}/balances/activity`)
    await firstText(page, 'Paid').hover()
    // The row is found by its amount alone and the first match wins. The wait for the payout's id
    // below is what proves that the right one opened.
    const row = firstText(page, dollars(onThirdPage.amount))
    await scrollTo(page, row)
    await row.click()

    await firstText(page, onThirdPage.id).waitFor()
    await lastButton(page, /Account details/).click()
    await firstText(page, '021000021').waitFor()
    await lastButton(page, 'Transactions').click()
    await page.getByTestId('balance-transactions-list').getByText('Charge').first().click()
    await page.waitForURL('**/balances/payment/ch_*')
    await firstText(page, 'Succeeded').waitFor()
    // Comes after "Succeeded" has appeared; asked earlier, the count could be 0 because the screen
    // was not drawn yet.
    expect(await page.getByTestId('error-view').count()).toBe(0)
  },
)

test('recent activity opens a payout, whose arrival is the same day in details and timeline', async () => {
  const { page } = await startSignedIn(looks[1])
  await lastButton(page, 'Recent activity').click()
  await page
    .getByText(/payment received/)
    .first()
    .hover()
  const row = page.getByText(/payout.*Hudson|Hudson.*payout/i).first()
  await scrollTo(page, row)
  await row.click()
  await page.waitForURL('**/recentActivity/payout/po_*')
  // Takes "Mar 4" from "Mar 4, 2026": the lookahead demands the comma but leaves it out. Without a
  // match `arrival` is undefined and the assertion below fails.
  const [arrival] =
    (await page.getByTestId('payout-details-section').innerText()).match(/[A-Z][a-z]{2} \d+(?=,)/) ?? []
  expect(await page.getByTestId('payout-timeline').locator('> *').first().innerText()).toContain(arrival)
})

test('an instant payout takes the fee that was shown, and is in the list at once', async () => {
  const walk = await startSignedIn(looks[1])
  const { page, person } = walk
  const readAvailable = async () =>
    (await ask<{ available: { amount: number }[] }>(walk, person, '/v1/balance')).available[0]!.amount
  const before = await readAvailable()
  await page.goto(`${walk.address}/balances/activity`)
  await firstText(page, 'Paid').waitFor()
  await openCreateMenu(page)
  await firstText(page, 'Pay out funds').click()
  await page.getByRole('radio', { name: /Instant/ }).click()
  await page.getByTestId('amount-input-pos').fill('100.34')
  // The fee has to be on screen before the button is pressed, as the test compares what was shown
  // with what is taken.
  await page.getByTestId('payout-fee-value').filter({ hasText: '$1.51' }).waitFor()
  await lastButton(page, 'Pay out $100.34').click()
  await lastButton(page, 'Go to payout').click()

  await page.waitForURL('**/balances/payout/po_*')
  await firstText(page, '$1.51').waitFor()
  // The amount and the fee both leave the balance: 10034 + 151 = 10185 cents.
  expect(await readAvailable()).toBe(before - 100_34 - 1_51)
  // Goes back instead of loading the address again, so the list that was opened before the payout
  // has to show it.
  await goBack(page)
  await page.waitForURL('**/balances/activity*')
  await firstText(page, '$100.34').waitFor()
})

test('a payout that is being sent cannot be left, so nobody makes it twice', async () => {
  const { page } = await startSignedIn(looks[0])
  // The promise's executor runs synchronously, so `respond` is assigned before anything can call
  // it; the `!` tells TypeScript so.
  let respond!: () => void
  const held = new Promise<void>((resolve) => (respond = resolve))
  // The `$` limits this to addresses that end in `/v1/payouts`, leaving out those with a query.
  // The request reaches the backend at once, but the app gets no answer until `respond` is called.
  await page.route(/\/v1\/payouts$/, async (route) => {
    const response = await route.fetch()
    await held
    await route.fulfill({ response })
  })
  await openCreateMenu(page)
  await firstText(page, 'Pay out funds').click()
  await page.getByTestId('amount-input-pos').fill('12.34')
  await lastButton(page, 'Pay out $12.34').click()
  await page.evaluate(() => history.back())
  // There is no event to wait for when a navigation is blocked, so this gives a wrong one time to
  // happen.
  await page.waitForTimeout(300)
  expect(await lastButton(page, 'Close').isDisabled()).toBe(true)
  respond()
  await firstText(page, 'Payout successful').waitFor()
  await lastButton(page, 'Close').click()
  await page.waitForURL('**/home*')
})

test.each(looks)('in the $look look, the balances overview shows a payout at once', async (look) => {
  const walk = await startSignedIn(look)
  const { page, person } = walk
  const { available } = await ask<{ available: { amount: number }[] }>(walk, person, '/v1/balance')
  const before = available[0]!.amount
  await page.goto(`${walk.address}/balances`)
  // The old balance must have been loaded here, or the later check would not show that it was
  // replaced.
  await firstText(page, dollars(before)).waitFor()
  // From another tab, while the overview is mounted but not in front.
  await page.getByRole('tab', { name: 'Home' }).click()
  await openCreateMenu(page)
  await firstText(page, 'Pay out funds').click()
  await page.getByTestId('amount-input-pos').fill('12.34')
  await lastButton(page, 'Pay out $12.34').click()
  await firstText(page, 'Payout successful').waitFor()
  await lastButton(page, 'Close').click()
  await page.getByRole('tab', { name: /^(Balances|Holdra)$/ }).click()
  await firstText(page, dollars(before - 12_34)).waitFor()
  // Asked after the new balance has appeared, so a 0 means the old figure has gone.
  expect(await firstText(page, dollars(before)).count()).toBe(0)
  await firstText(page, '$12.34').waitFor()
})

test('paying out everything ends on the success page, and the create menu stops offering a payout', async () => {
  const walk = await startSignedIn(looks[0])
  const { page, person } = walk
  type Balance = { available: { source_types: { card: number; bank_account: number } }[] }
  const { card, bank_account } = (await ask<Balance>(walk, person, '/v1/balance')).available[0]!.source_types
  // Each pair is what to pay out and what is available before it. With 300 on card and 200 from
  // the bank, the first round offers 500 and pays 300, the second offers 200 and pays 200.
  for (const [amount, left] of [
    [card, card + bank_account],
    [bank_account, bank_account],
  ] as const) {
    await openCreateMenu(page)
    await firstText(page, 'Pay out funds').click()
    await firstText(page, `${dollars(left)} available`).waitFor()
    await page.getByTestId('amount-input-pos').fill((amount / 100).toFixed(2))
    // Listening starts before the click, since an answer that came before the wait began would be
    // missed. The next round relies on the new balance.
    const refetched = page.waitForResponse(/\/v1\/balance\?/)
    await lastButton(page, `Pay out ${dollars(amount)}`).click()
    await refetched
    await firstText(page, `${dollars(amount)} was paid out`).waitFor()
    await lastButton(page, 'Close').click()
    await page.waitForURL('**/home*')
  }
  await openCreateMenu(page)
  expect(await firstText(page, 'Pay out funds').count()).toBe(0)
})
