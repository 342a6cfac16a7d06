/*
 * Works through the debug settings as a member of staff: the scratch screen, the web view
 * challenge, a deliberate crash and the test notification. Before each test a new walk with
 * notifications already granted is signed in and taken to those settings, so both tests begin on
 * the same screen.
 */
import { waitForAnimations } from './checkAccessibility'
import { openSettings } from './settingsSteps'
import { signIn, startWalk, type Walk, webPage } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk({ notificationPermission: { status: 'granted', canAskAgain: true } })
  await signIn(walk, 'staff')
  await openDebugSettings()
})
afterEach(() => walk.close())

const press = (name: string) => walk.page.getByRole('button', { name, exact: true }).last().click()
/**
 * Looks only at visible matches, since an earlier screen can remain in the page beneath the
 * current one.
 */
const see = (text: string) => walk.page.getByText(text).locator('visible=true').first().waitFor()
/**
 * Matches a label that ends in "back" in any case, and takes the last, which belongs to the
 * topmost screen.
 */
const goBack = () => walk.page.locator('[aria-label$="back" i]:visible').last().click()

async function openDebugSettings(): Promise<void> {
  await openSettings(walk)
  await press('Debug settings')
}

test('the debug screens open and do their work', async () => {
  const { page } = walk
  await press('Scratch')
  await see('txcd_')
  await goBack()

  await press('ACF web view')
  // Started before a sample is chosen, to see the error for invalid input first.
  await press('Start the challenge')
  await see('extra_fields is not valid JSON')
  await press('Sample context (sms, email_otp, email_link)')
  await press('Start the challenge')
  await webPage(page).getByText('acf login').waitFor()
  await waitForAnimations(page)
  await webPage(page).getByRole('button', { name: 'Confirm' }).click()
  await see('The challenge was passed.')
  await goBack()

  await press('Render crash')
  // Leaving the failure screen has to lead home and take the failure away.
  await page.getByTestId('flow-failure').getByRole('button').first().click()
  await page.waitForURL('**/home*')
  expect(await page.getByTestId('flow-failure').count()).toBe(0)
})

test('a test notification opens its link and is logged', async () => {
  const { page } = walk
  await page.getByLabel('Notification URL').fill('zorvak://payouts/create?currency=usd')
  await press('Notify with this URL')
  await page.getByText('Test notification', { exact: true }).click()
  await page.waitForURL(({ pathname }) => pathname === '/createPayout')

  // Loads the app anew, so the log must have been kept beyond the page's memory.
  await page.goto(`${walk.address}/settings/debug/notificationLog`)
  await see('Log entries (2)')
  await press('Clear log')
  await press('Clear')
  await see('Log entries (0)')
  expect(await page.getByText('— tapped').count()).toBe(0)
})
