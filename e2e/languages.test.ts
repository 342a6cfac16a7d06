/*
 * Looks for English left over in three other languages, and for tab labels that do not fit a
 * narrow screen. The catalogues tell which texts count as English, `readTexts` gathers what a
 * screen says, and the test compares the two on the sign-in screen, each tab and the settings.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { waitForAnimations } from './checkAccessibility'
import { findCutTexts } from './findCutTexts'
import { signIn, startWalk, type Walk } from './walk'

function readCatalogue(locale: string): Record<string, string> {
  const read = (name: string) =>
    JSON.parse(
      readFileSync(join(__dirname, `../src/intl/catalogues/${locale}/${name}.json`), 'utf8'),
    ) as object
  // If both files have a key, the text from `shared` wins.
  return { ...read('app'), ...read('shared') } as Record<string, string>
}

/** The English texts that this language says differently. Those with arguments never appear as they are written. */
function findForeignTexts(locale: string): Set<string> {
  // Compares texts, not keys: a word that this language also uses somewhere, such as a name, is
  // not reported.
  const own = new Set(Object.values(readCatalogue(locale)))
  const english = Object.values(readCatalogue('en-US'))
  return new Set(english.filter((text) => !own.has(text) && !/[{<]/.test(text)))
}

/**
 * `innerText` leaves out labels for screen readers and placeholders, so these are added. Splitting
 * by line lets a text be compared whole with the catalogue.
 */
const readTexts = (page: Page) =>
  page.evaluate(() => [
    ...document.body.innerText.split('\n'),
    ...Array.from(document.querySelectorAll('[aria-label], [placeholder]')).flatMap((element) => [
      element.getAttribute('aria-label') ?? '',
      element.getAttribute('placeholder') ?? '',
    ]),
  ])

describe.each([
  { locale: 'de-DE', isNew: true },
  { locale: 'ja-JP', isNew: false },
  { locale: 'th-TH', isNew: true },
])('in $locale', ({ locale, isNew }) => {
  let walk: Walk
  beforeAll(async () => {
    walk = await startWalk({ locale, viewport: { width: 320, height: 640 } })
  })
  afterAll(() => walk.close())

  test('the tabs show no English text, and none of their labels is cut off', async () => {
    const { page } = walk
    const foreign = findForeignTexts(locale)
    // Findings from the screens gather here, so that one failure names them together and without
    // repeats.
    const english = new Set<string>()
    const collect = async () => {
      await waitForAnimations(page)
      for (const text of await readTexts(page)) if (foreign.has(text.trim())) english.add(text)
    }
    // Called before the sign-in, to include the sign-in screen.
    await collect()
    await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
    const tabs = page.getByRole('tab')
    await tabs.first().waitFor()
    expect(await findCutTexts(tabs)).toEqual([])
    for (const tab of await tabs.all()) {
      await tab.click()
      await collect()
    }
    // Visited tabs may keep their own hidden copy of this button, so the visible one is chosen.
    await page.locator('[data-testid=settings-header-button]:visible').first().click()
    await collect()
    expect([...english]).toEqual([])
  })
})
