/*
 * Opens one screen after another with damaged answers, and checks that it neither crashes, shows
 * odd texts nor loads for ever. The tests share one launched app: each starts from the search
 * screen, navigates to its route and goes back. A failed test leaves the app elsewhere, which
 * makes the next one launch it anew.
 */
import { type Api, apiOf } from './backend'
import { damageAnswer } from './damageAnswer'
import { findParams, findRoutes } from './findRoutes'
import { type App, launchApp } from './launchApp'
import type { NativeView } from './mountApp'
import { network } from './network'

// The first screen of each flow stands for its steps, which need its data.
const routes = findRoutes().filter(
  ({ as, open, failsWith, isFlowStep }) => !as && !open && !failsWith && !isFlowStep,
)
const whole = network.alter

let app: App | undefined
let api: Api
let base: string

async function launch() {
  app = await launchApp()
  api = apiOf(await app.signIn('owner', { ivro_mobile_new_ui_enabled: true }))
  app.router.navigate('/search')
  await app.settle()
  // Kept with its group names, as the router reports it, so that later comparisons match exactly.
  base = currentRoute()
}

const currentRoute = () => `/${app?.getRoute().segments.join('/')}`

const childrenOf = (view: NativeView) => view.children.filter((child) => !('text' in child)) as NativeView[]

const holds = (view: NativeView, type: string): boolean =>
  view.type === type || childrenOf(view).some((child) => holds(child, type))

/** The other pages of a pager load when someone opens them, and a web page never does here. */
const isLoading = (view: NativeView): boolean =>
  view.type === 'ActivityIndicator' ||
  childrenOf(view).some((child) => child.type !== 'RNCViewPager' && isLoading(child))

const textsOf = (view: NativeView): string[] =>
  view.children.flatMap((child) => ('text' in child ? child.text : textsOf(child)))

afterEach(async () => {
  network.alter = whole
  // After a failure, so that one broken screen fails one test.
  if (currentRoute() === base) return
  await app?.close()
  // Tells the next test to launch the app again.
  app = undefined
})
afterAll(() => app?.close())

test.each(routes.map((route) => [route.name, route] as const))(
  '%s survives records without fields, with wrong types and with unknown words',
  async (_name, route) => {
    if (!app) await launch()
    const { router, container } = app!
    // Looked up before the damage starts, since the route needs the id of a real record.
    const params = await findParams(route, api)
    // Drops what was found up to here, so that only this screen's problems count.
    app!.takeProblems()
    network.alter = damageAnswer
    router.navigate({ pathname: route.pathname, params } as never)
    await app!.settle()
    const crashes = app!.takeProblems().filter((problem) => /\b(Type|Range|Reference)Error\b/.test(problem))
    // Traces of a missing or mistyped field that was formatted without a check, such as "NaN" for
    // an amount.
    const oddTexts = textsOf(container).filter((text) => /\bNaN\b|undefined|\[object|Invalid Date/.test(text))
    expect([...crashes, ...oddTexts]).toEqual([])
    // A spinner is accepted only on a screen that also holds a web view.
    expect(isLoading(container) && !holds(container, 'WebView')).toBe(false)

    network.alter = whole
    // A route may have led back to the base already, and then there is nothing to dismiss.
    if (currentRoute() !== base) router.dismissTo(base as never)
    await app!.settle()
  },
)
