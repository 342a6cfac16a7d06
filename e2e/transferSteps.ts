import type { Page } from 'playwright-core'

const visible = 'visible=true'

/** In either look. A page load takes seconds, so there is none when the balances are shown already. */
export async function openBalances(page: Page): Promise<void> {
  const { origin, pathname } = new URL(page.url())
  if (pathname !== '/balances') await page.goto(`${origin}/balances`)
}

export async function openTransfer(page: Page, action: 'Transfer' | 'Convert' = 'Transfer'): Promise<void> {
  await openBalances(page)
  await page.getByRole('button', { name: action, exact: true }).click()
  await page.waitForURL('**/transferFlow/input*')
}

/** The card that shows the chosen account. */
export const transferCard = (page: Page, card: 'From' | 'To') =>
  page.getByTestId(`transfer-${card.toLowerCase()}`).locator(visible).getByRole('button')

/** Chooses the account's first currency from the card's list. */
export async function chooseAccount(page: Page, card: 'From' | 'To', account: string): Promise<void> {
  await transferCard(page, card).click()
  await chooseBelow(page, card, account)
}

/** Chooses the first entry below this heading from the open list with this title. */
export async function chooseBelow(page: Page, title: string, account: string): Promise<void> {
  const sheet = page.getByRole('dialog', { name: title })
  const heading = sheet.getByText(account, { exact: true }).first()
  await heading.locator('xpath=following::*[@role="button" or self::button][1]').click()
  await sheet.waitFor({ state: 'detached' })
}

export type Transfer = { from?: string; to: string; amount: string; note?: string }

/** From the balances to the review. Without `from` the money leaves the account that is preselected. */
export async function enterTransfer(page: Page, { from, to, amount, note }: Transfer): Promise<void> {
  await openTransfer(page)
  if (from) await chooseAccount(page, 'From', from)
  await chooseAccount(page, 'To', to)
  // A conversion has a second field, for what arrives.
  await page.getByTestId('amount-input-pos').locator(visible).first().fill(amount)
  if (note) await page.getByLabel('Internal note').fill(note)
  await page.getByRole('button', { name: 'Continue', exact: true }).click()
  await page.waitForURL('**/transferFlow/review')
}
