import { openSettings, switchBusiness } from './settingsSteps'
import { signIn, startWalk, text, type Walk } from './walk'

let walk: Walk
afterEach(() => walk.close())

const press = (name: string) => walk.page.getByRole('button', { name, exact: true }).click()
// The list's other button refreshes it.
const rows = () => walk.page.getByTestId(/fa-activity-list-screen$/).getByRole('button', { name: /\d/ })

const openBalances = () =>
  walk.page
    .getByRole('tab', { name: /^(Balances|Holdra)$/ })
    .first()
    .click()

/** Through the app, not by address: a page load would empty the cache. */
async function openFlows() {
  await openBalances()
  await walk.page.getByRole('tab', { name: 'Financial account' }).click()
  await press('View all Recent activity')
  await rows().first().waitFor()
}

test.each([
  { look: 'classic', colorScheme: 'light' },
  { look: '2026', colorScheme: 'dark' },
] as const)(
  'in the $look look, pages and filters lead to a flow, whose detail survives a reload',
  async ({ look, colorScheme }) => {
    walk = await startWalk({ colorScheme })
    const { page } = walk
    await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: look === '2026' } })
    await openFlows()
    await rows().filter({ hasText: '@cornercafe' }).waitFor()
    // The savings account's first deposit is several pages down.
    while (!(await text(walk.page, '+$12,500.00').isVisible())) await rows().last().scrollIntoViewIfNeeded()

    await press('Status')
    await page.getByRole('checkbox', { name: 'Failed' }).click()
    await press('Apply')
    await rows().filter({ hasNotText: 'Failed' }).first().waitFor({ state: 'detached' })
    await rows().first().waitFor()
    const amounts = (await rows().allTextContents()).map((row) => /[-+]\$[\d,.]+\d/.exec(row)?.[0])
    // Two card purchases, a payout and a transfer.
    expect(amounts).toEqual(['-$1,299.00', '-$268.40', '-$51.00', '+$900.00'])

    await rows().last().click()
    await page.waitForURL(({ pathname }) => pathname.startsWith('/balances/activity/tr_'))
    const referrers = new Set<string | undefined>()
    page.on('request', (request) => {
      // Fonts ignore the page's referrer policy. They come from the server that has just served this URL.
      if (request.resourceType() !== 'font') referrers.add(request.headers()['referer'])
    })
    await page.reload()
    for (const words of ['$900.00', 'Hudson Savings Bank •••• 6789', 'Operating account'])
      await text(page, words).waitFor()
    expect(await text(page, 'Failed').count()).toBe(2)
    expect([...referrers].filter((url) => url?.includes('amountValue'))).toEqual([])
  },
)

test('no flow is left after a switch of mode or business', async () => {
  walk = await startWalk()
  const { page } = walk
  const { businesses } = await signIn(walk)
  // Both modes have the same kinds of flow, but their payments to the mill differ.
  async function readMillPayment() {
    await openFlows()
    const payment = rows().filter({ hasText: 'Stone Creek Mill', hasNotText: 'Failed' }).first()
    while (!(await payment.isVisible())) await rows().last().scrollIntoViewIfNeeded()
    const amount = await payment.getByText(/^-\$/).textContent()
    await page.getByRole('tab', { name: 'Home' }).first().click()
    return amount ?? ''
  }

  const live = await readMillPayment()
  await openSettings(walk)
  await page.getByRole('switch', { name: 'Test mode' }).click()
  await page.waitForURL(({ pathname }) => pathname === '/home')
  expect(await readMillPayment()).not.toBe(live)
  expect(await page.getByText(live).count()).toBe(0)

  // This business has no financial accounts.
  await switchBusiness(walk, businesses[1]!.name)
  await openBalances()
  await press('View all Recent activity')
  await page.getByTestId('new-payouts-list-screen').waitFor()
  expect(await page.getByText(/Stone Creek Mill|Financial account/).count()).toBe(0)
})
