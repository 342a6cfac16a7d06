import type { Page, Request } from 'playwright-core'
import { apiOf } from '../phone-tests/backend'
import { findParams, findRedirect, findRoutes, type Route } from '../phone-tests/findRoutes'
import { errorText } from '../phone-tests/problems'
import { waitForAnimations } from './checkAccessibility'
import { type Look, type Person, signIn, startWalk, type Walk } from './walk'

const routes = findRoutes().filter(
  ({ as, open, failsWith, isPassedAtStart }) => as !== 'signedOut' && !open && !failsWith && !isPassedAtStart,
)
const longestLoadMs = 20_000
const isFor = (who: string) => (route: Route) => (route.as ?? 'owner') === who

async function addressOf(route: Route, walk: Walk, person: Person): Promise<URL> {
  const params = await findParams(route, apiOf(person, walk.address))
  const query = new URLSearchParams()
  let path = route.name
  for (const [name, value] of Object.entries(params)) {
    const filled = path.replace(new RegExp(`\\[(\\.{3})?${name}\\]`), encodeURIComponent(value))
    if (filled === path) query.set(name, String(value))
    path = filled
  }
  return new URL(`${path}?${query}`, walk.address)
}

const pathOf = (page: Page) => new URL(page.url()).pathname

/** Goes to an address as the browser's own buttons do: the app starts over, in a fraction of a page load. */
async function openInApp(page: Page, address: URL): Promise<void> {
  const previous = pathOf(page)
  await page.evaluate((url) => {
    history.pushState(null, '', url)
    dispatchEvent(new PopStateEvent('popstate'))
  }, address.href)
  // The router marks the entries of the history that it has written.
  await page.waitForFunction(() => (history.state as { id?: string } | null)?.id)
  if (pathOf(page) !== previous || previous === address.pathname) return
  // A leave guard has sent the browser back. It cannot hold a page load.
  await page.goto(address.origin)
  await page.waitForURL('**/home')
  await openInApp(page, address)
}

async function findProblem(request: Request): Promise<string | undefined> {
  const response = await request.response()
  if (!response) return undefined
  const { pathname, search } = new URL(response.url())
  const describe = (body: string) => `${response.status()} ${pathname}${search} ${body}`
  if (response.status() >= 400) return describe('')
  if (!pathname.startsWith('/graphql')) return undefined
  // A response of a page that was left has no body any more.
  const body = await response.text().catch(() => '')
  return body.startsWith('{"errors":') ? describe(body) : undefined
}

/** Declares a test for every route. Each look has its own test file, so that the two run side by side. */
export function openEveryRoute({ look, colorScheme, isNew }: Look): void {
  describe.each(['owner', 'cardHolder', 'staff'] as const)('as %s', (who) => {
    let walk: Walk
    let person: Person
    const problems: Promise<string | undefined>[] = []
    const inFlight = new Set<Request>()

    /** Waits until the screen of this path has loaded, or until it is clear that the address led elsewhere. */
    async function waitForScreen(path: string) {
      const giveUpAt = Date.now() + longestLoadMs
      do await waitForAnimations(walk.page)
      while ((inFlight.size > 0 || pathOf(walk.page) !== path) && Date.now() < giveUpAt)
    }

    beforeAll(async () => {
      walk = await startWalk({ colorScheme })
      person = await signIn(walk, who, { flags: { ivro_mobile_new_ui_enabled: isNew } })
      process.env['EXPO_PUBLIC_PAGES_URL'] = await walk.page.evaluate(
        () => globalThis.tillbookSettings?.pages,
      )
      walk.page.on('pageerror', ({ stack }) => problems.push(Promise.resolve(stack)))
      walk.page.on('request', (request) => {
        // A page load ends the requests of the page before it, and some of them never report their end.
        if (request.isNavigationRequest() && request.frame() === walk.page.mainFrame()) inFlight.clear()
        inFlight.add(request)
      })
      walk.page.on('requestfailed', (request) => inFlight.delete(request))
      walk.page.on('requestfinished', (request) => {
        inFlight.delete(request)
        problems.push(findProblem(request))
      })
    })
    afterAll(() => walk.close())

    test.each(routes.filter(isFor(who)).map((route) => [route.name, route] as const))(
      '%s opens by its address',
      async (_name, route) => {
        problems.length = 0
        const address = await addressOf(route, walk, person)
        const destination = findRedirect(route, look) ?? address.pathname
        await openInApp(walk.page, address)
        await waitForScreen(destination)

        const texts = (await walk.page.locator('body').innerText()).split('\n')
        const found = await Promise.all(problems)
        expect(pathOf(walk.page)).toBe(destination)
        expect([...found.filter(Boolean), ...texts.filter((text) => errorText.test(text))]).toEqual([])
      },
    )
  })
}
