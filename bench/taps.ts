/*
 * Times the taps of all routes in both looks, and reports their average beside the start of a
 * blank app. Each look gets its own installation and sign-in, and each route a fresh page, where
 * its taps run one after another. A tap that fails is recorded as a fault and ends its route,
 * while the remaining routes go on. Blank starts are measured between routes and give the
 * baseline.
 */
import type { Page } from 'playwright-core'
import {
  type Installation,
  measureBlankStart,
  measureWork,
  signInOnce,
  waitUntilIdle,
  watchFor,
  whenShown,
  withInstallation,
} from './browser'
import { type Line, lowerQuartile } from './report'
import { type Tap, type TapRoute, tapRoutes } from './tapRoutes'

const looks = ['2026', 'classic'] as const
type MeasuredTap = { name: string; ms: number }

/** Until the content is shown and the page is idle. */
async function measureTap(page: Page, { target, content }: Tap): Promise<number> {
  // Leaves the mouse on the target and lets the effects of hovering settle, so that they are not
  // timed with the tap.
  await target(page).hover()
  await waitUntilIdle(page)
  // Has to be set up before the press, or quick content could appear before anything watches for
  // it.
  await page.evaluate(watchFor({ text: content }))
  return measureWork(page, async () => {
    await page.mouse.down()
    await page.mouse.up()
    await whenShown(page)
  })
}

async function measureLook(
  app: Installation,
  look: (typeof looks)[number],
  afterRoute: () => Promise<void>,
): Promise<{ taps: MeasuredTap[]; faults: string[] }> {
  const { session } = await signInOnce(app, look)
  const headers = { authorization: `Bearer ${session.key}` }
  const get = async <Body>(path: string) =>
    (await (await fetch(app.address + path, { headers })).json()) as Body
  const taps: MeasuredTap[] = []
  const faults: string[] = []
  await app.launch(async (firstPage) => {
    /** In a page of its own, which starts cold: its screens are visited for the first time. */
    const measureRoute = async (route: TapRoute) => {
      const page = await firstPage.context().newPage()
      try {
        await page.goto(app.address + ((await route.from?.(get)) ?? ''))
        for (const tap of route.taps) {
          const name = `${tap.opens}, ${look}`
          const ms = await measureTap(page, tap).catch((cause: unknown) => {
            throw new Error(`"${name}" did not show its content, at ${page.url()}`, { cause })
          })
          taps.push({ name, ms })
        }
      } finally {
        await page.close()
      }
    }
    for (const route of tapRoutes[look]) {
      await measureRoute(route).catch((error: unknown) => faults.push(String(error)))
      await afterRoute()
    }
  })
  return { taps, faults }
}

/** Each tap is measured once: single ones vary, but their average hardly does. */
export function tapsLine(dist: string, blankDist: string): Promise<Line> {
  return withInstallation(blankDist, async (blank) => {
    // The time of this first start is dropped and does not enter the baseline.
    await measureBlankStart(blank)
    const baseline: number[] = []
    let routes = 0
    // Spread over the run, so that whatever else the machine does falls on both.
    const measureBaseline = async () => {
      // A blank start follows the first route, the fifth, the ninth and so on; the count carries
      // on from one look to the next.
      if (routes++ % 4 === 0) baseline.push(await measureBlankStart(blank))
    }
    const taps: MeasuredTap[] = []
    const faults: string[] = []
    for (const look of looks) {
      const found = await withInstallation(dist, (app) => measureLook(app, look, measureBaseline))
      taps.push(...found.taps)
      faults.push(...found.faults)
    }
    // Failed taps are absent here and from the average, which divides by the taps that succeeded.
    const slowest = taps.toSorted((a, b) => b.ms - a.ms).slice(0, 10)
    return {
      what: `A tap that opens a screen, the average of ${taps.length}`,
      unit: 'ms',
      ours: taps.reduce((sum, { ms }) => sum + ms, 0) / taps.length,
      baseline: lowerQuartile(baseline),
      details: slowest.map(({ name, ms }) => `${ms.toFixed(0).padStart(5)} ms  ${name}`),
      faults,
    }
  })
}
