import type { Response } from 'playwright-core'
import { apiOf } from '../phone-tests/backend'
import { findParams, findRoutes, type Route } from '../phone-tests/findRoutes'
import { errorText } from '../phone-tests/problems'
import { type Look, type Person, signIn, startWalk, type Walk } from './walk'

const routes = findRoutes().filter(({ as, open, failsWith }) => as !== 'signedOut' && !open && !failsWith)
const isFor = (who: string) => (route: Route) => (route.as ?? 'owner') === who

async function addressOf(route: Route, walk: Walk, person: Person): Promise<string> {
  const params = await findParams(route, apiOf(person, walk.address))
  const query = new URLSearchParams()
  let path = route.name
  for (const [name, value] of Object.entries(params)) {
    const filled = path.replace(new RegExp(`\\[(\\.{3})?${name}\\]`), encodeURIComponent(value))
    if (filled === path) query.set(name, String(value))
    path = filled
  }
  return `${walk.address}${path}?${query}`
}

/** Goes to an address as the browser's own buttons do, which takes a fraction of a page load. */
async function openInApp({ page }: Walk, address: string): Promise<void> {
  await page.evaluate((url) => {
    history.pushState(null, '', url)
    dispatchEvent(new PopStateEvent('popstate'))
  }, address)
  // The router marks the entries of the history that it has followed.
  await page.waitForFunction(() => (history.state as { id?: string } | null)?.id)
}

async function findProblem(response: Response): Promise<string | undefined> {
  const { pathname, search } = new URL(response.url())
  const describe = (body: string) => `${response.status()} ${pathname}${search} ${body}`
  if (response.status() >= 400) return describe('')
  if (!pathname.startsWith('/graphql')) return undefined
  // A response of a page that was left has no body any more.
  const body = await response.text().catch(() => '')
  return body.startsWith('{"errors":') ? describe(body) : undefined
}

/** Declares a test for every route. Each look has its own test file, so that the two run side by side. */
export function openEveryRoute({ colorScheme, isNew }: Look): void {
  describe.each(['owner', 'cardHolder', 'staff'] as const)('as %s', (who) => {
    let walk: Walk
    let person: Person
    const problems: Promise<string | undefined>[] = []

    beforeAll(async () => {
      walk = await startWalk({ colorScheme })
      person = await signIn(walk, who, { flags: { ivro_mobile_new_ui_enabled: isNew } })
      process.env['EXPO_PUBLIC_PAGES_URL'] = await walk.page.evaluate(
        () => globalThis.tillbookSettings?.pages,
      )
      walk.page.on('pageerror', ({ stack }) => problems.push(Promise.resolve(stack)))
      walk.page.on('response', (response) => problems.push(findProblem(response)))
    })
    afterAll(() => walk.close())

    test.each(routes.filter(isFor(who)).map((route) => [route.name, route] as const))(
      '%s opens by its address',
      async (_name, route) => {
        problems.length = 0
        await openInApp(walk, await addressOf(route, walk, person))
        await walk.page.waitForLoadState('networkidle')
        const texts = (await walk.page.locator('body').innerText()).split('\n')
        const found = await Promise.all(problems)
        expect([...found.filter(Boolean), ...texts.filter((text) => errorText.test(text))]).toEqual([])
      },
    )
  })
}
