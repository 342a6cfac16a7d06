// Takes the picture in the README: `npm run screenshot`, after `npm run e2e` has built the app.
import { join } from 'node:path'
import { runInThisContext } from 'node:vm'

const hour = 3_600_000
const newYork = { timeZone: 'America/New_York', hour: 'numeric', hourCycle: 'h23' } as const

/** Shifts the clock of the page and the backend to 5 pm in New York, so that the chart shows nearly a full day. */
const shift = (17 - Number(new Intl.DateTimeFormat('en', newYork).format())) * hour

const moveClock = `
  globalThis.Date = class extends Date {
    constructor(...parts) {
      super(...(parts.length ? parts : [Date.now()]))
    }
    static now = () => performance.timeOrigin + performance.now() + ${shift}
  }`

async function main(): Promise<void> {
  runInThisContext(moveClock)
  const { signIn, startWalk } = await import('../e2e/walk')
  const walk = await startWalk({ deviceScaleFactor: 2 })
  try {
    await walk.page.addInitScript(moveClock)
    await walk.page.reload()
    await signIn(walk)
    await walk.page.getByRole('tab').first().waitFor()
    await walk.page.waitForLoadState('networkidle')
    await walk.page.waitForTimeout(1000)
    await walk.page.screenshot({ path: join(__dirname, '../docs/home.png') })
  } finally {
    await walk.close()
  }
}

main().catch((error: unknown) => {
  console.error(error)
  process.exitCode = 1
})
