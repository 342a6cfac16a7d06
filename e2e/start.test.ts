import { startWalk, type Walk } from './walk'

let walk: Walk
beforeAll(async () => {
  walk = await startWalk()
})
afterAll(() => walk.close())

test('the first start shows the brand and a way in', async () => {
  await walk.page.getByTestId('sign-in-button').waitFor()
  expect(await walk.page.getByRole('img', { name: 'Zorvak' }).isVisible()).toBe(true)
})
