import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, renderAsync, screen, waitFor } from '@testing-library/react-native'
import { ExpoRoot, type Href as ExpoHref } from 'expo-router'
import { store } from 'expo-router/build/global-state/router-store'
import { resolveHref } from 'expo-router/build/link/href'
import { isValidElement, type ReactElement, type ReactNode } from 'react'
import { AppState, Dimensions, RefreshControl, View } from 'react-native'
import { queueEvent } from '@/analytics/eventQueue'
import { ModalPresentationProvider } from '@/design-system/modal/modalPresentation'
import { TestPhone } from '@/design-system/testing'
import LumoAndroidToastHost from '@/design-system/toast/LumoAndroidToastHost'
import { LumoToastProvider } from '@/design-system/toast/LumoToastContext'
import { dismissToast, toastStore } from '@/design-system/toast/toastStore'
import { KelmorMobileWispProvider } from '@/money-management/core/KelmorMobileWispProvider'
import { getNavigationContainer } from '@/navigation/getNavigationContainer'
import type { Href } from '@/navigation/href'
import { createTestData, type TestAnswers } from '@wisp/data/testing'
import { createTestRoutes } from './testRoutes'
import { getSessionAnswers, SignedInProviders, TestSession, type TestSessionOptions } from './TestSession'

// The phone's services that cannot load outside a built app. A test's own `jest.mock` takes their place.
jest.mock('@/platform/secureStore')
jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn(), dismiss: jest.fn() },
}))
jest.mock('react-native-webview', () => ({ __esModule: true, default: 'WebView', WebView: 'WebView' }))

// A route's modules load during the first test, and with an empty cache Babel compiles them then too.
jest.setTimeout(60_000)

/** A test may also write an address out, with its ids and query: "/payments/payment/pi_1". */
type Address = Href | `/${string}`

export type ScreenOptions = TestSessionOptions & {
  /** What the server answers, as for `createTestData`. Any other request gets a 404. */
  answers?: TestAnswers
  /** Further screens that the test goes to. Without this they are blank, and only `pathname()` changes. */
  alsoMount?: readonly Address[]
  /** Where an element is mounted, which gives it its route params. The home tab unless given. */
  at?: Address
  /** The clock when the screen opens. */
  now?: number | Date
  /** The phone's text size. Defaults to 1, the normal size. */
  fontScale?: number
}

const addressOf = (href: Address) => resolveHref(href as ExpoHref)

let stopRecordingToasts: (() => void) | undefined
afterEach(async () => {
  stopRecordingToasts?.()
  jest.useRealTimers()
  // Or a payment with an unclear end would be asked about in the next test.
  await AsyncStorage.clear()
})

function recordToasts() {
  dismissToast()
  const toasts = new Map<number, string | undefined>()
  stopRecordingToasts = toastStore.subscribe(() => {
    const { activeToast } = toastStore.getState()
    if (activeToast) toasts.set(activeToast.id, activeToast.params.text1)
  })
  return () => [...toasts.values()]
}

/** The queue is the one part of analytics that jest.setup.js replaces. */
function recordEvents() {
  const queue = jest.mocked(queueEvent).mockClear()
  return (name: string) =>
    queue.mock.calls
      .filter(([event]) => event.event_name === name)
      .map(([event]) => JSON.parse(event.event_metadata) as Record<string, unknown>)
}

/**
 * Mounts a screen for a signed-in user with the real theme, texts, data library, router and toasts. Give it an address
 * to mount that route file (in a flow: the whole flow), or an element. Resolves once the screen has rendered; its
 * requests may still be in flight, so begin with `await screen.findBy…`. Timers are fake, and `findBy…` and `waitFor`
 * advance them.
 */
export async function renderScreen(target: Address | ReactElement, options: ScreenOptions = {}) {
  const { answers, alsoMount = [], at = '/home', now = Date.now(), fontScale = 1, testMode } = options
  const element = isValidElement(target) ? target : undefined
  const address = addressOf(element ? at : (target as Address))
  const accountId = options.account?.token ?? 'acct_test'
  const data = createTestData(
    { ...getSessionAnswers(options), ...answers },
    {
      v1Context: { accountId, id: accountId, apiKey: null, liveMode: testMode ? 'FORCE_TEST' : 'FORCE_LIVE' },
    },
  )
  // React Native's own mock is 750 wide, with text at twice the size.
  const window = { width: 400, height: 800, scale: 2, fontScale }
  Dimensions.set({ window, screen: window })
  // React Native's own mock has a function here, so no screen would notice that the user returns.
  if (typeof AppState.currentState !== 'string') AppState.currentState = 'active'
  jest.useFakeTimers({ now })
  const events = recordEvents()
  const toasts = recordToasts()
  // Menus and filter sheets open only after they have measured their button.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((report) => report(0, 100, 50, 40))

  const Providers = ({ children }: { children: ReactNode }) => (
    <TestPhone>
      <data.Provider>
        <TestSession options={options}>
          <KelmorMobileWispProvider>
            <ModalPresentationProvider>
              <LumoToastProvider>
                <SignedInProviders options={options}>
                  <View testID="signed-in" style={{ flex: 1 }}>
                    {children}
                  </View>
                </SignedInProviders>
                <LumoAndroidToastHost />
              </LumoToastProvider>
            </ModalPresentationProvider>
          </KelmorMobileWispProvider>
        </TestSession>
      </data.Provider>
    </TestPhone>
  )
  const routes = createTestRoutes({
    real: [...(element ? [] : [address]), ...alsoMount.map(addressOf)],
    replaced: element && { address, element },
    Providers,
  })
  await renderAsync(<ExpoRoot context={routes} location={address} />)
  await waitFor(() => screen.getByTestId('signed-in'), { interval: 5 })

  return {
    /** Changes what the server answers from now on. */
    serve: data.serve,
    /** What reached the server under a name of `answers`, oldest first. */
    requests: (name: string) => data.requests.filter((request) => request.name === name),
    /** The metadata of each analytics event of that name, oldest first. */
    events,
    /** The text of every toast so far. */
    toasts,
    /** Of the screen in front, without groups: "/payments/payment/pi_1". */
    pathname: () => store.getRouteInfo().pathname,
    params: () => store.getRouteInfo().params,
    /** The header is native, so its title is not among the screen's texts. */
    title: () => (getNavigationContainer()?.getCurrentOptions() as { title?: string } | undefined)?.title,
    pullToRefresh: () =>
      act(async () => screen.UNSAFE_getAllByType(RefreshControl).at(-1)?.props.onRefresh()),
  }
}
