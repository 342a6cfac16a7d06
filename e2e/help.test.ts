/*
 * Follows a signed-in user from the settings into the help chat, its articles and the contact
 * page, which are web pages shown within the app. `openHelp` prepares how those pages misbehave,
 * then opens them; `seeOnPage` looks inside the web page, while `press` uses the app's own
 * buttons. The second test also checks whose messages the app obeys.
 */
import type { Addresses } from '../local-backend/addresses'
import { openSettings } from './settingsSteps'
import { control, fillIn, signIn, startWalk, type Walk, webPage } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

const press = (name: string) => walk.page.getByRole('button', { name, exact: true }).last().click()
const seeOnPage = (text: string) => webPage(walk.page).getByText(text).waitFor()

/**
 * The faults are stored under the e-mail that the sign-in returns, and must be in place before the
 * chat loads for the first time.
 */
async function openHelp(pageFaults: object): Promise<void> {
  const { email } = await signIn(walk)
  await control(walk, 'pages', { email, ...pageFaults })
  await openSettings(walk)
  await press('Get help')
}

test('the chat survives one redirect, answers, opens its links and restarts', async () => {
  const { page } = walk
  await openHelp({ chatLeaves: 1 })
  await seeOnPage('Hello Ada Miller')
  await fillIn(walk, { 'Your question': 'Where is my payout?' }, 'Send')

  // Listening starts before the click, since the tab could otherwise open unnoticed.
  const opened = page.context().waitForEvent('page')
  await webPage(page).getByText('ask in a forum').click()
  await (await opened).close()
  await webPage(page).getByText('when payouts arrive').click()
  await webPage(page).getByText('Contact us').click()
  await page.getByText('/support/contact').waitFor()
  await press('Go back')
  await seeOnPage('Standard payouts')
  await press('Close')

  await seeOnPage('You: Where is my payout?')
  await press('Restart conversation')
  // The old messages must be gone before the log is read, because the next check compares its
  // whole text.
  await webPage(page).getByText('You: ').waitFor({ state: 'detached' })
  expect(await webPage(page).getByRole('log').innerText()).toBe('How can we help?')
})

test('a chat that never reports itself ends on the contact page, where a stranger is not heard', async () => {
  const { page } = walk
  // The clock is replaced before help opens, so that the timeout which help sets can be skipped
  // instead of waited for.
  await page.clock.install()
  await openHelp({ isSilent: true })
  await seeOnPage('Hello Ada Miller')
  await page.clock.fastForward(15_000)
  await seeOnPage('Contact support')

  const { stranger } = await control<Addresses>(walk, 'addresses')
  const frame = page.frame({ url: /\/support\/contact/ })!
  // The message is posted from within the frame, so its sender is whatever page the frame shows at
  // that moment.
  const askToOpen = (path: string) =>
    frame.evaluate(
      (message) => parent.postMessage({ name: 'manuallyHandleNavigation', message }, '*'),
      stranger + path,
    )
  const contactUrl = frame.url()
  // One wait covers both requests: had the stranger been heard, the first tab would end in
  // `/from-stranger` and fail the check below. Both ask for the same host, so the sender is what
  // differs.
  const opened = page.context().waitForEvent('page')
  await frame.goto(stranger)
  await askToOpen('/from-stranger')
  await frame.goto(contactUrl)
  await askToOpen('/from-us')
  const tab = await opened
  await tab.waitForURL('**/from-*')
  expect(tab.url()).toBe(`${stranger}/from-us`)
  await tab.close()

  await page.goto(`${walk.address}/settings/inAppBrowser?url=${encodeURIComponent(stranger)}`)
  await page.waitForURL(({ pathname }) => pathname !== '/settings/inAppBrowser')
  // Leaving the browser's path is not enough: the foreign address must not remain loaded in a
  // frame either.
  expect(page.frames().filter((one) => one.url().startsWith(stranger))).toEqual([])
})
