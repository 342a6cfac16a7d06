import { type Browser, chromium, type Page } from 'playwright-core'
import { signIn } from '../e2e/walk'
import { startBackend } from '../local-backend/server'

const viewport = { width: 393, height: 852 }

export async function withPage<Result>(
  dist: string,
  run: (page: Page, address: string) => Promise<Result>,
): Promise<Result> {
  const backend = await startBackend({ port: 0, dist })
  const browser: Browser = await chromium.launch({
    executablePath: process.env['TILLBOOK_CHROMIUM'] ?? '/usr/bin/chromium',
    args: ['--disable-background-networking', '--js-flags=--expose-gc', '--enable-precise-memory-info'],
  })
  try {
    return await run(await browser.newPage({ viewport }), backend.addresses.app)
  } finally {
    await browser.close()
    await backend.close()
  }
}

/** Counts modules as the bundle defines them, and notes when the first words stand on the page. Forces no layout. */
const watchStart = `
  globalThis.benchModules = 0
  let define
  Object.defineProperty(globalThis, '__d', {
    get: () => define,
    set: (original) => {
      define = (factory, ...rest) =>
        original((...parts) => { globalThis.benchModules++; return factory(...parts) }, ...rest)
    },
  })
  const look = () => {
    if (document.getElementById('root')?.textContent) globalThis.benchFirstText = { at: performance.now(), modules: globalThis.benchModules }
    else requestAnimationFrame(look)
  }
  requestAnimationFrame(look)`

type ColdStart = { firstText: number; script: number; modules: number; loaded: number }

export function coldStart(dist: string): Promise<ColdStart> {
  return withPage(dist, async (page, address) => {
    const session = await page.context().newCDPSession(page)
    await session.send('Performance.enable')
    await page.addInitScript(watchStart)
    await page.goto(address)
    const found = await page.waitForFunction('globalThis.benchFirstText')
    const { at, modules } = (await found.jsonValue()) as { at: number; modules: number }
    const { metrics } = await session.send('Performance.getMetrics')
    const script = metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0
    // The landing screen of the app itself replaces the one that stood in for it, which a blank app does not have.
    const button = await page.$('[data-testid="sign-in-button"]')
    await button?.waitForElementState('hidden')
    const loaded = button ? await page.evaluate(() => performance.now()) : at
    return { firstText: at, script: script * 1000, modules, loaded }
  })
}

const heapSize = (page: Page) =>
  page.evaluate<number>('(gc(), gc(), performance.memory.usedJSHeapSize / 1024 / 1024)')

/** The first walk fills the caches; whatever a second one adds would go on adding. */
export function heapAfterWalk(dist: string): Promise<{ before: number; after: number }> {
  return withPage(dist, async (page, address) => {
    await page.goto(address)
    await signIn({ page, address, close: () => Promise.resolve() })
    await page.getByRole('tab').first().waitFor()
    const before = await heapSize(page)
    for (const tab of await page.getByRole('tab').all()) {
      await tab.click()
      await page.waitForTimeout(500)
    }
    await page.getByRole('tab').first().click()
    await page.waitForTimeout(500)
    return { before, after: await heapSize(page) }
  })
}

/** A finger runs over a year by the day; answers how long the scripts of the slowest frame took. */
export function slowestScrubFrame(dist: string): Promise<number> {
  return withPage(dist, async (page, address) => {
    await page.goto(address)
    const walk = { page, address, close: () => Promise.resolve() }
    // The only look that draws a year by the day.
    await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: false } })
    const year = page.getByText('1Y', { exact: true })
    await year.click()
    await year.click()
    await page.getByText('Day', { exact: true }).click()
    await page.waitForLoadState('networkidle')
    const chart = await page.getByTestId('line-chart').first().boundingBox()
    if (!chart) throw new Error('There is no chart')

    const session = await page.context().newCDPSession(page)
    await session.send('Performance.enable')
    const readScript = async () => {
      const { metrics } = await session.send('Performance.getMetrics')
      return 1000 * (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0)
    }
    const y = chart.y + chart.height / 2
    await page.mouse.move(chart.x + 10, y)
    await page.mouse.down()
    let slowest = 0
    for (let x = 20; x < chart.width - 10; x += 3) {
      const before = await readScript()
      await page.mouse.move(chart.x + x, y)
      await page.evaluate(() => new Promise(requestAnimationFrame))
      slowest = Math.max(slowest, (await readScript()) - before)
    }
    await page.mouse.up()
    return slowest
  })
}
