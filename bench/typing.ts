/*
 * Compares the work of typing a word into the app's search with typing it into the plain field of
 * a blank app. Both pages stay open with their field focused, because the keys go to whatever has
 * the focus.
 */
import type { Page } from 'playwright-core'
import { signIn } from '../e2e/walk'
import { measureWork, waitUntilIdle, withPage } from './browser'
import { compare, type Line } from './report'

/** Types and deletes a word, as quickly as a practised typist. */
const measureTyping = (page: Page, word: string) =>
  measureWork(page, async () => {
    const letters = word.split('')
    // As many Backspaces as letters take the word out again before the next run: "honey" makes ten
    // presses, each held for 100 ms.
    for (const key of [...letters, ...letters.map(() => 'Backspace')])
      await page.keyboard.press(key, { delay: 100 })
  })

/** The search of a business with tens of thousands of records. */
export function typingLine(dist: string, blankDist: string): Promise<Line> {
  return withPage(dist, (page, address) =>
    withPage(blankDist, async (blank, blankAddress) => {
      await page.goto(address)
      const flags = { ivro_mobile_new_ui_enabled: true }
      await signIn({ page, address, close: () => Promise.resolve() }, 'marketOwner', { flags })
      await page.getByRole('tab', { name: 'Search' }).last().click()
      await page
        .getByPlaceholder(/^Search/)
        .locator('visible=true')
        .click()
      await blank.goto(blankAddress)
      await blank.getByLabel('Plain field').click()
      await waitUntilIdle(page)
      return {
        what: 'Typing in search',
        unit: 'ms',
        ...(await compare(
          16,
          () => measureTyping(page, 'honey'),
          () => measureTyping(blank, 'honey'),
        )),
      }
    }),
  )
}
