/*
 * Switches between a business, its sandbox and its test mode, and checks which account and mode
 * the app sent with its chart requests. The scopes are read from the requests the backend
 * recorded, not from the screen.
 */
import { openSettings } from './settingsSteps'
import { control, signIn, startWalk, type Walk } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

type Seen = { headers: Record<string, string> }

/** The distinct accounts and modes sent with chart requests, in order of first use. */
async function readScopes(): Promise<string[]> {
  const scopes = (await control<Seen[]>(walk, 'requests?match=/ajax/charts')).map(
    ({ headers }) =>
      `${headers['zorvak-account']} ${headers['zorvak-livemode'] === 'true' ? 'live' : 'test'}`,
  )
  // A Set keeps the order of first insertion, so repeated requests collapse while the order of the
  // switches remains.
  return [...new Set(scopes)]
}

test('chart requests use the current account and mode: the business, its sandbox and its test mode', async () => {
  const { page } = walk
  const { businesses } = await signIn(walk, 'staff')
  const { id } = businesses[0]!
  const enter = async (environment: string, banner: string) => {
    await openSettings(walk)
    await page.getByRole('button', { name: /^Environment/ }).click()
    await page.getByRole('button', { name: environment, exact: true }).click()
    await page.waitForURL(({ pathname }) => pathname === '/home')
    await page.getByText(banner, { exact: true }).waitFor()
    // Waits for the charts before the next switch, so that each environment gets to ask for its
    // own.
    await page.getByText('Gross volume').first().waitFor()
  }
  await page.getByText('Gross volume').first().waitFor()
  await enter('Recipe Lab', 'Sandbox · Recipe Lab')
  await enter('Test Mode', 'Test Mode')
  // The sandbox has an account of its own, whereas test mode keeps the business's account and
  // changes only the mode.
  expect(await readScopes()).toEqual([`${id} live`, `${id.replace('Bakery', 'Lab')} test`, `${id} test`])
})
