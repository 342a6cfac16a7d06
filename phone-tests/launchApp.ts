import { format } from 'node:util'
import { StyleSheet } from 'react-native'
import type { ReactTestInstance } from 'react-test-renderer'
import type { WebPageCookie } from '@/platform/webPage.types'
import { addPerson, type Person, post, type Who } from './backend'
import type { mountApp, NativeView } from './mountApp'
import { type Exchange, network } from './network'
import { findResponseProblem, findTextProblem, findViewProblem } from './problems'
import { keptCookies } from './webCookies'

export type App = Awaited<ReturnType<typeof launchApp>>

/** The app has settled once it has sent no request for this long, on its own clock. */
const quietMs = 1000
const stepMs = 100
const giveUpMs = 30_000

/** Starts the app on a phone where it was just installed. */
export async function launchApp() {
  // The clock stands still while a request or a render is under way, so a busy machine causes no timeouts.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
  jest.resetModules()

  const problems = new Set<string>()
  const exchanges: Exchange[] = []
  for (const level of ['log', 'info', 'debug', 'warn'] as const)
    jest.spyOn(console, level).mockImplementation()
  jest.spyOn(console, 'error').mockImplementation((...parts: unknown[]) => {
    // React's stacks are hundreds of lines long.
    problems.add(
      `Error: ${format(...parts)
        .split('\n')
        .slice(0, 8)
        .join('\n')}`,
    )
  })
  network.onResponse = (exchange) => {
    exchanges.push(exchange)
    const problem = findResponseProblem(exchange)
    if (problem) problems.add(problem)
  }

  const seen = new WeakSet<NativeView>()
  const newViews: NativeView[] = []
  function inspect(view: NativeView) {
    for (const child of view.children) {
      const problem = 'text' in child ? findTextProblem(child.text, view.type) : findViewProblem(child, view)
      if (problem) problems.add(problem)
      if ('text' in child) continue
      if ((child.props.onLayout ?? child.props.onAppear) && !seen.has(child)) {
        seen.add(child)
        newViews.push(child)
      }
      inspect(child)
    }
  }

  let container: NativeView | undefined
  // After every commit, so that what shows only while a screen loads is checked too.
  const app = jest
    .requireActual<{ mountApp: typeof mountApp }>('./mountApp')
    .mountApp(() => container && inspect(container))
  container = app.container
  const { screen, fireEvent, whenRendered, screenSize, router, getRoute } = app
  // Updates come from timers and responses, and React schedules them as on a phone.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })

  /** Charts and sheets wait for their size, and forms for the end of their screen's transition. */
  function sendNativeEvents() {
    const fresh = newViews.splice(0)
    if (fresh.length === 0) return
    const mounted = new Set<NativeView>()
    const collect = (view: NativeView) => {
      mounted.add(view)
      for (const child of view.children) if (!('text' in child)) collect(child)
    }
    collect(app.container)
    for (const { props } of fresh.filter((view) => mounted.has(view))) {
      const { width, height } = StyleSheet.flatten(props.style) ?? {}
      const layout = {
        x: 0,
        y: 0,
        width: typeof width === 'number' ? width : screenSize.width,
        height: typeof height === 'number' ? height : 200,
      }
      const event = { nativeEvent: { layout }, persist: () => undefined }
      for (const name of ['onLayout', 'onWillAppear', 'onAppear'] as const) props[name]?.(event)
    }
  }

  async function settle() {
    let quiet = 0
    for (let waited = 0; quiet < quietMs; waited += stepMs) {
      if (waited > giveUpMs) throw new Error(`The app keeps sending requests: ${exchanges.at(-1)?.url.href}`)
      const before = exchanges.length
      await whenRendered()
      sendNativeEvents()
      await Promise.allSettled(network.inFlight)
      await whenRendered()
      jest.advanceTimersByTime(stepMs)
      quiet = exchanges.length > before || network.inFlight.size > 0 ? 0 : quiet + stepMs
    }
    await whenRendered()
  }

  /** A touch without a press, such as the start of a scroll. */
  const touch = (element: ReactTestInstance): void => fireEvent(element, 'touchStartCapture')

  async function press(element: ReactTestInstance) {
    touch(element)
    fireEvent.press(element)
    await settle()
  }

  /** From the landing screen: does what the sign-in page does in the web view, and posts its message to the app. */
  async function signIn(who: Who, flags: Record<string, boolean> = {}): Promise<Person> {
    const person = await addPerson(who, flags)
    await press(screen.getByTestId('sign-in-button'))
    const { source, onMessage } = screen.UNSAFE_getAllByType('WebView' as never).at(-1)!.props
    const { login, cookies } = await post<{ login: object; cookies: WebPageCookie[] }>(source.uri, person)
    // As with the real page, whose scripts may not read the session's cookie.
    const header = cookies.map(({ name, value }) => `${name}=${value}`).join('; ')
    keptCookies.set(new URL(source.uri).origin, header)
    const data = JSON.stringify({ name: 'did_login', message: JSON.stringify(login) })
    onMessage({ nativeEvent: { url: source.uri, data } })
    await settle()
    return person
  }

  await settle()
  return {
    screen,
    router,
    getRoute,
    exchanges,
    container: app.container,
    settle,
    touch,
    press,
    signIn,
    /** Everything that went wrong since the last call. */
    takeProblems() {
      const found = [...problems]
      problems.clear()
      return found
    },
    async close() {
      screen.unmount()
      jest.clearAllTimers()
      await Promise.allSettled(network.inFlight)
      // Mocks remember their arguments, and with them the whole app.
      jest.clearAllMocks()
    },
  }
}
