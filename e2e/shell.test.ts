/*
 * Checks navigation around the app's screens: tabs, addresses, the header, recovery from bad
 * account requests, and the change of business or mode. The small helpers read the shared `walk`,
 * which is replaced before each test and closed after it. Most steps pair an action with arriveAt
 * or a wait for an element, since the address and the screen can change at different moments.
 */
import { openSettings, switchBusiness } from './settingsSteps'
import { armFault, button, fillIn, meet, signIn, startWalk, type Walk } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

const tab = (name: string) => walk.page.getByTestId(`floating-tab-${name}`)
/**
 * Matches only while the tab is selected, so waiting for it waits for the selection and not just
 * for the tab.
 */
const selectedTab = (name: string) => tab(name).and(walk.page.locator('[aria-selected=true]'))
const arriveAt = (path: string) => walk.page.waitForURL(({ pathname }) => pathname === path)

/** Navigates without a page load, like a deep link into the running app. */
async function openAddress(path: string): Promise<void> {
  // pushState changes the address without raising an event, so popstate is dispatched by hand;
  // without it the app would not learn of the new address.
  await walk.page.evaluate((address) => {
    history.pushState(null, '', address)
    dispatchEvent(new PopStateEvent('popstate'))
  }, path)
}

test('every tab opens in both looks, and in the 2026 look also by sliding along the tab bar', async () => {
  const { page } = walk
  await signIn(walk)
  for (const name of ['payments', 'balances', 'cards', 'notifications', 'search', 'home']) {
    await tab(name).click()
    await arriveAt(`/${name}`)
    await selectedTab(name).waitFor()
  }

  // The slide runs between the middles of the two tabs: a tab at x 100 that is 60 wide is pressed
  // at 130. The eight steps give the bar a series of moves instead of one jump.
  const [from, to] = [await tab('payments').boundingBox(), await tab('balances').boundingBox()]
  await page.mouse.move(from!.x + from!.width / 2, from!.y + 20)
  await page.mouse.down()
  await page.mouse.move(to!.x + to!.width / 2, to!.y + 20, { steps: 8 })
  await page.mouse.up()
  await arriveAt('/balances')
  await selectedTab('balances').waitFor()
  expect(await tab('payments').getAttribute('aria-selected')).toBe('false')

  // The click flips the flag. The tabs are then found by label, whose lower-case form is the path:
  // Customers leads to /customers.
  await openAddress('/settings/debug/featureFlags')
  await page.getByTestId('flag-switch-ivro_mobile_new_ui_enabled').click()
  await openAddress('/balances')
  for (const name of ['Payments', 'Customers', 'Notifications', 'Search', 'Home']) {
    await page.getByRole('tab', { name, exact: true }).click()
    await arriveAt(`/${name.toLowerCase()}`)
  }
})

test('the header highlights the current page', async () => {
  const { page } = walk
  await signIn(walk)
  await tab('payments').click()
  const label = page.getByRole('tab', { name: 'Invoices', exact: true })
  // The label is rendered twice, selected and unselected, and the pager cross-fades between the two.
  const markedLook = await label.getByText('Invoices').first().elementHandle()
  // Only a finished fade counts: a computed opacity of 0.6 is not yet marked. The function runs in
  // the page, so it can use nothing from the test but its argument.
  const isMarked = (text: Element | null) => text && getComputedStyle(text).opacity === '1'
  expect(await page.evaluate(isMarked, markedLook)).toBe(false)
  await label.click()
  await page.waitForFunction(isMarked, markedLook)
})

test('URLs of every kind open their screens, and an unknown one opens home', async () => {
  await signIn(walk)
  // The first address is opened only once the app is up and can react to the event.
  await tab('home').waitFor()
  const addresses = [
    '/customers',
    '/home/reports',
    '/search/results',
    '/recentActivity',
    '/createPayment',
    '/sendMoneyFlow/selectRecipient',
    '/settings/accountSwitcher',
    '/whatsNew',
  ]
  for (const address of addresses) {
    await openAddress(address)
    await arriveAt(address)
    expect(await walk.page.getByTestId('flow-failure').isVisible()).toBe(false)
  }
  await openAddress('/no/such/place')
  await arriveAt('/home')
  await tab('home').waitFor()
})

test('the user is not stuck after a slow, a failed or a refused account request', async () => {
  const { page } = walk
  const { email, password } = await meet(walk)
  const match = '/ajax/tillbook/account'

  // The fault hits the account request that follows the sign-in, and the one sent by Retry gets
  // through.
  await armFault(walk, { match, status: 500 })
  await page.getByTestId('sign-in-button').click()
  await fillIn(walk, { 'E-mail': email, Password: password }, 'Sign in')
  await page.getByText('Your account information failed to load.').waitFor()
  await button(page, 'Retry').click()
  await tab('home').waitFor()

  // From here the page's timers follow the test's clock, so eight seconds pass at once while the
  // answer is held back for a minute.
  await page.clock.install()
  await armFault(walk, { match, delay: 60_000 })
  const asked = page.waitForRequest((request) => request.url().includes(match))
  // Starts without a path, as the app does on a phone.
  await page.goto(walk.address)
  // Time may move only after the request is out; earlier, a timer that starts with the request
  // would miss the jump.
  await asked
  await page.clock.fastForward(8000)
  await page.getByText('This is taking longer than usual.').waitFor()
  expect(await button(page, 'Log out').isVisible()).toBe(true)

  await armFault(walk, {
    match,
    status: 401,
    error: { code: 'session_expired', message: 'Your session ended.' },
  })
  await page.reload()
  await page.getByTestId('sign-in-button').waitFor()
})

test('no data carries over to another business, or from live mode to test mode', async () => {
  const { page } = walk
  const { businesses } = await signIn(walk)
  /** Returns the customer e-mails of the payments on screen. */
  const readPayers = async () => {
    // allTextContents doesn't wait, so the first e-mail has to be there before the list is read.
    // This also keeps the later comparisons from passing on an empty list.
    await tab('payments').click()
    await page.getByText('@example.com').first().waitFor()
    return page.getByText('@example.com').allTextContents()
  }
  const leave = async (change: () => Promise<void>) => {
    await openSettings(walk)
    await change()
    await arriveAt('/home')
  }

  const own = await readPayers()
  // This detail screen stays open in its tab, and must be closed by the account switch.
  await page.getByText('@example.com').first().click()
  await page.waitForURL(({ pathname }) => pathname.startsWith('/payments/payment/'))
  await tab('home').click()
  await switchBusiness(walk, businesses[1]!.name)
  const others = await readPayers()
  // Keeps the payers found in both businesses: with a and b before and b and c after, b would
  // remain and fail the test.
  expect(others.filter((payer) => own.includes(payer))).toEqual([])
  // Going back must not reopen the payment of the business that was left.
  await page.goBack()
  await arriveAt('/home')

  const toggleTestMode = () => page.getByRole('switch', { name: 'Test mode' }).click()
  await leave(toggleTestMode)
  const tests = await readPayers()
  expect(tests.filter((payer) => others.includes(payer))).toEqual([])
  await page.getByText('Test Mode').waitFor()

  await leave(toggleTestMode)
  expect((await readPayers()).filter((payer) => tests.includes(payer))).toEqual([])
})
