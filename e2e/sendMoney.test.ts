/*
 * Sends money to recipients and checks that the balance moves by exactly what the review showed.
 * `startSending` and `enterPayout` lead to the review, `readPay` reads its total in cents, and
 * `readDollars` gives the balance before and after. The other tests cover leaving half-way, a
 * failed search, and exchange rates that are missing or move. `control` and `armFault` change the
 * backend's behavior while the page stays open.
 */
import type { Page } from 'playwright-core'
import { enterPayout, readDollars, startSending } from './sendMoneySteps'
import { armFault, control, lastButton, looks, startSignedIn } from './walk'

test('closing half-way asks, and a reload starts at the list', async () => {
  const walk = await startSignedIn(looks[0])
  const { page } = walk
  await page.goto(`${walk.address}/sendMoneyFlow/selectRecipient`)
  await lastButton(page, /^Pier Properties/).click()
  await page.waitForURL('**/sendMoneyFlow/payoutDetails')
  await lastButton(page, 'Close').click()
  await page.getByText('Continue sending').click()
  expect(new URL(page.url()).pathname).toBe('/sendMoneyFlow/payoutDetails')

  // A reload drops the chosen recipient, so the flow has to begin at the list again and not at a
  // form without one.
  await page.reload()
  await page.waitForURL('**/sendMoneyFlow/selectRecipient')
  await lastButton(page, /^Pier Properties/).click()
  await page.waitForURL('**/sendMoneyFlow/payoutDetails')
  await lastButton(page, 'Close').click()
  await page.getByText('Discard', { exact: true }).click()
  await page.waitForURL('**/balances')
})

test('a failed search says so, keeps what was typed, and finds the recipient the next time', async () => {
  const walk = await startSignedIn(looks[0])
  const { page } = walk
  await page.goto(`${walk.address}/sendMoneyFlow/selectRecipient`)
  // The list must have loaded before the fault is armed, so that the fault meets the search.
  await lastButton(page, /^Stone Creek Mill/).waitFor()
  await armFault(walk, { match: 'SearchRecipientsInternalLazyQuery', status: 500 })
  const field = page.getByLabel('Search recipients')
  await field.fill('hudson')
  await page.getByText('Search failed. Please try again.').waitFor()
  // A failure must not be passed off as a search without results.
  expect(await page.getByText('No recipients found for this search.').count()).toBe(0)
  expect(await field.inputValue()).toBe('hudson')

  // A changed text sends a new search, which shows that the failure did not stick.
  await field.fill('hudson linen')
  await lastButton(page, /^Hudson Linen Service/).waitFor()
  await field.fill('andes')
  await lastButton(page, /^Andes Quinoa/).click()
  await page.getByText(/^This recipient doesn't have a supported destination/).waitFor()
  expect(new URL(page.url()).pathname).toBe('/sendMoneyFlow/selectRecipient')
})

test('what arrives in yen decides what is sent, and each problem says what is wrong', async () => {
  const walk = await startSignedIn(looks[0])
  const { page, person } = walk
  // A null factor makes the rate unavailable, and 1 brings it back.
  const moveRates = (factor: number | null) =>
    control(walk, 'exchange_rates', { email: person.email, factor })
  await moveRates(null)
  await startSending(page, 'Sakai Knives')
  const yen = page.getByLabel('Amount in JPY')
  await yen.fill('20000')
  await page.getByText(/^The exchange rate is unavailable/).waitFor()
  expect(await yen.inputValue()).toBe('20,000')

  await moveRates(1)
  await lastButton(page, /^Payments balance/).click()
  await lastButton(page, /^EUR/).click()
  await page.getByText(/^Exchange rate: €1.00 = ¥/).waitFor()
  // One yen is too little and 900,000 too much. The limits are those of the euro balance, though
  // the amount is typed in yen.
  for (const [amount, problem] of [
    ['1', "Amount can't be lower than €0.50."],
    ['900000', 'Amount exceeds available balance'],
  ] as const) {
    await yen.fill(amount)
    await page.getByText(problem).waitFor()
  }
  await yen.fill('20000')
  await lastButton(page, /^Bank transfer/).click()
  await lastButton(page, /^Wire transfer/).click()
  await lastButton(page, 'Continue').click()
  await page.waitForURL('**/sendMoneyFlow/review')
  await page.getByText('Wire transfer').locator('visible=true').waitFor()
  // Returning from the review must bring back the form with the amount that was typed.
  await page.goBack()
  expect(await yen.inputValue()).toBe('20,000')
})

/** The review's "Pay", in cents. */
async function readPay(page: Page): Promise<number> {
  // The button is enabled once the review can be confirmed; reading the total sooner could catch
  // an unfinished one.
  await page.getByRole('button', { name: 'Confirm', exact: true, disabled: false }).waitFor()
  const text = await page.getByTestId('review-payout-footer').textContent()
  // "$1,234.56" gives "1,234.56", then 1234.56, then 123456. Rounding is needed because a product
  // such as 1.15 * 100 falls just short of 115. Text without an amount gives NaN, which fails the
  // callers' comparisons.
  return Math.round(Number(/\$([\d,.]+)/.exec(text ?? '')?.[1]?.replaceAll(',', '')) * 100)
}

test('a payout takes exactly what the review said, and gives it back when it is canceled', async () => {
  const walk = await startSignedIn(looks[1])
  const { page, person } = walk
  const before = await readDollars(walk, person)
  await startSending(page, 'Pier Properties')
  await enterPayout(page, '12.00')
  const pay = await readPay(page)
  // The total is more than the $12.00 that arrives, so the next check covers what is added on top
  // as well.
  expect(pay).toBeGreaterThan(12_00)
  await lastButton(page, 'Confirm').click()
  await page.getByText('$12.00 sent to Pier Properties').waitFor()
  expect(before - (await readDollars(walk, person))).toBe(pay)

  await lastButton(page, 'Cancel payout').click()
  await page.getByText('The payout will not be sent to Pier Properties.').waitFor()
  // The first press opened a question whose own button has the same name; `lastButton` now finds
  // that one.
  await lastButton(page, 'Cancel payout').click()
  await page.getByText('Payout canceled').locator('visible=true').waitFor()
  // The whole total comes back, including what was added to the $12.00.
  expect(await readDollars(walk, person)).toBe(before)
  await page.goBack()
  await page.waitForURL('**/balances')
})

test('a moved exchange rate is shown before any money leaves', async () => {
  const walk = await startSignedIn(looks[0])
  const { page, person } = walk
  const before = await readDollars(walk, person)
  await startSending(page, 'Rheinofen GmbH')
  await enterPayout(page, '50.00', { arriving: true })
  const pay = await readPay(page)
  // The rate moves after the review has shown its total, so that total is out of date when
  // "Confirm" is pressed.
  await control(walk, 'exchange_rates', { email: person.email, factor: 0.98 })
  // The second click must not accept the new total before it has been seen; the unchanged balance
  // below checks that.
  await lastButton(page, 'Confirm').dblclick()
  await page.getByTestId('exchange-rate-update-banner').waitFor()
  const newPay = await readPay(page)
  expect(newPay).toBeGreaterThan(pay)
  expect(await readDollars(walk, person)).toBe(before)

  await lastButton(page, 'Confirm').click()
  await page.getByText(/ sent to Rheinofen GmbH/).waitFor()
  // The balance falls by the updated total, not by the one first shown.
  expect(before - (await readDollars(walk, person))).toBe(newPay)
  // Not to the form, which would pay again.
  await page.goBack()
  await page.waitForURL('**/balances')
})
