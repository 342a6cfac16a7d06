import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium, type Page } from 'playwright-core'
import { setNotificationPermission, signIn } from '../e2e/walk'
import { startBackend } from '../local-backend/server'

/** An installed build. Each launch starts a new browser, which finds only what earlier ones stored. */
export type Installation = {
  address: string
  launch: <Result>(run: (page: Page) => Promise<Result>) => Promise<Result>
}

export async function withInstallation<Result>(
  dist: string,
  run: (installation: Installation) => Promise<Result>,
): Promise<Result> {
  const backend = await startBackend({ port: 0, dist })
  const profile = mkdtempSync(join(tmpdir(), 'tillbook-bench-'))
  const launch: Installation['launch'] = async (visit) => {
    const browser = await chromium.launchPersistentContext(profile, {
      executablePath: process.env['TILLBOOK_CHROMIUM'] ?? '/usr/bin/chromium',
      args: ['--disable-background-networking', '--js-flags=--expose-gc', '--enable-precise-memory-info'],
      viewport: { width: 393, height: 852 },
    })
    try {
      await setNotificationPermission(browser)
      return await visit(await browser.newPage())
    } finally {
      await browser.close()
    }
  }
  try {
    return await run({ address: backend.addresses.app, launch })
  } finally {
    await backend.close()
    rmSync(profile, { recursive: true, force: true })
  }
}

export const withPage = <Result>(dist: string, run: (page: Page, address: string) => Promise<Result>) =>
  withInstallation(dist, ({ address, launch }) => launch((page) => run(page, address)))

/** Signs in once, so that later launches are the everyday start. */
export function signInOnce({ address, launch }: Installation, look: '2026' | 'classic' = '2026') {
  return launch(async (page) => {
    await page.goto(address)
    const flags = { ivro_mobile_new_ui_enabled: look === '2026' }
    const person = await signIn({ page, address, close: () => Promise.resolve() }, 'owner', { flags })
    await page.getByText(/^\$\d/).first().waitFor()
    await waitUntilIdle(page)
    return person
  })
}

/** About as much slower as a phone is. */
export async function slowDown(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
}

/**
 * Resolves when for `quietMs` no response has arrived and no task has held up the page, or after ten seconds: a page
 * that never rests is measured as it is.
 */
export async function waitUntilIdle(page: Page, quietMs = 500): Promise<void> {
  await page.evaluate(`new Promise((resolve) => {
    const startedAt = performance.now()
    let busyAt = startedAt
    let checkedAt = startedAt
    const responses = new PerformanceObserver(() => (busyAt = performance.now()))
    responses.observe({ type: 'resource' })
    const timer = setInterval(() => {
      const now = performance.now()
      if (now - checkedAt > 70) busyAt = now
      checkedAt = now
      if (now - busyAt < ${quietMs} && now - startedAt < 10_000) return
      clearInterval(timer)
      responses.disconnect()
      resolve()
    }, 20)
  })`)
}

/** Text that appears on the page, inside the element that `within` selects. */
export type Content = { text: RegExp; within?: string }

/** A script that sets `benchShownAt` in the first frame after the content was added. Forces no layout. */
export const watchFor = ({ text, within = 'body' }: Content) => `{
  globalThis.benchShownAt = undefined
  const within = ${JSON.stringify(within)}
  const holdsContent = (node) => {
    const element = node instanceof Element ? node : node.parentElement
    const scope = element?.closest(within) ? element : element?.querySelector(within)
    return ${String(text)}.test(scope?.textContent ?? '')
  }
  const observer = new MutationObserver((changes) => {
    const added = changes.flatMap(({ type, target, addedNodes }) => (type === 'childList' ? [...addedNodes] : [target]))
    if (!added.some(holdsContent)) return
    observer.disconnect()
    requestAnimationFrame(() => (globalThis.benchShownAt = performance.now()))
  })
  observer.observe(document, { childList: true, characterData: true, subtree: true })
}`

/** When the watched content was shown, in milliseconds since the page began to load. */
export async function shownAt(page: Page): Promise<number> {
  const found = await page.waitForFunction('globalThis.benchShownAt', undefined, { polling: 200 })
  return (await found.jsonValue()) as number
}

/** Milliseconds from a cold start to the content. */
export function timeStart({ address, launch }: Installation, content: Content, { isSlow = false } = {}) {
  return launch(async (page) => {
    if (isSlow) await slowDown(page)
    await page.addInitScript(watchFor(content))
    await page.goto(address)
    return shownAt(page)
  })
}

export const blankText: Content = { text: /Blank/, within: '#root' }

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
