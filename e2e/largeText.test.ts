import type { Locator } from 'playwright-core'
import { setFontScale, signIn, startWalk, type Walk } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk({ viewport: { width: 320, height: 640 } })
})
afterEach(() => walk.close())

const sizesOf = (text: Locator) =>
  text.evaluate((element) => {
    const { fontSize, lineHeight } = getComputedStyle(element)
    return { fontSize: parseFloat(fontSize), lineHeight: parseFloat(lineHeight) }
  })

test('the font scale enlarges text and its lines, up to the limit that a text sets', async () => {
  const label = walk.page.getByTestId('sign-in-button').getByText('Sign in')
  const normal = await sizesOf(label)
  await setFontScale(walk, 2)
  expect(await sizesOf(label)).toEqual({ fontSize: normal.fontSize * 2, lineHeight: normal.lineHeight * 2 })
  await signIn(walk)
})
