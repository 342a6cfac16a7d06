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

test('the font scale enlarges a text and its lines', async () => {
  const label = walk.page.getByTestId('sign-in-button').getByText('Sign in')
  const normal = await sizesOf(label)
  await setFontScale(walk, 2)
  expect(await sizesOf(label)).toEqual({ fontSize: normal.fontSize * 2, lineHeight: normal.lineHeight * 2 })
})

/** The texts within `parts` that are cut by their own box or reach out of their part. */
const findCutTexts = (parts: Locator) =>
  parts.evaluateAll((elements) =>
    elements.flatMap((part) =>
      Array.from(part.querySelectorAll('[dir]'))
        .filter((text) => {
          const isCut = text.scrollWidth > text.clientWidth || text.scrollHeight > text.clientHeight + 4
          return isCut || text.getBoundingClientRect().bottom > part.getBoundingClientRect().bottom + 1
        })
        .map((text) => text.textContent),
    ),
  )

test.each([
  ['classic', false],
  ['2026', true],
])(
  'in the %s look, text twice as large cuts no tab label and no figure of a report',
  async (_look, isNew) => {
    const { page } = walk
    await setFontScale(walk, 2)
    await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
    await page.getByText('Successful payments').waitFor()
    expect(await findCutTexts(page.getByRole('tab'))).toEqual([])
    if (!isNew) {
      const amounts = page.getByText(/^\$[\d,.]+K?$/)
      await page.getByText(/%$/).first().waitFor()
      const rights = await amounts.evaluateAll((all) => all.map((text) => text.getBoundingClientRect().right))
      return expect(Math.max(...rights)).toBeLessThanOrEqual(320)
    }
    await page.getByTestId('report-card-gross_volume').getByText('%').waitFor()
    expect(await findCutTexts(page.getByTestId(/^report-card-/))).toEqual([])
    const { fontSize } = await sizesOf(page.getByTestId('report-card-gross_volume').getByText(/^\$/).first())
    expect(fontSize).toBe(34)
  },
)
