/*
 * Checks signing in, signing up and signing out, including what stays in the browser and which
 * page may hand over a session. The forms are web pages shown inside the app, so the tests fill
 * them through webPage and then watch the app's own path or screen. Before each test a new walk
 * starts and `lines` is emptied to collect that walk's console messages.
 */
import type { Addresses } from '../local-backend/addresses'
import { confirmSignOut } from './settingsSteps'
import {
  armFault,
  control,
  fillIn,
  meet,
  signIn,
  startWalk,
  type Walk,
  webPage,
  withoutFeedbackMarks,
} from './walk'

let walk: Walk
let lines: string[]
beforeEach(async () => {
  walk = await startWalk()
  lines = []
  walk.page.on('console', (line) => lines.push(line.text()))
})
afterEach(() => walk.close())

const openSignIn = () => walk.page.getByTestId('sign-in-button').click()

/** Waits for the navigation after sign-in and returns the path. */
async function arrive(): Promise<string> {
  // The landing screen has the path '/', so leaving it marks the end of the sign-in, wherever it
  // leads.
  await walk.page.waitForURL(({ pathname }) => pathname !== '/')
  return new URL(walk.page.url()).pathname
}

/** Everything the app has stored in the browser; for encrypted entries, only their keys. */
const readTraces = () =>
  walk.page.evaluate(
    () =>
      new Promise<string>((resolve) => {
        const opening = indexedDB.open('tillbook-secure')
        opening.onsuccess = () => {
          const secrets = opening.result.transaction('entries').objectStore('entries').getAllKeys()
          secrets.onsuccess = () => {
            // An open connection would block a later deletion or upgrade of the database by the
            // app.
            opening.result.close()
            // One string holds all the stores, so a caller can search for a name or an id without
            // knowing where it is kept.
            resolve(JSON.stringify([localStorage, sessionStorage, document.cookie, secrets.result]))
          }
        }
      }),
  )

test('signing out leaves no stored user data, and another user can sign in', async () => {
  const owner = await signIn(walk)
  await walk.page.goto(`${walk.address}/settings/accountSwitcher`)
  // The second business appears once the list has loaded, and the sign-out button is then looked
  // for on this screen.
  await walk.page.getByText(owner.businesses[1]!.name).waitFor()
  const ofOwner = ['sessionAPIKey', 'sessionId', 'lastKnownUserEmail', owner.businesses[0]!.id]
  const findTraces = async () => {
    const traces = withoutFeedbackMarks(await readTraces())
    return ofOwner.filter((trace) => traces.includes(trace))
  }
  // Finding every trace first shows that the search works; otherwise the empty result after the
  // sign-out would prove nothing.
  expect(await findTraces()).toEqual(ofOwner)

  // The landing screen appears while the clean-up is still running.
  const cleanUp = walk.page.waitForEvent('console', (line) => line.text() === 'User data cleared on logout')
  await confirmSignOut(walk)
  await cleanUp
  expect(await findTraces()).toEqual([])

  await signIn(walk, 'cardHolder')
  expect(new URL(walk.page.url()).pathname).toBe('/cards')
})

test('a wrong password shows an error on the page, and the right one still works', async () => {
  const { email, password } = await meet(walk)
  await openSignIn()
  await fillIn(walk, { 'E-mail': email, Password: 'wrong' }, 'Sign in')
  const complaint = webPage(walk.page).getByRole('alert')
  await complaint.getByText('E-mail or password is not right.').waitFor()
  // Only the password is entered again, so the form has to have kept the e-mail.
  await fillIn(walk, { Password: password }, 'Sign in')
  expect(await arrive()).toBe('/home')
})

test('signing up from the sign-in page lands on activation', async () => {
  await openSignIn()
  await webPage(walk.page).getByText('Create an account').click()
  const fields = { 'Your name': 'Nora', 'E-mail': 'nora@tillbook.test', Password: 'a long one' }
  await fillIn(walk, fields, 'Create account')
  expect(await arrive()).toBe('/activation')
})

test('a page that fails to load is retried', async () => {
  await armFault(walk, { match: '/register', status: 500 })
  await walk.page.getByTestId('sign-up-button').click()
  await walk.page.getByText('The page could not be reached.').waitFor()
  // Nothing is clicked after the error, so the heading can only come from a retry that the app
  // starts itself.
  const title = webPage(walk.page).getByRole('heading')
  await title.waitFor()
  expect(await title.textContent()).toBe('Create your account')
})

test('a sign-in whose session is refused returns to the landing screen with an error', async () => {
  const { email, password } = await meet(walk)
  const error = { code: 'session_expired', message: 'Your session ended.' }
  // The password is right here, but the account request after it is refused, so the failure comes
  // after the form has done its part.
  await armFault(walk, { match: '/ajax/tillbook/account', status: 401, error })
  await openSignIn()
  await fillIn(walk, { 'E-mail': email, Password: password }, 'Sign in')
  await walk.page.getByText('Your sign-in was interrupted. Please try again.').waitFor()
  expect(await walk.page.getByTestId('sign-in-button').isVisible()).toBe(true)
})

test('only the sign-in page can sign a user in, not an untrusted page loaded in its place', async () => {
  const { session } = await meet(walk)
  // Both frames post this same message with a valid key, so only the sender can make the
  // difference.
  const login = { name: 'did_login', message: JSON.stringify({ sessionAPIKey: session.key }) }
  // The script runs inside the frame, which makes that frame the sender; '*' delivers the message
  // whatever the parent's origin.
  const postFrom = async (url: RegExp) =>
    walk.page.frame({ url })!.evaluate((message) => window.parent.postMessage(message, '*'), login)
  const { stranger } = await control<Addresses>(walk, 'addresses')

  await openSignIn()
  await webPage(walk.page).getByLabel('E-mail').waitFor()
  await walk.page.frame({ url: /login/ })!.goto(stranger)
  await postFrom(new RegExp(stranger))

  // The e-mail field is back, so the app has put the sign-in page in place of the other one.
  await webPage(walk.page).getByLabel('E-mail').waitFor()
  await postFrom(/login/)
  expect(await arrive()).toBe('/home')
  // Exactly one line means that the first message was not taken as a login.
  expect(lines.filter((line) => line.startsWith('Login cookies received'))).toHaveLength(1)
})
