/*
 * Drives the send-money screens from the balances to the review, and reads from the gateway the
 * figures such a payment can change. startSending ends on the payout details page, which is where
 * enterPayout has to begin; the final confirmation is left to the caller. The two reading
 * functions take a walk and a person instead of a page.
 */
import type { Page } from 'playwright-core'
import { openBalances } from './transferSteps'
import { askGateway, type Person, type Walk } from './walk'

export async function startSending(page: Page, recipient: string): Promise<void> {
  await openBalances(page)
  await page.getByRole('button', { name: 'Send', exact: true }).click()
  await page.getByLabel('Search recipients').fill(recipient)
  // Waits until the list shown before the search is gone, so that the click can't land on an entry
  // that is about to be replaced.
  await page.getByText('Recent', { exact: true }).waitFor({ state: 'hidden' })
  await page.getByRole('button', { name: recipient }).click()
  await page.waitForURL('**/sendMoneyFlow/payoutDetails')
}

/** Enters what leaves the account, or with `arriving` what the recipient gets, and opens the review. */
export async function enterPayout(page: Page, amount: string, { arriving = false } = {}): Promise<void> {
  const fields = page.getByTestId('amount-input-pos').locator('visible=true')
  await (arriving ? fields.last() : fields.first()).fill(amount)
  await page.getByRole('button', { name: 'Continue', exact: true }).click()
  await page.waitForURL('**/sendMoneyFlow/review')
}

type Accounts = { list: { data: { balance: { available: { value: Money }[] } }[] } }
type Money = { value: number; currency: string }

/** What all of the business's accounts hold in dollars, in cents. */
export async function readDollars(walk: Walk, person: Person): Promise<number> {
  const { list } = await askGateway<Accounts>(
    walk,
    person,
    `query ($v2Context: ZorvakContextInput!) { list: v2ListFinancialAccounts(context: $v2Context) {
      data { balance { available { value { value currency } } } } } }`,
  )
  // Each account can hold several currencies; others count as 0, so usd 500, eur 300 and usd 200
  // give 700.
  return list.data
    .flatMap(({ balance }) => balance.available)
    .reduce((sum, { value }) => sum + (value.currency === 'usd' ? value.value : 0), 0)
}

export async function countRecipients(walk: Walk, person: Person, email: string): Promise<number> {
  const { found } = await askGateway<{ found: { recipients: object[] } }>(
    walk,
    person,
    `query ($v2Context: ZorvakContextInput!) {
      found: v2SearchRecipientsInternal(context: $v2Context, email_filter: "${email}") { recipients { id } } }`,
  )
  return found.recipients.length
}
