/*
 * Doubles the font scale on a screen 320 pixels wide and checks that texts grow and still fit.
 * `sizesOf` reads the rendered sizes, `findCutTexts` reports clipped texts, and `openHome` brings
 * either look to home with its figures loaded.
 */
import type { Locator } from 'playwright-core'
import { findCutTexts } from './findCutTexts'
import { setFontScale, signIn, startWalk, type Walk } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk({ viewport: { width: 320, height: 640 } })
})
afterEach(() => walk.close())

/**
 * Computed sizes are strings such as 17px, which `parseFloat` turns into 17.
 */
const sizesOf = (text: Locator) =>
  text.evaluate((element) => {
    const { fontSize, lineHeight } = getComputedStyle(element)
    return { fontSize: parseFloat(fontSize), lineHeight: parseFloat(lineHeight) }
  })

test('the font scale enlarges a text and its lines', async () => {
  const label = walk.page.getByTestId('sign-in-button').getByText('Sign in')
  const normal = await sizesOf(label)
  await setFontScale(walk, 2)
  expect(await sizesOf(label)).toEqual({ fontSize: normal.fontSize * 2, lineHeight: normal.lineHeight * 2 })
})

async function openHome(isNew: boolean): Promise<void> {
  // Set before the sign-in, so that home is laid out with large text from the start.
  await setFontScale(walk, 2)
  await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
  // A change such as +12% appears once a report has its figures; checking earlier would measure an
  // unfinished page.
  await walk.page
    .getByText(/^[+-].*%$/)
    .first()
    .waitFor()
}

test('in the classic look, large text cuts no tab label and pushes no amount off the screen', async () => {
  const { page } = walk
  await openHome(false)
  expect(await findCutTexts(page.getByRole('tab'))).toEqual([])
  const amounts = page.getByText(/^\$[\d,.]+K?$/)
  // `evaluateAll` does not wait, and the maximum of no amounts is minus infinity, which would
  // pass. So three amounts must be there first.
  await amounts.nth(2).waitFor()
  const rights = await amounts.evaluateAll((all) => all.map((text) => text.getBoundingClientRect().right))
  expect(Math.max(...rights)).toBeLessThanOrEqual(320)
})

test('in the 2026 look, large text cuts no tab label, and a report shows its amount whole and at full size', async () => {
  const { page } = walk
  await openHome(true)
  const report = page.getByTestId('report-card-gross_volume')
  await report.getByText('%').waitFor()
  expect(await findCutTexts(page.getByRole('tab').or(report))).toEqual([])
  // A text shrunk to fit would not count as cut, so its size is checked as well.
  expect((await sizesOf(report.getByText(/^\$/).first())).fontSize).toBe(34)
})
