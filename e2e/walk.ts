import { resolve } from 'node:path'
import { type Browser, chromium, type Page } from 'playwright-core'
import { startBackend } from '../local-backend/server'

/** A person with a phone: the exported app in a browser, and a backend that nobody else uses. */
export type Walk = { page: Page; address: string; close: () => Promise<void> }

const phone = { width: 393, height: 852 }

export async function startWalk(options: { colorScheme?: 'light' | 'dark' } = {}): Promise<Walk> {
  const backend = await startBackend({
    port: 0,
    dist: resolve(__dirname, '..', process.env['TILLBOOK_DIST'] ?? 'dist'),
  })
  const browser: Browser = await chromium.launch({
    executablePath: process.env['TILLBOOK_CHROMIUM'] ?? '/usr/bin/chromium',
    args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
  })
  const context = await browser.newContext({ viewport: phone, ...options })
  const page = await context.newPage()
  await page.goto(backend.addresses.app)
  return {
    page,
    address: backend.addresses.app,
    close: async () => {
      await browser.close()
      await backend.close()
    },
  }
}
