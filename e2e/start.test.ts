/*
 * Checks, without signing in, that the landing screen shows the sign-in button and the brand
 * image.
 */
import { startWalk, type Walk } from './walk'

let walk: Walk
beforeAll(async () => {
  walk = await startWalk()
})
afterAll(() => walk.close())

test('the first launch shows the brand and the sign-in button', async () => {
  await walk.page.getByTestId('sign-in-button').waitFor()
  expect(await walk.page.getByRole('img', { name: 'Zorvak' }).isVisible()).toBe(true)
})
