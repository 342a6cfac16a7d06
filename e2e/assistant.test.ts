/*
 * Covers the assistant in two places: its promotion on the classic home, where the waitlist is
 * joined, and its own screen, where a tile starts a conversation. Each test starts its own walk,
 * as they need different options, and leaves it in the shared variable for afterEach to close.
 */
import { armFault, control, signIn, startWalk, type Walk } from './walk'

let walk: Walk
afterEach(() => walk.close())

test('the classic home promotes the assistant, and its waitlist can be joined', async () => {
  walk = await startWalk()
  const { page } = walk
  const { email } = await signIn(walk, 'owner', {
    flags: { ivro_mobile_new_ui_enabled: false },
    gates: { mobile_mirrel_promo: true },
  })
  await page.getByRole('tab', { name: 'Payments' }).click()
  await page.waitForURL(/\/payments$/)
  await page.getByRole('tab', { name: 'Home' }).click()

  const join = page.getByRole('button', { name: 'Join waitlist' })
  await armFault(walk, { match: '/preview/register', status: 503 })
  await join.click()
  // The first press meets the 503, so the button must stay usable. Playwright waits until it is
  // enabled before it clicks again.
  await join.click()
  await page.getByText('Access requested').waitFor()
  // Exactly one entry: the failed press must not have registered anything.
  expect(await control(walk, 'registrations')).toEqual([{ email, preview: 'zorvak_mirrel' }])

  await page.mouse.click(200, 20)
  await page.getByText('Access requested').waitFor({ state: 'hidden' })
})

test('the stand-alone assistant answers its tiles', async () => {
  walk = await startWalk({ colorScheme: 'dark' })
  const { page } = walk
  await signIn(walk)
  await page.goto(`${walk.address}/assistant`)
  await page.getByRole('button', { name: 'Create product' }).click()
  await page.getByText('What product would you like to create?').waitFor()
  await page.getByPlaceholder('Write a reply...').fill('A birthday cake')
  await page.getByRole('button', { name: 'Send message' }).click()
  const question = page.getByText('A birthday cake')
  // The list scrolls a new question to its top.
  while (((await question.boundingBox())?.y ?? Infinity) > 150) await page.waitForTimeout(50)
  // A count of two would mean that the question was shown twice. The loop above has already waited
  // for it.
  expect(await question.count()).toBe(1)
  await page.getByRole('button', { name: 'New conversation' }).click()
  await page.getByText('What do you need help with?').waitFor()
  await page.getByRole('button', { name: 'Close' }).click()
  await page.waitForURL(/\/home$/)
})
