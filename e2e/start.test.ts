import { startWalk, type Walk, webPage } from './walk'

let walk: Walk
beforeAll(async () => {
  walk = await startWalk()
})
afterAll(() => walk.close())

test('the first start shows the brand and a way in', async () => {
  await walk.page.getByTestId('sign-in-button').waitFor()
  expect(await walk.page.getByRole('img', { name: 'Zorvak' }).isVisible()).toBe(true)
})

test('a tap on the landing page counts, also before the rest of the app has loaded', async () => {
  const { page, address } = walk
  let letAppLoad = () => {}
  const mayLoad = new Promise<void>((resolve) => (letAppLoad = resolve))
  await page.route(/\/app-\w+\.js$/, async (route) => {
    await mayLoad
    await route.continue()
  })
  // Wherever the start leads, there is one landing screen behind the sign-in.
  await page.goto(`${address}/payments`, { waitUntil: 'commit' })
  await page.getByTestId('sign-in-button').click()
  letAppLoad()
  await webPage(page).getByLabel('E-mail').waitFor()
  expect(await page.getByTestId('sign-in-button').count()).toBe(1)
})
