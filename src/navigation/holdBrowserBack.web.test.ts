/*
 * Runs the browser's Back and Forward against a fake history, and checks where the user ends up
 * and which `popstate` events get through to the router. The guards live in module-level sets
 * shared by all tests, so each test releases those it adds.
 */
import { blockBrowserForward, holdBrowserBack, watchBrowserBack } from './holdBrowserBack.web'

let mockScreen = 'form'
jest.mock('expo-router/build/global-state/store', () => ({
  store: {
    // The visible screen stays at this path, so a move is undone until the URL matches it again.
    getRouteInfo: () => ({ pathname: '/flow/review' }),
    navigationRef: { getCurrentRoute: () => ({ key: mockScreen }) },
  },
}))

const entries = ['/payments', '/flow', '/flow/review', '/flow/later']

/** A fake browser at "/flow/review". `go` makes the user's history move and any that the app makes in response. */
function createBrowser() {
  const page = new EventTarget()
  const navigation = Object.assign(new EventTarget(), { currentEntry: { index: 2 } })
  const location = { pathname: entries[2] }
  const steps: number[] = []
  // Steps are only queued here; `go` plays them after the current event, since a real history move
  // is asynchronous too.
  const history = { back: () => steps.push(-1), forward: () => steps.push(1) }
  Object.assign(window, { location, history, navigation, addEventListener: page.addEventListener.bind(page) })
  // Must come before the `heard` listener, which stands for the router: a blocked event is stopped
  // only for listeners registered later.
  watchBrowserBack()
  const heard: unknown[] = []
  page.addEventListener('popstate', () => heard.push(location.pathname))
  const go = (first: number) => {
    for (let step: number | undefined = first; step !== undefined; step = steps.shift()) {
      const from = navigation.currentEntry
      navigation.currentEntry = { index: from.index + step }
      location.pathname = entries[from.index + step]
      // The direction must be known before `popstate` is handled, so this event goes first.
      navigation.dispatchEvent(Object.assign(new Event('currententrychange'), { from }))
      page.dispatchEvent(new Event('popstate'))
    }
  }
  return { go, heard, location }
}

// With -2 the browser lands on `/payments`, is sent forward to `/flow`, and on to `/flow/review`,
// although the guard would allow `/flow`.
test.each([
  ['a Back that the guard allows', -1, '/flow', ['/flow']],
  ['a Back that it holds, over an allowed step', -2, '/flow/review', []],
  ['Forward', 1, '/flow/review', []],
  ['the address following a move of the app', 0, '/flow/review', ['/flow/review']],
])('%s: the final location, and the events that reach the router', (_move, step, end, expected) => {
  const { go, heard, location } = createBrowser()
  const release = holdBrowserBack((destination) => destination === '/payments')
  go(step)
  release()
  expect([location.pathname, heard]).toEqual([end, expected])
})

test('a released guard blocks nothing', () => {
  const { go, heard } = createBrowser()
  holdBrowserBack(() => true)()
  go(-1)
  expect(heard).toEqual(['/flow'])
})

test('a flow is asked only if its screen can be left', () => {
  const { go } = createBrowser()
  const flow = jest.fn(() => true)
  // The flow's guard is registered first, yet the screen's is asked first and its refusal ends the
  // search.
  const releases = [holdBrowserBack(flow, true), holdBrowserBack(() => true)]
  go(-1)
  expect(flow).not.toHaveBeenCalled()
  for (const release of releases) release()
})

test('the result of a flow blocks Forward, and Back only by its guards', () => {
  const { go, heard, location } = createBrowser()
  // A key of its own, because a blocked key is never removed.
  mockScreen = 'result'
  blockBrowserForward(mockScreen)
  go(1)
  expect([location.pathname, heard]).toEqual(['/flow/review', []])
  go(-1)
  expect(heard).toEqual(['/flow'])
})
