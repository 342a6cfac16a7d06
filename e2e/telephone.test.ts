import { signIn, startWalk, type Walk } from './walk'

let walk: Walk
beforeAll(async () => {
  walk = await startWalk()
})
afterAll(() => walk.close())

// A browser has its own way to say where the cursor is, so the tests that type as a phone does leave it out.
test('a telephone number is corrected in its middle, and the cursor stays there', async () => {
  const { page, address } = walk
  await signIn(walk)
  await page.goto(`${address}/settings/debug/designSandbox/inputs`)
  const input = page.getByRole('textbox', { name: 'Telephone number' })
  const text = () => input.evaluate((field: HTMLInputElement) => [field.value, field.selectionStart])

  await input.click()
  await page.keyboard.type('2125550123')
  expect(await text()).toEqual(['(212) 555-0123', 14])
  for (const key of ['Home', 'ArrowRight', 'ArrowRight', 'Delete', '1']) await page.keyboard.press(key)
  expect(await text()).toEqual(['(212) 555-0123', 3])
})
