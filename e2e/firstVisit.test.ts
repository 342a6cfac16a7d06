/*
 * Plays a new owner's first visit: the two-step tour over home, then the feedback request on a
 * later return to home. `beforeEach` puts a new walk in the shared `walk`, which the helpers read
 * when called, and `afterEach` closes it. The tests sign in with `isFirstVisit: true`, wait for
 * the tour to rest, and then compare positions, focus or the requests that the backend received.
 */
import { waitForAnimations } from './checkAccessibility'
import { armFault, control, signIn, startWalk, type Walk } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

const heading = (name: string) => walk.page.getByRole('heading', { name })
/**
 * Polls inside the page until the focused element's whole text equals `text`, so a container that
 * merely includes the label does not pass.
 */
const hasFocus = (text: string) =>
  walk.page.waitForFunction((wanted) => document.activeElement?.textContent === wanted, text)

test('the tour runs once, by keyboard, and holds home still', async () => {
  const { page } = walk
  await signIn(walk, 'owner', {}, { isFirstVisit: true })
  // Focus must start on the step's title: two Tabs lead from there to the button, and the second
  // focus check makes sure that Enter presses the intended one.
  const pressButton = async (title: string, label: string) => {
    await hasFocus(title)
    await page.keyboard.press('Tab')
    await page.keyboard.press('Tab')
    await hasFocus(label)
    await page.keyboard.press('Enter')
  }
  await pressButton('Welcome to the redesigned Tillbook app', 'Start tour')
  await page.locator('[aria-live]', { hasText: 'Step 1 of 2' }).waitFor()
  const report = page.getByTestId('spotlight-highlight-home-charts')
  await waitForAnimations(page)
  // Measured after the animations, or the tour's own movement would count as a scroll of home.
  const before = await report.boundingBox()
  await page.mouse.move(200, 200)
  await page.mouse.wheel(0, 500)
  // The expected outcome is that nothing moves, so there is no event to wait for; the pause gives
  // a wrong scroll time to show.
  await page.waitForTimeout(200)
  expect(await report.boundingBox()).toEqual(before)

  await pressButton('More detailed reports', 'Next')
  await pressButton('Find everything in Search', 'Done')
  await page.locator('[data-testid=floating-tab-search]:focus').waitFor()

  await page.reload()
  // The highlighted element exists without the tour too, so its presence only shows that home has
  // loaded. The missing overlay is what proves that the tour stayed away.
  await report.waitFor()
  await page.getByTestId('floating-tab-payments').click()
  expect(await page.getByTestId('spotlight-overlay').count()).toBe(0)
})

test.each([
  ['down', false],
  ['up', true],
])('on a small screen, the tour first scrolls %s to the report that it shows', async (_, isBelow) => {
  const { page } = walk
  await page.setViewportSize({ width: 320, height: 568 })
  await signIn(walk, 'owner', {}, { isFirstVisit: true })
  const start = page.getByRole('button', { name: 'Start tour' })
  await start.waitFor()
  // Starting from the bottom of home puts the report above the screen, so the tour has to scroll
  // up to it.
  if (isBelow) await page.getByText('Share feedback').scrollIntoViewIfNeeded()
  await start.click()
  await page.locator('[aria-live]', { hasText: 'Step 1 of 2' }).waitFor()
  await waitForAnimations(page)
  const report = await page.getByTestId('spotlight-highlight-home-charts').boundingBox()
  const tabBar = await page.getByTestId('floating-tab-home').boundingBox()
  expect(report!.y).toBeGreaterThan(0)
  // The report must end where the tab bar begins or higher: with a bar at 500, a report at 100 may
  // be 400 high, but not 401.
  expect(report!.y + report!.height).toBeLessThanOrEqual(tabBar!.y)
})

test('Back closes the tour; a return to home then asks for feedback, which a failure does not lose', async () => {
  const { page } = walk
  await signIn(walk, 'owner', {}, { isFirstVisit: true })
  await heading('Welcome to the redesigned Tillbook app').waitFor()
  await page.keyboard.press('Escape')
  await page.getByTestId('floating-tab-payments').click()
  await page.waitForURL('**/payments*')
  await page.getByTestId('floating-tab-home').click()

  await armFault(walk, { match: '/ajax/feedback', status: 400 })
  await page.getByTestId('feedback-auto-input').fill('More charts, please')
  const send = page.getByRole('button', { name: 'Send feedback' })
  await send.click()
  await page.getByText('Something went wrong. Please try again.').waitFor()
  // The double click must send a single message. The log also holds the refused one, so two are
  // expected below, and a duplicate would make three.
  await send.dblclick()
  await page.getByText('Thanks for your feedback!').waitFor()

  const sent = await control<{ body: string }[]>(walk, 'requests?match=/ajax/feedback')
  const messages = sent.map(({ body }) => (JSON.parse(body) as { message: string }).message)
  expect(messages).toEqual(Array(2).fill(expect.stringContaining('mobile_feedback: More charts, please')))
})
