import type { Page } from 'playwright-core'
import { signIn } from '../e2e/walk'
import { slowDown, withPage } from './browser'
import { type Line, median } from './report'

const steps = 60

async function countLongTasks(page: Page, list: 'Kit' | 'Platform'): Promise<number> {
  await page.getByRole('tab', { name: list, exact: true }).click()
  await page.waitForTimeout(1000)
  await page.evaluate(`{
    globalThis.benchTasks = 0
    globalThis.benchObserver?.disconnect()
    globalThis.benchObserver = new PerformanceObserver((tasks) => (globalThis.benchTasks += tasks.getEntries().length))
    globalThis.benchObserver.observe({ type: 'longtask' })
  }`)
  await page.mouse.move(200, 500)
  for (let step = 0; step < steps; step++) {
    await page.mouse.wheel(0, 700)
    await page.waitForTimeout(30)
  }
  return page.evaluate<number>('globalThis.benchTasks')
}

/** The kit's list of a thousand rows against the platform's plain one with the same texts. */
export function scrollingLine(dist: string): Promise<Line> {
  return withPage(dist, async (page, address) => {
    await page.goto(address)
    await signIn({ page, address, close: () => Promise.resolve() })
    await page.goto(`${address}/settings/debug/designSandbox/kit`)
    await page.getByRole('tab', { name: 'Long list' }).click()
    await slowDown(page)
    const runs: { ours: number; baseline: number }[] = []
    for (let run = 0; run < 5; run++) {
      runs.push({
        ours: await countLongTasks(page, 'Kit'),
        baseline: await countLongTasks(page, 'Platform'),
      })
    }
    return {
      what: 'Long tasks, scrolling 1,000 rows',
      unit: '',
      ours: median(runs.map(({ ours }) => ours)),
      baseline: median(runs.map(({ baseline }) => baseline)),
      atMost: 1.1,
    }
  })
}
