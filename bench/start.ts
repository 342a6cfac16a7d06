/** The everyday start: signed in, in a new browser. */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Request } from 'playwright-core'
import {
  type Content,
  type Installation,
  measureBlankStart,
  measureStart,
  signInOnce,
  waitUntilIdle,
  watchFor,
  whenShown,
  withInstallation,
} from './browser'
import { compare, type Line } from './report'
import { allowedWaits, componentsAtStart } from './startRules'

const todaysFigure: Content = { text: /\$\d/, within: '[data-testid="home-summary-gross-volume"]' }

const whenSignedIn = <Result>(dist: string, run: (app: Installation) => Promise<Result>) =>
  withInstallation(dist, async (app) => {
    await signInOnce(app)
    return run(app)
  })

export function startLine(dist: string, blankDist: string): Promise<Line> {
  return whenSignedIn(dist, (app) =>
    withInstallation(blankDist, async (blank) => ({
      what: 'Signed-in start, until home is complete',
      unit: 'ms',
      ...(await compare(
        10,
        () => measureStart(app, todaysFigure),
        () => measureBlankStart(blank),
      )),
    })),
  )
}

/** Records each module that runs before the watched content is shown, by its place in the bundle. */
const watchModules = `
  globalThis.benchModules = []
  let count = 0
  let define
  Object.defineProperty(globalThis, '__d', {
    get: () => define,
    set: (original) => {
      define = (factory, ...rest) => {
        const place = count++
        original((...parts) => {
          if (!globalThis.benchShownAt) benchModules.push(place)
          return factory(...parts)
        }, ...rest)
      }
    },
  })`

/** The bundle's source files in the order of its modules. The entry is the first; polyfills come before it. */
function readModuleFiles(dist: string): string[] {
  const bundle = /_expo[^"]+\/index-\w+\.js/.exec(readFileSync(join(dist, 'index.html'), 'utf8'))?.[0]
  const { sources } = JSON.parse(readFileSync(join(dist, `${bundle}.map`), 'utf8')) as { sources: string[] }
  return sources.slice(sources.indexOf('/index.ts'))
}

export async function modulesLine(dist: string): Promise<Line> {
  const places = await whenSignedIn(dist, ({ address, launch }) =>
    launch(async (page) => {
      await page.addInitScript(watchModules)
      await page.addInitScript(watchFor(todaysFigure))
      await page.goto(address)
      await whenShown(page)
      return page.evaluate<number[]>('benchModules')
    }),
  )
  const files = readModuleFiles(dist)
  const ran = places.map((place) => files[place] ?? '')
  if (!ran.some((file) => file.endsWith('/HomeScreen.tsx')))
    throw new Error('The source map does not name the modules')
  const components = ran.flatMap((file) => /^\/src\/ui\/screen\/(.+\.tsx)$/.exec(file)?.[1] ?? [])
  return {
    what: "Modules run before today's figure",
    unit: '',
    ours: ran.length,
    faults: components
      .filter((file) => !componentsAtStart.some((allowed) => file.startsWith(allowed)))
      .map((file) => `${file} belongs to another feature`),
  }
}

/** A gateway request by its operation, any other by its path. */
function nameOf(request: Request): string {
  const operation = /"operationName":"(\w+)"/.exec(request.postData() ?? '')?.[1]
  return operation ?? new URL(request.url()).pathname
}

/** Starts the app and never answers the request named `held`. */
function startWithout({ address, launch }: Installation, held?: string) {
  return launch(async (page) => {
    const sent = new Set<string>()
    await page.route('**', async (route) => {
      const name = nameOf(route.request())
      if (route.request().resourceType() === 'fetch') sent.add(name)
      if (name !== held) await route.continue()
    })
    await page.addInitScript(watchFor(todaysFigure))
    await page.goto(address)
    if (held === undefined) await whenShown(page)
    else await waitUntilIdle(page, 1500)
    return { sent, isShown: await page.evaluate<boolean>('!!globalThis.benchShownAt') }
  })
}

/**
 * Timing cannot tell a request that waits for another from one that is merely sent later. So each is held back in
 * turn: the figure needs those without which it stays away, and whatever is then not sent waits for the held one.
 */
export function requestsLine(dist: string): Promise<Line> {
  return whenSignedIn(dist, async (app) => {
    const sentWithout = new Map<string, Set<string>>()
    for (const name of (await startWithout(app)).sent) {
      const { sent, isShown } = await startWithout(app, name)
      if (!isShown) sentWithout.set(name, sent)
    }
    const needed = [...sentWithout.keys()]
    if (needed.length === 0) throw new Error('No request was held back')
    const awaitedBy = (name: string) => needed.filter((other) => !sentWithout.get(other)?.has(name))
    // A request is recorded after those it waits for, so their rounds are known.
    const rounds = new Map<string, number>()
    for (const name of needed)
      rounds.set(name, 1 + Math.max(0, ...awaitedBy(name).map((other) => rounds.get(other) ?? 0)))
    const length = Math.max(0, ...rounds.values())
    const chain = Array.from({ length }, (_, index) =>
      needed.filter((name) => rounds.get(name) === index + 1),
    )
    return {
      what: 'Requests that wait for one another before it',
      unit: '',
      ours: length,
      details: [chain.map((names) => names.join(' + ')).join(' → ')],
      faults: needed.flatMap((name) => {
        const allowed = allowedWaits[name]
        if (!allowed) return `the figure waits for ${name}`
        return awaitedBy(name)
          .filter((other) => !allowed.includes(other))
          .map((other) => `${name} waits for ${other}`)
      }),
    }
  })
}
