import { startWalk, type Walk } from './walk'

let walk: Walk
beforeAll(async () => {
  walk = await startWalk()
})
afterAll(() => walk.close())

test('the first start shows the app, not a blank page', async () => {
  await walk.page.getByText('Tillbook').first().waitFor()
  expect(await walk.page.locator('body').innerText()).toContain('Tillbook')
})
