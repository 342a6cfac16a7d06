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
import { type Tap, type TapRoute, tapRoutes } from './tapRoutes'

type TimedTap = Tap & { route: TapRoute; times: number[] }

const runs = 3
const looks = ['2026', 'classic'] as const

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

const findSlowest = (taps: TimedTap[]) =>
  taps.reduce((slowest, tap) => (median(tap.times) > median(slowest.times) ? tap : slowest))

/** Times every tap once, and what comes out slowest again: only the slowest is claimed. */
async function timeLook(
  app: Installation,
  look: (typeof looks)[number],
  afterRoute: () => Promise<void>,
): Promise<{ taps: TimedTap[]; faults: string[] }> {
  const { session } = await signInOnce(app, look)
  const headers = { authorization: `Bearer ${session.key}` }
  const get = async <Body>(path: string) =>
    (await (await fetch(app.address + path, { headers })).json()) as Body
  const taps = tapRoutes[look].flatMap((route) =>
    route.taps.map((tap): TimedTap => ({ ...tap, route, times: [] })),
  )
  const faults: string[] = []
  await app.launch(async (firstPage) => {
    /** In a page of its own, which starts cold: its screens are visited for the first time. */
    const timeRoute = async (route: TapRoute) => {
      const page = await firstPage.context().newPage()
      try {
        await page.goto(app.address + ((await route.from?.(get)) ?? ''))
        await route.taps[0]?.target(page).waitFor()
        await waitUntilIdle(page)
        await slowDown(page)
        for (const tap of taps.filter((other) => other.route === route)) {
          const ms = await timeTap(page, tap).catch((cause: unknown) => {
            throw new Error(`"${tap.opens}" (${look}) did not show its content, at ${page.url()}`, { cause })
          })
          tap.times.push(ms)
        }
      } finally {
        await page.close()
      }
    }
    for (const route of tapRoutes[look]) {
      await timeRoute(route).catch((error: unknown) => faults.push(String(error)))
      await afterRoute()
    }
    for (let tap = findSlowest(taps); tap.times.length < runs; tap = findSlowest(taps))
      await timeRoute(tap.route)
  })
  return { taps, faults }
}

export function tapsLine(dist: string, blankDist: string): Promise<Line> {
  return withInstallation(blankDist, async (blank) => {
    await timeStart(blank, blankText)
    const baseline: number[] = []
    let routes = 0
    // Spread over the run, so that whatever else the machine does falls on both.
    const timeBaseline = async () => {
      if (routes++ % 5 === 0) baseline.push(await timeStart(blank, blankText, { isSlow: true }))
    }
    const times: { name: string; ms: number }[] = []
    const faults: string[] = []
    for (const look of looks) {
      const found = await withInstallation(dist, (app) => timeLook(app, look, timeBaseline))
      times.push(...found.taps.map((tap) => ({ name: `${tap.opens}, ${look}`, ms: median(tap.times) })))
      faults.push(...found.faults)
    }
    times.sort((a, b) => b.ms - a.ms)
    return {
      what: 'A tap to its content on a slow CPU, the slowest',
      unit: 'ms',
      ours: times[0]?.ms ?? NaN,
      baseline: median(baseline),
      atMost: 1,
      details: times.map(({ name, ms }) => `${ms.toFixed(0).padStart(5)} ms  ${name}`),
      faults,
    }
  })
}
