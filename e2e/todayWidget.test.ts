/*
 * Follows one widget through setup, refresh, a change of business and sign-out, in a single
 * session. The steps build on each other: the figures read online are the reference for the
 * offline check, and their volume is then compared with the business's own summary.
 */
import { confirmSignOut } from './settingsSteps'
import { signIn, startWalk, type Walk } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

const press = (name: string | RegExp) => walk.page.getByRole('button', { name, exact: true }).last().click()
const openLauncher = () => walk.page.goto(`${walk.address}/launcher`)
const widget = () => walk.page.getByRole('article', { name: 'Widget 1' })

test('a widget is set up, shows home’s figures, keeps them offline and forgets them at sign-out', async () => {
  const { page, address } = walk
  const { businesses } = await signIn(walk)
  const catering = businesses[1]!.name
  await openLauncher()
  await press('Add a widget')
  await press(catering)
  // The pattern below expects Payments between Gross volume and Customers, so it also checks the
  // order that this leaves.
  await page.getByRole('button', { name: 'Drag to reorder Payments' }).press('ArrowUp')
  await press('Done')
  await widget().getByText(catering).waitFor()
  const figures = await widget().locator('.widget-stats').filter({ hasText: '€' }).innerText()
  const [, volume = '', payments] =
    /^Gross volume\s+(€\S+)\s+Payments\s+(\d+)\s+Customers\s+\d+$/.exec(figures) ?? []
  expect(payments).toBeDefined()

  await page.context().setOffline(true)
  // Listens before the press, since a request that fails at once would otherwise be missed.
  const failed = page.waitForEvent('requestfailed', (request) =>
    request.url().includes('/ajax/tillbook/account'),
  )
  await press('Refresh')
  await failed
  await page.locator('article[aria-busy=false]').waitFor()
  expect(await widget().locator('.widget-stats').innerText()).toBe(figures)
  await page.context().setOffline(false)

  await press(new RegExp(catering))
  const summary = page.getByRole('button', { name: /^Gross volume.*€/ }).first()
  // "€1,234.56" becomes 1234.56, which the widget shows as "€1.23K". Below 100 the cents stay:
  // "€87.50".
  const exact = Number(/€([\d,.]+)/.exec(await summary.innerText())?.[1]?.replace(',', ''))
  expect(volume).toBe(
    exact.toLocaleString('en-US', {
      style: 'currency',
      currency: 'eur',
      ...(exact >= 100 && { notation: 'compact', maximumSignificantDigits: 3 }),
    }),
  )

  await page.goto(
    `${address}/todayWidgetConfiguration/selectStats?widgetId=1&selectedAccountId=${businesses[0]!.id}`,
  )
  await press('Done')
  await page.waitForURL('**/home*')

  await page.goto(`${address}/settings/accountSwitcher`)
  await confirmSignOut(walk)
  // The launcher is a full page load, so the changed widget state has to be in storage first.
  await page.waitForFunction(() =>
    localStorage.getItem('tillbook-widgets')?.includes('ConfigurationRequired'),
  )
  await openLauncher()
  await press('Today Tap to set up this widget.')
  await page.getByText('Sign in to Zorvak Tillbook to set up this widget').waitFor()
})
