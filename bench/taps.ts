import type { Page } from 'playwright-core'
import {
  blankText,
  type Installation,
  shownAt,
  signInOnce,
  slowDown,
  timeStart,
  waitUntilIdle,
  watchFor,
  withInstallation,
} from './browser'
import { type Line, median } from './report'
import { type Tap, tapRoutes } from './tapRoutes'

const runs = 3

/** From the finger lifting to the first frame with the content. */
async function timeTap(page: Page, { target, content }: Tap): Promise<number> {
  await target(page).hover()
  await waitUntilIdle(page)
  await page.evaluate(watchFor({ text: content }))
  await page.evaluate(
    `addEventListener('pointerup', (event) => (globalThis.benchTappedAt = event.timeStamp), { capture: true, once: true })`,
  )
  await page.mouse.down()
  await page.mouse.up()
  return (await shownAt(page)) - (await page.evaluate<number>('benchTappedAt'))
}

/** Each route begins with a cold start, so that its screens are visited for the first time. */
function walkRoute(
  { address, launch }: Installation,
  from: string,
  taps: Tap[],
  record: (tap: Tap, ms: number) => void,
) {
  return launch(async (page) => {
    await page.goto(address + from)
    await taps[0]?.target(page).waitFor()
    await waitUntilIdle(page)
    await slowDown(page)
    for (const tap of taps) {
      const ms = await timeTap(page, tap).catch((cause: unknown) => {
        throw new Error(`The tap that opens "${tap.opens}" did not reach its content at ${page.url()}`, {
          cause,
        })
      })
      record(tap, ms)
    }
  })
}

export function tapsLine(dist: string, blankDist: string): Promise<Line> {
  return withInstallation(blankDist, async (blank) => {
    await timeStart(blank, blankText)
    const baseline: number[] = []
    const times = new Map<string, number[]>()
    for (const look of ['2026', 'classic'] as const) {
      await withInstallation(dist, async (app) => {
        const { session } = await signInOnce(app, look)
        const headers = { authorization: `Bearer ${session.key}` }
        const get = async <Body>(path: string) =>
          (await (await fetch(app.address + path, { headers })).json()) as Body
        for (let run = 0; run < runs; run++) {
          for (const { from, taps } of tapRoutes[look]) {
            await walkRoute(app, (await from?.(get)) ?? '', taps, ({ opens }, ms) => {
              const name = `${opens}, ${look}`
              times.set(name, [...(times.get(name) ?? []), ms])
            })
            baseline.push(await timeStart(blank, blankText, { isSlow: true }))
          }
        }
      })
    }
    const slowestFirst = [...times]
      .map(([name, all]) => ({ name, ms: median(all) }))
      .sort((a, b) => b.ms - a.ms)
    return {
      what: 'A tap to its content on a slow CPU, the slowest',
      unit: 'ms',
      ours: slowestFirst[0]?.ms ?? NaN,
      baseline: median(baseline),
      atMost: 1,
      details: slowestFirst.map(({ name, ms }) => `${ms.toFixed(0).padStart(5)} ms  ${name}`),
    }
  })
}
