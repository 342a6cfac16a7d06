import type { Walk } from './walk'

type OnPage = Pick<Walk, 'page'>

/** From a tab's first screen. */
export async function openSettings({ page }: OnPage): Promise<void> {
  await page.locator('[data-testid=settings-header-button]:visible').click()
  await page.getByRole('heading', { name: 'Account and settings' }).waitFor()
}

/** From a tab's first screen. Home opens at once, while the switch is still running. */
export async function switchBusiness({ page }: OnPage, name: string): Promise<void> {
  const readLast = () => page.evaluate(() => localStorage.getItem('last_business'))
  const last = await readLast()
  await openSettings({ page })
  await page.getByRole('button', { name: 'Switch account' }).click()
  const switched = page.waitForResponse('**/ajax/sessions/merchant*')
  await page.getByRole('button', { name }).click()
  const isSwitched = (await switched).ok()
  await page.waitForURL(({ pathname }) => pathname === '/home')
  // Until its account has loaded, a page load would open the previous business.
  while (isSwitched && (await readLast()) === last) await page.waitForTimeout(50)
}

/** From the account switcher. */
export async function confirmSignOut({ page }: OnPage): Promise<void> {
  await page.getByRole('button', { name: 'Sign out' }).first().click()
  await page
    .getByRole('dialog', { name: 'Are you sure?' })
    .getByRole('button', { name: 'Sign out' })
    .first()
    .click()
}
