import type { Page } from 'playwright-core'

/** From the balances, in either look. */
export async function startSending(page: Page, recipient: string): Promise<void> {
  await page.goto(new URL('/balances', page.url()).href)
  await page.getByRole('button', { name: 'Send', exact: true }).click()
  await page.getByLabel('Search recipients').fill(recipient)
  await page.getByText('Recent', { exact: true }).waitFor({ state: 'hidden' })
  await page.getByRole('button', { name: recipient }).click()
  await page.waitForURL('**/sendMoneyFlow/payoutDetails')
}
