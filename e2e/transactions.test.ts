/*
 * Pages through the activity list, narrows it to one type and opens an entry, once per look. The
 * same deposit is read twice: without a sign in the list, and with a minus on its own page.
 */
import { signIn, startWalk, type Walk } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

// The market has the flag by itself. Its four years take long to seed, so the other look uses the bakery.
test.each([
  ['2026', 'marketOwner', {}],
  [
    'classic',
    'owner',
    { ivro_mobile_new_ui_enabled: false, enable_money_management_transactions_search_list_view: true },
  ],
] as const)(
  'in the %s look, the %s pages through transactions, filters them and opens one',
  async (_, persona, flags) => {
    const { page, address } = walk
    await signIn(walk, persona, { flags })
    await page.goto(`${address}/balances/activity?tab=financial_account`)
    // Buttons without a digit in their text are not counted as rows.
    const rows = page
      .getByTestId(/vlfa-activity-list-screen$/)
      .getByRole('button')
      .filter({ hasText: /\d/ })
    await rows.first().waitFor()
    // A page has 25 rows.
    while ((await rows.count()) <= 25) await rows.last().scrollIntoViewIfNeeded()

    await page.getByRole('button', { name: 'Type', exact: true }).click()
    await page.getByRole('checkbox', { name: 'Vault deposit' }).click()
    await page.getByRole('button', { name: 'Apply' }).click()
    // Resolves once no row of another type is left, so the lookup below reads the filtered list.
    await rows.filter({ hasNotText: 'Vault deposit' }).first().waitFor({ state: 'detached' })
    const deposit = rows.filter({ hasText: '1,200' })
    expect(await deposit.textContent()).not.toMatch(/[+-]/)

    await deposit.click()
    await page.waitForURL('**/balances/activity/trxn_*')
    // After this the page has only its address to load the transaction from.
    await page.reload()
    await page.getByText('Operating account').locator('visible=true').last().waitFor()
    expect(await page.getByText(/1,200/).locator('visible=true').textContent()).toMatch(/^-/)
  },
)
