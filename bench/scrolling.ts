/*
 * Compares the thread time of scrolling the kit's long list with that of the platform's, both on
 * one page of the design sandbox. Each round switches to a list's tab, lets it settle and turns
 * the wheel 60 times by 700 pixels. The lists take turns for eight rounds, of which two warm up.
 */
import type { Page } from 'playwright-core'
import { signIn } from '../e2e/walk'
import { measureWork, waitUntilIdle, withPage } from './browser'
import { compare, type Line } from './report'

const steps = 60

async function measureScrolling(page: Page, list: 'Kit' | 'Platform'): Promise<number> {
  await page.getByRole('tab', { name: list, exact: true }).click()
  // The list's first rendering must be over, or it would count as scrolling.
  await waitUntilIdle(page)
  // Wheel events go to whatever lies under the pointer.
  await page.mouse.move(200, 500)
  return measureWork(page, async () => {
    for (let step = 0; step < steps; step++) {
      await page.mouse.wheel(0, 700)
      await page.waitForTimeout(30)
    }
  })
}

/** The kit's list of a thousand rows against the platform's plain one with the same texts. */
export function scrollingLine(dist: string): Promise<Line> {
  return withPage(dist, async (page, address) => {
    await page.goto(address)
    await signIn({ page, address, close: () => Promise.resolve() })
    await page.goto(`${address}/settings/debug/designSandbox/kit`)
    await page.getByRole('tab', { name: 'Long list' }).click()
    return {
      what: 'Scrolling 1,000 rows',
      unit: 'ms',
      ...(await compare(
        8,
        () => measureScrolling(page, 'Kit'),
        () => measureScrolling(page, 'Platform'),
      )),
    }
  })
}
