import { type Api, apiOf } from './backend'
import { findParams, findRedirect, findRoutes, type Route, withoutGroups } from './findRoutes'
import { type App, launchApp } from './launchApp'

const whoOpens = (route: Route) => route.as ?? 'owner'
const spoilsApp = (route: Route) => Boolean(route.failsWith ?? route.open)

/** Declares a test for every route. Each look has its own test file, so that the two run side by side. */
export function testEveryRoute(look: 'classic' | '2026'): void {
  const routes = findRoutes()

  describe.each([...new Set(routes.map(whoOpens))])(`in the ${look} look, as %s`, (who) => {
    let app: App
    let api: Api
    /** Where the app returns after each route. */
    let base: string
    /** False after a failure, so that one broken screen fails one test. */
    let isReusable: boolean

    const currentRoute = () => `/${app.getRoute().segments.join('/')}`

    async function launch() {
      app = await launchApp()
      if (who !== 'signedOut')
        api = apiOf(await app.signIn(who, { ivro_mobile_new_ui_enabled: look === '2026' }))
      // Home refetches all its charts whenever it comes to the front.
      if (app.getRoute().pathname === '/home') {
        app.router.navigate('/search')
        await app.settle()
      }
      expect(app.takeProblems()).toEqual([])
      base = currentRoute()
      isReusable = true
    }

    async function open(route: Route) {
      if (route.open) route.open()
      else app.router.navigate({ pathname: route.pathname, params: await findParams(route, api) } as never)
      await app.settle()
    }

    beforeAll(launch)
    afterAll(() => app?.close())

    // Routes that spoil the running app come last, which saves a launch.
    const cases = routes
      .filter((route) => whoOpens(route) === who)
      .sort((a, b) => Number(spoilsApp(a)) - Number(spoilsApp(b)))
    test.each(cases.map((route) => [route.name === '/' ? route.pathname : route.name, route] as const))(
      '%s opens',
      async (_name, route) => {
        if (!isReusable) {
          await app.close()
          await launch()
        }
        isReusable = false

        // The first screen of a flow lies beneath its steps, and may need params.
        const first = routes.find(({ name }) => route.isFlowStep && name === `/${route.name.split('/')[1]}`)
        if (first?.params) await open(first)
        await open(route)
        const reached = currentRoute()

        if (who === 'signedOut' && app.router.canGoBack()) app.router.back()
        else if (reached !== base) app.router.dismissTo(base as never)
        await app.settle()

        const redirect = findRedirect(route, look)
        const isExpected = (problem: string) =>
          route.failsWith?.test(problem) || (redirect && /^Error: .*invalid.*param/i.test(problem))
        expect(app.takeProblems().filter((problem) => !isExpected(problem))).toEqual([])

        if (redirect) {
          expect(withoutGroups(reached)).toBe(redirect)
        } else if (reached !== route.pathname) {
          throw new Error(
            `${route.name} led to ${reached}. Give it what it needs in phone-tests/routeTable.ts, or say there why it redirects.`,
          )
        }
        // A guard against leaving may have kept the app from going back.
        isReusable = currentRoute() === base && !spoilsApp(route)
      },
    )
  })
}
