/*
 * Tests how the app keeps a session and its secrets: password prompts, step-ups, the biometric
 * lock and signing out. `beforeEach` opens a fresh walk and collects its console lines. Most tests
 * then arm a fault, so that the backend refuses a chosen request with a challenge, answer the
 * prompt, and check that the interrupted action goes on. What must not leak is looked for in the
 * console, in the browser's stores and in what the backend received.
 */
import { cookieScript } from '../src/platform/webPageCookies'
import { startCreating } from './createSteps'
import { openSettings } from './settingsSteps'
import {
  armFault,
  askForList,
  comeBackLater,
  control,
  looks,
  meet,
  type Person,
  signIn,
  signInAgain,
  startWalk,
  type Walk,
  withoutFeedbackMarks,
} from './walk'

let walk: Walk
/**
 * Holds the console output of the page that `beforeEach` opened; a test that starts a walk of its
 * own gets none of that page's lines here.
 */
let lines: string[]
beforeEach(async () => {
  walk = await startWalk()
  lines = []
  walk.page.on('console', (line) => lines.push(line.text()))
})
afterEach(() => walk.close())

const accountPath = '/ajax/tillbook/account'
/**
 * Reads back the requests that the backend has recorded, so a test can check the headers that were
 * really sent.
 */
const getSeen = (match: string) =>
  control<{ headers: Record<string, string>; body: string }[]>(walk, `requests?match=${match}`)

/** Makes the backend refuse the next account request with an authentication challenge, and triggers that request. */
async function refuseAccount(challenge: 'session' | 'acf'): Promise<void> {
  // Armed first, because coming back is what sends the request to be refused.
  await armFault(walk, { match: accountPath, challenge })
  await comeBackLater(walk)
}

const press = (name: string) => walk.page.getByRole('button', { name, exact: true }).click()

/** Everything that the browser keeps for the app; the vault's values are encrypted, its names are not. */
async function readStores(): Promise<string> {
  // No async/await: this runs in the page, which lacks the helpers that it would be compiled to.
  const stored = await walk.page.evaluate(
    () =>
      new Promise<unknown>((resolve) => {
        const opening = indexedDB.open('tillbook-secure')
        opening.onsuccess = () => {
          const vault = opening.result.transaction('entries').objectStore('entries').getAllKeys()
          vault.onsuccess = () => {
            // An open connection would block the app from deleting or upgrading the database.
            opening.result.close()
            resolve([Object.entries(localStorage), Object.entries(sessionStorage), vault.result])
          }
        }
      }),
  )
  // One string for everything, so callers can look for a secret with `includes` wherever it is
  // kept.
  return JSON.stringify([stored, await walk.page.context().cookies()])
}

/** Signs in a user with the app lock enabled and the password stored in the vault. */
async function signInWithLock(): Promise<Person> {
  const person = await signIn(walk)
  // The switch for biometrics is on the password prompt, so a refusal is provoked to bring it up.
  // The password given there is what the sensor then stores.
  await refuseAccount('session')
  await walk.page.getByLabel('Enable biometric authentication').click()
  await signInAgain(walk, person)
  await press('Touch the sensor')
  await walk.page.waitForURL('**/home*')
  return person
}

test('a refused request asks for password and code, then goes through; the password stays in the vault', async () => {
  const person = await signIn(walk)
  await refuseAccount('session')
  await walk.page.getByLabel('Password').fill('wrong')
  await press('Confirm')
  await walk.page.getByText('That password is incorrect. Try again.').waitFor()

  await walk.page.getByLabel('Enable biometric authentication').click()
  await signInAgain(walk, person)
  await press('Touch the sensor')
  await walk.page.waitForURL('**/home*')
  // The first and the last request to the account path must differ in their authorization: the one
  // that went through used a new session, not the refused one.
  const sessions = (await getSeen(accountPath)).map(({ headers }) => headers['authorization'])
  expect(sessions.at(-1)).not.toBe(sessions[0])

  const sinks = ['events', 'reports', 'observations'].map((sink) => control<object>(walk, sink))
  const told = [...lines, await readStores(), JSON.stringify(await Promise.all(sinks))]
  const { password } = person
  // Compares the list of offending texts with an empty one, so a failure shows where the password
  // turned up.
  expect(told.filter((text) => text.includes(password))).toEqual([])
})

test('a form whose session has expired keeps what was typed, and is sent once', async () => {
  const { page } = walk
  const person = await signIn(walk)
  await startCreating(page, 'Create customer')
  const name = page.getByRole('textbox', { name: 'Name', exact: true })
  await name.fill('Ida Brandt')
  // Limited to POST, so loading the list of customers does not use up the challenge.
  await armFault(walk, { match: '/v1/customers', method: 'POST', challenge: 'session' })
  await press('Save')
  await press('Cancel')
  expect(await name.inputValue()).toBe('Ida Brandt')
  // A request refused while the prompt is still closing fails, and the user has to press again.
  await page.waitForTimeout(1000)

  await press('Save')
  await signInAgain(walk, person)
  await page.getByText('Customer created').waitFor()
  const customers = await askForList<{ name: string }>(walk, person, '/v1/customers?limit=100')
  // Neither the canceled attempt nor the repeated one may leave a second customer.
  expect(customers.filter((customer) => customer.name === 'Ida Brandt')).toHaveLength(1)
})

test.each(looks)(
  'in the $look look, the password prompt opens above the sheet that sent the request, and the sheet keeps its choice',
  async ({ colorScheme, isNew }) => {
    // The color scheme is set when a walk starts, so the one from `beforeEach` is replaced.
    // `afterEach` closes the new one.
    await walk.close()
    walk = await startWalk({ colorScheme })
    const { page } = walk
    const person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
    const [invoice] = await askForList<{ id: string }>(walk, person, '/v1/invoices?limit=1&status=open')
    await page.goto(`${walk.address}/home/invoice/${invoice?.id}`)
    await page.getByLabel(/^(Open menu|More actions)$/).click()
    await page.getByText('Change status').click()
    const choice = page.getByRole('radio', { name: 'Mark as paid' })
    await choice.click()
    await armFault(walk, { match: '/v1/invoices', method: 'POST', challenge: 'session' })
    // The sheet's button has a different text in each look.
    const submit = isNew ? 'Apply' : 'Confirm'
    await press(submit)
    // The sheet has a button of the same name.
    await page.getByLabel('Password').waitFor()
    await press('Cancel')
    // Canceling the prompt must return to the sheet with the choice still made, so that it can be
    // sent again.
    expect(await choice.isChecked()).toBe(true)
    // A request refused while the prompt is still closing fails, and the user has to press again.
    await page.waitForTimeout(1000)

    await press(submit)
    await signInAgain(walk, person)
    await page.getByText('Status changed').waitFor()
  },
)

// The prompt can interrupt a switch at two points: when the switch is requested, or when the new
// account is loaded. Both have to end on the new account.
test.each([
  ['the switch itself', '/ajax/sessions/merchant'],
  ['the load of the new account', accountPath],
])('an account switch arrives after a password prompt for %s', async (_name, match) => {
  const { page } = walk
  const person = await signIn(walk)
  await openSettings(walk)
  await press('Switch account')
  await armFault(walk, { match, challenge: 'session' })
  await page.getByRole('button', { name: person.businesses[1]?.name }).click()
  await page.getByLabel('Enable biometric authentication').click()
  await signInAgain(walk, person)
  // The switch goes on meanwhile, and replaces all screens.
  await page.waitForTimeout(3000)
  await press('Touch the sensor')
  // The amount in euros shows that the new business is on screen.
  await page.getByText(/^€\d/).first().waitFor()
  // Matches both "Switching accounts" and "Switched to", so neither the progress nor the result
  // message is left.
  await page.getByText(/^Switch(ing accounts|ed to)/).waitFor({ state: 'detached' })
  expect(new URL(page.url()).pathname).toBe('/home')
})

test('a link into test mode opens after the password prompt that its switch needs', async () => {
  const person = await signIn(walk)
  await armFault(walk, { match: accountPath, challenge: 'session' })
  await walk.page.evaluate(`tillbookOpenLink('zorvak://test/balances')`)
  await signInAgain(walk, person)
  await walk.page.waitForURL('**/balances')
  expect(await walk.page.getByText(/test (mode|data)/i).count()).toBeGreaterThan(0)
})

test('the tour steps aside for a reauthentication, then goes on at the same card', async () => {
  const person = await signIn(walk, 'owner', {}, { isFirstVisit: true })
  await press('Start tour')
  const card = walk.page.getByRole('heading', { name: 'More detailed reports' })
  await card.waitFor()
  await refuseAccount('session')
  // The card has to leave the screen while the prompt is open, and the same heading has to return
  // afterwards.
  await card.waitFor({ state: 'detached' })
  await signInAgain(walk, person)
  await card.waitFor()
  await press('Next tour step')
  await walk.page.getByRole('heading', { name: 'Find everything in Search' }).waitFor()
  expect(new URL(walk.page.url()).pathname).toBe('/home')
})

test('the app locks on return from the background, and only biometrics unlock it', async () => {
  await signInWithLock()

  await comeBackLater(walk, 2)
  // Dismissing the sensor must lead to the lock screen, not into the app.
  await press('Cancel')
  await walk.page.getByText('Tillbook is locked. Unlock it to continue.').waitFor()
  await press('Unlock')
  await press('Touch the sensor')
  await walk.page.getByText('Tillbook is locked.').waitFor({ state: 'detached' })

  // A reload must not get round the lock, and a failed sensor leaves it in place until the next
  // try.
  await walk.page.reload()
  await press('Let the sensor fail')
  await press('Unlock')
  await press('Touch the sensor')
  await walk.page.waitForURL('**/home*')

  await comeBackLater(walk, 2)
  // The sensor accepts this touch, but the enrolled fingers have changed, so the app shows a
  // notice at `/` and does not open home.
  await press('Touch it after a finger was added')
  const notice = walk.page.getByTestId('biometric-enrollment-changed-message')
  await notice.getByText('biometric settings changed').waitFor()
  expect(new URL(walk.page.url()).pathname).toBe('/')
})

test('signing out leaves no user data on the phone', async () => {
  const { email, session, businesses } = await signInWithLock()
  // Shows that the password's entry exists beforehand; without this, finding nothing after the
  // sign-out would prove little.
  expect(await readStores()).toContain('|com.zorvak.tillbook.reauthPassword')

  await comeBackLater(walk, 2)
  await press('Cancel')
  await press('Log out')
  await walk.page.getByTestId('sign-in-button').waitFor()
  const secrets = ['|com.zorvak.tillbook.', email, session.key, session.id, businesses[0]!.id]
  const findTraces = async () => {
    const left = withoutFeedbackMarks(await readStores())
    return secrets.filter((secret) => left.includes(secret))
  }
  // The sign-in screen appears before the clean-up has finished.
  for (let look = 0; look < 20 && (await findTraces()).length > 0; look += 1) {
    // Allows 20 rounds of 250 ms, about 5 seconds. Whatever is left then is named by the assertion
    // below.
    await walk.page.waitForTimeout(250)
  }
  expect(await findTraces()).toEqual([])
  // A late migration from the previous app must not restore the user either.
  expect(await readStores()).toContain('"native_migration_user_data_ended","true"')
})

test('a step-up is completed on its web page, and only the refused request carries the proof', async () => {
  await signIn(walk)
  await refuseAccount('acf')
  await walk.page.frameLocator('iframe').getByRole('button', { name: 'Confirm' }).click()
  await walk.page.waitForURL('**/home*')
  // Looks through the requests to any path and drops those without the header, so a length of 1
  // means that no other request carried the proof.
  const proofs = (await getSeen('/')).map(({ headers }) => headers['x-zorvak-acf-secret']).filter(Boolean)
  expect(proofs).toHaveLength(1)
  expect(lines.filter((line) => line.includes(proofs[0]!))).toEqual([])
})

test.each([
  ['Android', 'document'],
  ['iOS', 'window'],
])('the step-up page works in the web view of %s, which dispatches messages on `%s`', async (_, target) => {
  const { session } = await meet(walk)
  const { pages } = await control<{ pages: string }>(walk, 'addresses')
  const view = await walk.page.context().newPage()
  // Init scripts run before the page's own, so the cookie and the bridge are there when it loads.
  await view.addInitScript(cookieScript('localhost', [{ name: '__Host-session', value: session.id }]))
  // Stands in for the native bridge and notes the name of each message. `sent` is assigned without
  // a declaration, which makes it a global that the wait at the end can read.
  await view.addInitScript(
    'sent = []; ReactNativeWebView = { postMessage: (text) => sent.push(JSON.parse(text).name) }',
  )
  await view.goto(`${pages}/acf_challenge`)

  // Turned into a string here because the message's data is text; the second `JSON.stringify`
  // below makes a literal that can be placed in the script.
  const data = JSON.stringify({ name: 'acf_context', payload: { action: 'refund' } })
  // The event does not bubble, so one dispatched on `document` never reaches a listener on
  // `window`. The page has to hear both.
  await view.evaluate(`${target}.dispatchEvent(new MessageEvent('message', ${JSON.stringify({ data })}))`)
  const confirm = view.getByRole('button', { name: 'Confirm' })
  expect(await confirm.isEnabled()).toBe(true)
  await confirm.click()
  await view.waitForFunction("sent.includes('acf_complete')")
})
