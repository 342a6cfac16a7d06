// Takes the pictures in the README: `npm run screenshot`, after `npm run e2e` has built the app.
import { join } from 'node:path'
import { runInThisContext } from 'node:vm'
import type { Person, Walk } from '../e2e/walk'

/**
 * One hour in milliseconds, the unit in which the clock is shifted.
 */
const hour = 3_600_000
/**
 * With `h23`, midnight is formatted as hour 0 and not 24, so the hour read from it lies between 0
 * and 23.
 */
const newYork = { timeZone: 'America/New_York', hour: 'numeric', hourCycle: 'h23' } as const

/** Shifts the clock of the page and the backend to 5 pm in New York, so that the chart shows nearly a full day. */
const shift = (17 - Number(new Intl.DateTimeFormat('en', newYork).format())) * hour

/**
 * Kept as source text because it runs in two places, this process and the page. Only `new Date()`
 * without arguments and `Date.now()` are shifted; a date built from a given time stays as it is.
 * With 9:40 in New York the shift is 8 hours and the clock shows 17:40; with 20:40 it is minus 3
 * hours.
 */
const moveClock = `
  globalThis.Date = class extends Date {
    constructor(...parts) {
      super(...(parts.length ? parts : [Date.now()]))
    }
    static now = () => performance.timeOrigin + performance.now() + ${shift}
  }`

type Picture = { name: string; path: (walk: Walk, person: Person) => Promise<string>; isDark?: boolean }

async function main(): Promise<void> {
  // Comes before the import below, so that modules which read the time while loading already see
  // the shifted clock.
  runInThisContext(moveClock)
  const { askForList, signIn, startWalk } = await import('../e2e/walk')

  // Takes the list's address now and the walk and person later, since both exist only after the
  // sign-in.
  const firstId = (list: string) => async (walk: Walk, person: Person) =>
    (await askForList<{ id: string }>(walk, person, list))[0]?.id
  const pictures: Picture[] = [
    { name: 'home', path: async () => '/home' },
    {
      name: 'payment',
      path: async (...who) =>
        `/payments/payment/${await firstId('/ajax/payment_intents_with_legacy_charges')(...who)}`,
    },
    { name: 'balances', path: async () => '/balances' },
    { name: 'card', path: async (...who) => `/cards/${await firstId('/v1/cardora/cards')(...who)}` },
    { name: 'charts', path: async () => '/home/reports', isDark: true },
  ]

  const walk = await startWalk({ deviceScaleFactor: 1.5 })
  try {
    const { page, address } = walk
    await page.addInitScript(moveClock)
    // An init script acts on later page loads only, so the page that is already open must load
    // again.
    await page.reload()
    const person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: true } })
    for (const { name, path, isDark } of pictures) {
      // Set for each picture, because the dark scheme would otherwise carry over to the next one.
      await page.emulateMedia({ colorScheme: isDark ? 'dark' : 'light' })
      await page.goto(address + (await path(walk, person)))
      await page.waitForLoadState('networkidle')
      await page.waitForTimeout(1000)
      await page.screenshot({ path: join(__dirname, `../docs/${name}.png`) })
    }
  } finally {
    await walk.close()
  }
}

main().catch((error: unknown) => {
  console.error(error)
  process.exitCode = 1
})
