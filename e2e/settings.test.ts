/*
 * Checks that settings survive a page load, and that a refused business switch or sign-out leaves
 * the session as it was. Each test works on its own walk, which `press` reads from the shared
 * variable when it is called. The refusal tests arm a fault once and then repeat the same action,
 * so they rely on the first matching request using the fault up.
 */
import { confirmSignOut, openSettings, switchBusiness } from './settingsSteps'
import { armFault, signIn, startWalk, type Walk } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

const press = (name: string | RegExp) => walk.page.getByRole('button', { name }).click()

test('the appearance and the lock are still set after a restart', async () => {
  const { page } = walk
  await signIn(walk)
  await openSettings(walk)
  await page.getByTestId('biometric-switch').click()
  await press('Touch the sensor')
  await page.getByRole('switch', { name: 'Fingerprint', checked: true }).waitFor()
  await press(/^Appearance/)
  await press('Dark')
  await page.getByRole('button', { name: 'Dark', pressed: true }).waitFor()

  // Loading the start address drops what the page held in memory. The sensor prompt that follows
  // proves the lock was stored.
  await page.goto(walk.address)
  await press('Touch the sensor')
  await openSettings(walk)
  expect(await page.getByRole('button', { name: /^Appearance/ }).textContent()).toContain('Dark')
})

test('a refused switch says so and changes nothing, and the next one works', async () => {
  const { page } = walk
  const [own, other] = (await signIn(walk)).businesses
  // Closes the settings again, because the next switchBusiness starts from a tab's first screen.
  const readBusiness = async () => {
    await openSettings(walk)
    const name = await page
      .getByRole('dialog')
      .getByRole('heading')
      .filter({ hasText: 'Harbour' })
      .textContent()
    await page.getByRole('button', { name: 'Close', exact: true }).click()
    return name
  }
  await armFault(walk, { match: '/ajax/sessions/merchant', status: 403 })
  await switchBusiness(walk, other!.name)
  await page.getByText('Could not switch accounts. Try again.').waitFor()
  expect(await readBusiness()).toBe(own!.name)

  await switchBusiness(walk, other!.name)
  // An amount in euros is the sign that the other business's data has arrived.
  await page.getByText(/€\d/).first().waitFor()
  expect(await readBusiness()).toBe(other!.name)
})

test('a refused sign-out keeps the user signed in; after a good one the server refuses the old key', async () => {
  const { page } = walk
  await signIn(walk)
  await openSettings(walk)
  await press('Switch account')
  await armFault(walk, { match: '/ajax/sessions', method: 'DELETE', status: 500 })
  // Listens before the click that sends the request, which could otherwise be missed.
  const sent = page.waitForRequest((request) => request.method() === 'DELETE')
  await confirmSignOut(walk)
  await page.getByText('Failed to delete session').waitFor()
  const authorization = (await sent).headers()['authorization'] ?? ''
  const tryKey = async () =>
    (await fetch(`${walk.address}/ajax/tillbook/account`, { headers: { authorization } })).status
  // The same key is tried after each attempt, so the change from 200 to 401 can only come from the
  // sign-out.
  expect(await tryKey()).toBe(200)

  await confirmSignOut(walk)
  await page.getByTestId('sign-in-button').waitFor()
  expect(await tryKey()).toBe(401)
})
