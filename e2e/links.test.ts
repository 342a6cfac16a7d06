/*
 * Enters the app by links, notifications and shortcuts, and checks which screen opens, and when.
 * There are two ways in: while the app runs, its global `tillbook…` functions are called in the
 * page; to launch it, the page goes to an address that carries the link or leads to the launcher.
 * Most tests run in both looks, through `signInWithLook`. The helpers read the shared `walk`,
 * which `beforeEach` renews and one test replaces.
 */
import { waitForAnimations } from './checkAccessibility'
import {
  armFault,
  button,
  clearFaults,
  comeBackLater,
  control,
  fillIn,
  meet,
  type Person,
  signIn,
  startWalk,
  type Walk,
  webPage,
} from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

const press = (name: string | RegExp) => button(walk.page, name).click()
/**
 * The same text can also be on a hidden screen or appear twice, so the first visible one is
 * enough.
 */
const see = (text: string | RegExp) => walk.page.getByText(text).locator('visible=true').first().waitFor()
const pathname = () => new URL(walk.page.url()).pathname
/**
 * Tests the path without the query, so params on the address do not matter.
 */
const reach = (path: RegExp) => walk.page.waitForURL((url) => path.test(url.pathname))
/**
 * `JSON.stringify` turns the link into a string literal, so that quotes in it cannot break the
 * evaluated code.
 */
const openLink = (url: string) => walk.page.evaluate(`tillbookOpenLink(${JSON.stringify(url)})`)
/**
 * Loads the app afresh with the link as an encoded param, so the link's own `?` and `&` stay part
 * of it.
 */
const launchWith = (link: string) =>
  walk.page.goto(`${walk.address}/?${new URLSearchParams({ link }).toString()}`)

async function setLook({ email, businesses }: Person, look: string): Promise<void> {
  const flags = { ivro_mobile_new_ui_enabled: look === '2026' }
  // Set for each of the person's businesses, so that switching to another one does not change the
  // look.
  for (const { id } of businesses) await control(walk, 'switches', { email, business: id, flags })
}

async function signInWithLook(look: string): Promise<Person> {
  // The flag is passed to the sign-in as well, because the switches of the businesses can be set
  // only once their ids are known.
  const person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: look === '2026' } })
  await setLook(person, look)
  await see('Gross volume')
  return person
}

/**
 * Asks the backend directly rather than through the page, with the person's key and the given
 * account. The list must have an entry at `position`.
 */
async function findId({ session }: Person, account: string, path: string, position = 0): Promise<string> {
  const headers = { authorization: `Bearer ${session.key}`, 'zorvak-account': account }
  const { data } = (await (await fetch(walk.address + path, { headers })).json()) as {
    data: { id: string }[]
  }
  return data[position]!.id
}

/** The data of a push about a payment of the catering, and a wait for that payment's screen. */
async function findCateringPayment(person: Person, position = 0) {
  // The second business, while the tests start in the first: opening this payment therefore takes
  // a switch of account.
  const account = person.businesses[1]!.id
  const path = '/ajax/payment_intents_with_legacy_charges?status[]=successful'
  const id = await findId(person, account, path, position)
  // The path and the id identify the payment; the euro sign shows that the business was switched
  // too, as the first one shows dollars.
  const isShown = async () => {
    await reach(new RegExp(`/payment/${id}$`))
    await see(id)
    await see(/€/)
  }
  return { data: { url: `/payments/${id}`, account }, isShown }
}

async function tapWhileRunning(data: object): Promise<void> {
  // The push arrives in the running page, and its text then serves to find the notification to
  // tap.
  await walk.page.evaluate(`tillbookPush(${JSON.stringify({ body: 'You received a payment', data })})`)
  await press(/You received a payment/)
}

async function tapWhileClosed(data: Record<string, string>): Promise<void> {
  // Going to the launcher unloads the app, so the tap on the notification has to launch it. The
  // data travels as params, hence the string values.
  await walk.page.goto(`${walk.address}/launcher?${new URLSearchParams(data).toString()}`)
  await press(/Sample notification/)
}

describe.each(['classic', '2026'])('in the %s look', (look) => {
  test('a notification opens its payment in its business, with the app running or closed, and only once', async () => {
    const person = await signInWithLook(look)
    // Two different payments, so that the second screen cannot be mistaken for what the first tap
    // left behind.
    const [first, second] = [await findCateringPayment(person), await findCateringPayment(person, 1)]
    await walk.page.getByTestId('settings-header-button').locator('visible=true').click()
    await tapWhileRunning(first.data)
    await first.isShown()

    // Returns to the first business, so that the second notification has to switch the account
    // again.
    await openLink(`zorvak://${person.businesses[0]!.id}?source=today_widget`)
    await reach(/home$/)
    await see(/^\$\d/)
    await tapWhileClosed(second.data)
    await second.isShown()

    // A plain launch must not repeat the notification. The half second leaves time for a late
    // navigation before the path is checked.
    await walk.page.goto(walk.address)
    await see('Gross volume')
    await walk.page.waitForTimeout(500)
    expect(pathname()).toBe('/home')
  })

  test('a notification tapped while signed out opens after the sign-in', async () => {
    // `meet` provides a person whose credentials are known but who is not signed in yet.
    const person = await meet(walk)
    await setLook(person, look)
    const payment = await findCateringPayment(person)
    await tapWhileClosed(payment.data)
    await walk.page.getByTestId('sign-in-button').click()
    await webPage(walk.page).getByLabel('E-mail').waitFor()
    await waitForAnimations(walk.page)
    await fillIn(walk, { 'E-mail': person.email, Password: person.password }, 'Sign in')
    await payment.isShown()
    // The payment opens under the search tab in the 2026 look and under the payments tab in the
    // classic one.
    expect(pathname()).toMatch(look === '2026' ? /^\/search\// : /^\/payments\//)
  })

  test('links wait for a reauthentication and for the unlock, and a notification for the unlock at launch', async () => {
    const person = await signInWithLook(look)
    // Armed before the return to the app, whose account request then demands a reauthentication.
    await armFault(walk, { match: '/ajax/tillbook/account', challenge: 'session' })
    await comeBackLater(walk)
    await walk.page.getByLabel('Password').fill(person.password)
    // Both links arrive while the password is being asked for. The second leads nowhere, and must
    // not displace the first, which opens at the end.
    await openLink('zorvak://balances')
    await openLink('zorvak://nothing')
    // Turning this on adds the sensor as a further step after the code, and makes the later
    // returns ask for an unlock.
    await walk.page.getByLabel('Enable biometric authentication').click()
    await press('Confirm')
    const code = walk.page.getByRole('textbox', { name: /6-digit code/ })
    await code.waitFor()
    // The password alone must not release the waiting link, as the code is still due.
    expect(pathname()).toBe('/reauthentication')
    await code.fill((await control<{ code: string }>(walk, 'second_factor', { email: person.email })).code)
    await press('Confirm')
    await press('Touch the sensor')
    await reach(/balances$/)

    await comeBackLater(walk, 2)
    await openLink('zorvak://payouts/create')
    // Cancelling the sensor leaves the app locked and on its old page, but keeps the link: the
    // unlock below opens it.
    await press('Cancel')
    await see('Tillbook is locked')
    expect(pathname()).toBe('/balances')
    await press('Unlock')
    await press('Touch the sensor')
    await reach(/^\/createPayout/)

    const payment = await findCateringPayment(person)
    // The same holds for a launch: the notification has to outlast the cancelled unlock.
    await tapWhileClosed(payment.data)
    await press('Cancel')
    await see('Tillbook is locked')
    await press('Unlock')
    await press('Touch the sensor')
    await payment.isShown()
  })

  test('links open their detail, page or modal, also in a tab that was visited before', async () => {
    const person = await signInWithLook(look)
    // Payout and customer come twice, so that the second time their link meets a tab that already
    // shows a detail.
    for (const kind of ['payout', 'customer', 'dispute', 'payout', 'customer']) {
      const id = await findId(person, person.businesses[0]!.id, `/v1/${kind}s`)
      await openLink(`zorvak://${kind}s/${id}`)
      await reach(new RegExp(`/${kind}/${id}$`))
    }
    // An encoded "&" must not smuggle in a reserved param.
    await openLink('zorvak://customers/create?note=a%26email%3Db')
    await reach(/customerForm$/)
    // The value is decoded once: `a%26email%3Db` gives a single `note` of `a&email=b`, not a
    // second param `email`.
    expect([...new URL(walk.page.url()).searchParams]).toEqual([['note', 'a&email=b']])

    await openLink('zorvak://payment-links')
    await walk.page.getByRole('tab', { name: 'Payment links', selected: true }).waitFor()
  })

  test('a link closes the sheet that is open', async () => {
    const { page } = walk
    await signInWithLook(look)
    await page.getByRole('tab', { name: 'Payments' }).first().click()
    await press('Status')
    await page.getByRole('dialog').getByText('Disputed', { exact: true }).waitFor()
    await openLink('zorvak://balances')
    // The path alone would not tell, since the sheet could stay open over the new page.
    await page.getByRole('dialog').waitFor({ state: 'detached' })
    expect(pathname()).toBe('/balances')
  })

  test('each shortcut opens its place', async () => {
    await signInWithLook(look)
    await walk.page.goto(`${walk.address}/launcher`)
    await press('Add payment')
    await reach(/createPayment/)
    // The first shortcut is used from the launcher, and the source param shows that the app knows
    // how it was opened.
    expect(new URL(walk.page.url()).searchParams.get('source')).toBe('shortcut')
    // The index starts at 0 and the shortcuts at 1: ids 1, 2 and 3 lead to payments, customers and
    // home.
    for (const [id, path] of [/^\/payments$/, /^\/customers$/, /^\/home$/].entries()) {
      await walk.page.evaluate(`tillbookUseShortcut('${id + 1}')`)
      await reach(path)
    }
  })

  test('a foreign account, an unsafe id and reserved params open nothing', async () => {
    await signInWithLook(look)
    const stranger = await meet(walk)
    // Starting from the settings makes a refusal visible: the path stays there, whereas home could
    // also be a fallback.
    await openLink('zorvak://settings')
    await reach(/settings$/)
    await openLink(`zorvak://${stranger.businesses[0]!.id}/balances`)
    await see('Unable to switch to the account that this link is for.')
    expect(pathname()).toBe('/settings')

    // Decoded, the id reads `../../settings`. It must neither climb to the settings nor remain as
    // a param, so the list opens with an empty query; which list depends on the look.
    await openLink('zorvak://payments/..%2F..%2Fsettings')
    await reach(/^\/(payments|search)$/)
    await walk.page.waitForURL(({ search }) => search === '')

    // The link names an internal route and adds a reserved param for a modal. Home may open, but
    // the settings must not follow, even after a moment.
    await launchWith('/(signedIn)/(merchant_root)/(root)/home?deepLinkModal=/settings')
    await see('Gross volume')
    await walk.page.waitForTimeout(500)
    expect(pathname()).toBe('/home')
  })

  test('the centre offers to try again, shows both pages and opens a dispute', async () => {
    const { page } = walk
    await signInWithLook(look)
    await armFault(walk, { match: '/ajax/rank_dynamic_slots', status: 400 })
    await page.getByRole('tab', { name: 'Notifications' }).click()
    await press('Try again')
    await see('Receipts have a new design')
    // The 2026 look has a tab for the second page; the classic look is swiped.
    if (look === '2026') await page.getByRole('tab', { name: 'Needs attention' }).click()
    else await swipeToNextPage()
    await page.getByText('Confirm your tax details').nth(1).waitFor({ state: 'attached' })
    await page
      .getByRole('button', { name: /Review dispute/ })
      .last()
      .click()
    await see('Disputed payment')
    expect(pathname()).toContain('/dispute/dp_')
  })
})

async function swipeToNextPage(): Promise<void> {
  // Wheel events go to what lies under the pointer, so it moves over the pages before the sideways
  // scroll.
  await walk.page.mouse.move(200, 300)
  await walk.page.mouse.wheel(400, 0)
}

test('a launch link opens although the flags fail to load', async () => {
  // The count is high enough to fail repeated requests too, so the launch has to manage without
  // flags.
  await armFault(walk, { match: 'FeatureFlag', status: 400, times: 100 })
  try {
    await signIn(walk)
    await launchWith('zorvak://payouts/create?currency=usd')
    await reach(/createPayout/)
    // Shows that the flags were really requested; otherwise the test could pass without meeting
    // the fault.
    expect(await control(walk, 'requests?match=FeatureFlag')).not.toEqual([])
  } finally {
    // Runs even if a step above fails, so that the faults do not outlast the test.
    await clearFaults(walk)
  }
})

test('a link to test data turns test mode on, and an offer opens over home', async () => {
  const { businesses } = await signInWithLook('classic')
  await openLink('zorvak://test/balances')
  await reach(/balances$/)
  await see(/test (mode|data)/i)

  const { pages } = await control<{ pages: string }>(walk, 'addresses')
  // The amount is in cents: 5,000,000 is the $50,000 that the app shows.
  const query = 'destination=/fundry&offer_amount=5000000&offer_currency=usd'
  await tapWhileRunning({ url: `${pages}/b/${businesses[0]!.id}?${query}` })
  await see("You're eligible for up to $50,000 in financing")
  await walk.page.getByText('View offer').click()
  expect(await webPage(walk.page).getByRole('heading').textContent()).toBe('Your offer, Ada Miller')
})

test('a confirmation link verifies the e-mail once', async () => {
  const { email } = await signIn(walk, 'newcomer')
  const { link } = await control<{ link: string }>(walk, `confirmation_link?email=${email}`)
  // The first use launches the app and verifies the address. The second arrives while the app
  // runs, and has to be answered as expired without leaving the activation.
  await launchWith(link)
  await reach(/activation/)
  await openLink(link)
  await see('This verification link has expired. Please request a new one.')
  expect(pathname()).toContain('/activation')
})

test('the settings lead to the permission, keep a switch flipped just before leaving, and undo a refused one', async () => {
  // The walk from `beforeEach` has no denied permission, so it is closed and replaced; `afterEach`
  // then closes the new one.
  await walk.close()
  walk = await startWalk({ notificationPermission: { status: 'denied', canAskAgain: false } })
  const { page } = walk
  await signInWithLook('2026')
  await openLink('zorvak://settings')
  await see('Notification settings')
  const open = () => page.getByText('Notification settings').locator('visible=true').click()
  const disputes = page.getByRole('switch', { name: 'Disputes' })
  await open()
  await press('Open Settings')
  await press('Turn notifications on')

  await disputes.uncheck()
  // The wait is set up before leaving, because the switch may be saved at that very moment and the
  // response would be missed.
  const isSaved = page.waitForResponse('**/emails_v2*')
  await page.goBack()
  await isSaved
  await open()
  expect(await disputes.isChecked()).toBe(false)

  await page.getByRole('tab', { name: 'Harbour Street Catering' }).click()
  // The locator matches only while the switch is on. After the click it finds nothing, so finding
  // it again shows that the change was undone.
  const catering = page.getByRole('switch', { name: 'Disputes', checked: true })
  await armFault(walk, { match: '/ajax/settings/emails_v2', status: 400 })
  const isRefused = page.waitForResponse('**/emails_v2*')
  await catering.click()
  // Waiting for the refusal first matters: before it, the switch might still be on because the
  // click has not taken effect.
  await isRefused
  await catering.waitFor()
})
