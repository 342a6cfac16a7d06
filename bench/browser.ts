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
      args: ['--disable-background-networking'],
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

/** Resolves once the watched content is shown. */
export async function whenShown(page: Page): Promise<void> {
  await page.waitForFunction('globalThis.benchShownAt', undefined, { polling: 200 })
}

/**
 * Milliseconds for which the page's thread works from the start of `act` until the page is idle. Unlike a clock, they
 * hardly change with what else the machine does.
 */
export async function measureWork(page: Page, act: () => Promise<void>): Promise<number> {
  const session = await page.context().newCDPSession(page)
  await session.send('Performance.enable')
  const readWork = async () => {
    const { metrics } = await session.send('Performance.getMetrics')
    return 1000 * (metrics.find(({ name }) => name === 'ThreadTime')?.value ?? NaN)
  }
  const before = await readWork()
  await act()
  await waitUntilIdle(page)
  const after = await readWork()
  await session.detach()
  return after - before
}

/** A cold start, until the content is shown and the page is idle. */
export const measureStart = ({ address, launch }: Installation, content: Content) =>
  launch(async (page) => {
    await page.addInitScript(watchFor(content))
    return measureWork(page, async () => {
      await page.goto(address)
      await whenShown(page)
    })
  })

export const measureBlankStart = (blank: Installation) =>
  measureStart(blank, { text: /Blank/, within: '#root' })
