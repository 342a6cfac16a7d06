/*
 * Moves money through the transfer form and compares balances before and after, including a
 * declined step-up, a refused transfer and a reload on the review. Amounts are compared in whole
 * cents. Each test starts its own walk, because the options differ, and the shared hook closes it.
 */
import { readDollars } from './sendMoneySteps'
import { enterTransfer, openBalances } from './transferSteps'
import { armFault, dollars, lastButton, looks, signIn, startWalk, type Walk, webPage } from './walk'

let walk: Walk
afterEach(() => walk.close())

const press = (name: string) => lastButton(walk.page, name).click()
const read = (text: string | RegExp) => walk.page.getByText(text).locator('visible=true').first().waitFor()

/** The first row below this heading of the balances tab. */
const balanceRow = (heading: string) =>
  walk.page
    .getByRole('heading', { name: heading, exact: true })
    .locator('xpath=following::*[@role="button" or self::button][1]')

/** In cents. */
async function readBalance(heading: string): Promise<number> {
  await openBalances(walk.page)
  // The filter makes the read wait until the row shows an amount.
  const text = await balanceRow(heading).filter({ hasText: '$' }).textContent()
  // "$1,234.56" becomes 123456. Rounding is needed because 19.99 * 100 gives 1998.9999999999998.
  return Math.round(Number(/\$([\d,]+\.\d\d)/.exec(text ?? '')?.[1]?.replaceAll(',', '')) * 100)
}

/** After a transfer was closed. The balances are refetched, which may take a moment. */
async function readRefreshedBalance(heading: string, expected: number): Promise<number> {
  // Once the tab is open, `readBalance` reads it in place instead of loading the page again.
  await walk.page.waitForURL('**/balances')
  const refreshed = balanceRow(heading).filter({ hasText: dollars(expected) })
  // A timeout is swallowed here, so the caller's comparison fails with both amounts instead.
  await refreshed.waitFor({ timeout: 15_000 }).catch(() => {})
  return readBalance(heading)
}

test.each(looks)(
  'in the $look look, money moves between accounts as reviewed, and their balances follow',
  async (look) => {
    walk = await startWalk({ colorScheme: look.colorScheme })
    await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: look.isNew } })
    const left = (await readBalance('Operating account')) - 25_00

    const transfer = { to: 'Summer market stall', amount: '25.00', note: 'Change for the till' }
    await enterTransfer(walk.page, transfer)
    for (const text of ['$25.00', 'Operating account', transfer.to, transfer.note]) await read(text)
    await press('Confirm')
    await read('$25.00 is now available in Summer market stall')
    await walk.page.goBack()
    expect(await readRefreshedBalance('Operating account', left)).toBe(left)
    // Exactly the amount sent, so this account has to start out empty.
    expect(await readRefreshedBalance(transfer.to, 25_00)).toBe(25_00)
  },
)

test('after a reload, the review leads back to an empty form', async () => {
  walk = await startWalk({ colorScheme: 'dark' })
  const { page } = walk
  await signIn(walk)
  await enterTransfer(page, { to: 'Bank accounts', amount: '12.00' })
  await page.reload()
  await page.waitForURL('**/transferFlow/input')
  expect(await page.getByTestId('amount-input-pos').inputValue()).toBe('0.00')
})

test('a declined step-up stays on the review, and a refused transfer moves nothing', async () => {
  walk = await startWalk()
  const person = await signIn(walk)
  const before = await readDollars(walk, person)
  await enterTransfer(walk.page, { to: 'Bank accounts', amount: '1000.00' })
  await press('Confirm')
  const decline = webPage(walk.page).getByText('Not now')
  await decline.click()
  // The sheet has to be gone before Confirm is pressed again. That second press works without
  // entering the transfer anew, which shows that the review stayed.
  await decline.waitFor({ state: 'detached' })

  // Armed only after the declined attempt, so that the refusal meets the second one.
  await armFault(walk, {
    match: 'CreateOutboundTransferMutation',
    status: 400,
    error: { code: 'balance_insufficient', message: 'The balance is too low.' },
  })
  await press('Confirm')
  await read('Transfer failed')
  expect(await readDollars(walk, person)).toBe(before)
})

test('a business with manual payouts pays out its payments balance', async () => {
  walk = await startWalk()
  await signIn(walk, 'marketOwner')
  const left = (await readBalance('Payments')) - 40_00
  // `from` is given because another account would be preselected. The form calls it "Payments
  // balance", the balances tab "Payments".
  await enterTransfer(walk.page, { from: 'Payments balance', to: 'Bank accounts', amount: '40.00' })
  await press('Confirm')
  await read(/^\$40\.00 is on the way to/)
  await press('Done')
  expect(await readRefreshedBalance('Payments', left)).toBe(left)
})
