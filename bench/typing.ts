import { type Look, looks, signIn } from '../e2e/walk'
import { waitUntilIdle, withPage } from './browser'
import type { Line } from './report'

const words = ['maya okafor', 'honey', 'inv-1003']
/** A quick typist's. Results are drawn between the keys, and hold up the next one if they take too long. */
const msBetweenKeys = 100

/**
 * From the key to the moment at which the page, laid out anew, is free to draw the next frame. The screen's own
 * refresh is not awaited: that takes up to a frame even if nothing is to be done.
 */
const watchKeys = `{
  globalThis.benchKeys = []
  let pressedAt
  const { port1, port2 } = new MessageChannel()
  port1.onmessage = () => {
    document.body.getBoundingClientRect()
    benchKeys.push(performance.now() - pressedAt)
  }
  addEventListener('keydown', (event) => (pressedAt = event.timeStamp), true)
  addEventListener('input', () => port2.postMessage(undefined), true)
}`

/** Types in the search of a business with tens of thousands of records; answers how long each key took. */
function timeKeys(dist: string, { isNew }: Look): Promise<number[]> {
  return withPage(dist, async (page, address) => {
    await page.goto(address)
    const flags = { ivro_mobile_new_ui_enabled: isNew }
    await signIn({ page, address, close: () => Promise.resolve() }, 'marketOwner', { flags })
    await page.getByRole('tab', { name: 'Search' }).last().click()
    await page
      .getByPlaceholder(/^Search/)
      .locator('visible=true')
      .click()
    await waitUntilIdle(page)
    await page.evaluate(watchKeys)
    const keys = words.flatMap((word) => [...word.split(''), ...Array.from(word, () => 'Backspace')])
    for (const key of keys) {
      await page.keyboard.press(key === ' ' ? 'Space' : key)
      await page.waitForTimeout(msBetweenKeys)
    }
    const times = await page.evaluate<number[]>('benchKeys')
    if (times.length !== keys.length)
      throw new Error(`${keys.length} keys were typed, ${times.length} arrived`)
    return times
  })
}

export async function typingLine(dist: string): Promise<Line> {
  const slowest: { look: string; ms: number }[] = []
  for (const look of looks) slowest.push({ look: look.look, ms: Math.max(...(await timeKeys(dist, look))) })
  return {
    what: 'Typing in search, the slowest key to its frame',
    unit: 'ms',
    ours: Math.max(...slowest.map(({ ms }) => ms)),
    // A frame at 60 a second.
    baseline: 1000 / 60,
    atMost: 1,
    details: slowest.map(({ look, ms }) => `${ms.toFixed(1).padStart(6)} ms  ${look}`),
  }
}
