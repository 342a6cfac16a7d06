/*
 * Tests the set-up from both entrances: the launcher's root, rendered directly or through its
 * registration, and the app's own route. The session key, the account requests, the back button
 * and the toasts are mocked, while the set-up's own components run as they are. The spies on
 * `todayWidget` show how a set-up ended, configured or cancelled.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { AppRegistry, AppState } from 'react-native'
import { onBackPress } from '@/platform/backButton'
import { showLongSystemToast } from '@/platform/systemToast'
import { secureStore } from '@/platform/secureStore'
import { todayWidget } from '@/platform/todayWidget'
import fetchSessionInfo from '@/session/records/fetchSessionInfo'
import { biometricAuthStorage } from '@/storage/devicePreferences'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState } from '@/storage/secureItems'
import { renderScreen } from '@/testing/renderScreen'
import { getTodayWidgetConfig } from '../todayWidgetStorage'
import { registerWidgetConfigurationScreen } from './registerWidgetConfigurationScreen'
import { WidgetConfigApp } from './WidgetConfigApp'

/**
 * The `mock` prefix lets Jest's hoisted factories refer to this variable. It is read at each call,
 * so a test can change it before rendering.
 */
let mockOthers: object[] = []
// Returns a function, because the content uses the result as its effect's cleanup.
jest.mock('@/platform/backButton', () => ({ onBackPress: jest.fn(() => () => undefined) }))
jest.mock('@/platform/secureStore')
jest.mock('@/platform/systemToast', () => ({ showLongSystemToast: jest.fn() }))
jest.mock('@/storage/secureItems', () => ({
  ...jest.requireActual('@/storage/secureItems'),
  getStorageState: jest.fn(),
}))
jest.mock('@/session/records/fetchMobileOtherAccounts', () => ({
  fetchMobileOtherAccounts: async () => mockOthers,
}))
jest.mock('@/session/records/fetchSessionInfo', () => ({
  __esModule: true,
  default: jest.fn(async () => ({ account: { token: 'acct_1', nickname: 'Bakery' } })),
}))
// The real provider renders nothing until the native side has measured the screen.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)

/**
 * Both spies call through to the real methods.
 */
const configured = jest.spyOn(todayWidget, 'onWidgetConfigured')
const canceled = jest.spyOn(todayWidget, 'onWidgetConfigureCanceled')
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
/**
 * Calls the handler of the latest subscription; `act` applies the state change before the next
 * step of the test.
 */
const pressBack = () => act(() => void jest.mocked(onBackPress).mock.lastCall?.[0]())

/**
 * Any other key reads as null.
 */
const storeSession = (sessionKey: string | null) =>
  jest
    .mocked(getStorageState)
    .mockImplementation(async (key) => (key === SecureStorageKeys.sessionAPIKey ? sessionKey : null))

/**
 * The mocks must be set before the render, because mounting starts the load.
 */
function openSetUp(others: object[], sessionKey: string | null = 'key') {
  mockOthers = others
  storeSession(sessionKey)
  render(<WidgetConfigApp widgetId={7} />)
}

// Clears the recorded calls but keeps the implementations, so `fetchSessionInfo` still answers
// with Bakery.
beforeEach(() => jest.clearAllMocks())

test('the launcher’s set-up saves the chosen business and figures, in their order', async () => {
  openSetUp([{ token: 'acct_2', display_name: 'Annex' }])
  await screen.findByText('Select an account')
  // Annex comes first by name, although Bakery is the session's own account. It has only a display
  // name, so this also covers the fallback for a missing nickname.
  expect(screen.getAllByRole('button')[0]).toHaveTextContent('Annex')
  press('Bakery')
  // With two businesses Back returns to the list; the last check of the test proves that it did
  // not cancel.
  pressBack()
  press('Annex')
  // Removes all three defaults, which leaves the list empty and Done disabled.
  for (const label of ['Gross volume', 'Customers', 'Payments']) press(`Remove ${label}`)
  expect(screen.getByRole('button', { name: 'Done' })).toBeDisabled()
  // Added against the schema's order, to show that the order of adding is what gets saved.
  press('Add Net volume')
  press('Add Gross volume')
  press('Done')

  await waitFor(() => expect(configured).toHaveBeenCalledWith(7))
  expect(await getTodayWidgetConfig(7)).toEqual({
    widgetId: 7,
    accountToken: 'acct_2',
    statTypes: ['net_volume', 'gross_volume'],
  })
  expect(canceled).not.toHaveBeenCalled()
})

test('with one business it starts at the figures, where Back cancels', async () => {
  // The other accounts repeat the session's own one. It must be listed once, since two entries
  // would keep the first step open.
  openSetUp([{ token: 'acct_1' }])
  await screen.findByText('Select stats')
  pressBack()
  expect(canceled).toHaveBeenCalledWith(7)
})

test('signed out, it says so and cancels', async () => {
  openSetUp([], null)
  await waitFor(() => expect(canceled).toHaveBeenCalledWith(7))
  expect(jest.mocked(showLongSystemToast).mock.calls).toEqual([
    ['Sign in to Zorvak Tillbook to set up this widget'],
  ])
})

test('it waits for the session of the previous app, if this one was never opened', async () => {
  const register = jest.spyOn(AppRegistry, 'registerComponent')
  // The key is stored only after 50 ms. A root that read it at once would find null and show the
  // sign-in toast, which the last check rules out.
  registerWidgetConfigurationScreen(async () => {
    await new Promise((resolve) => setTimeout(resolve, 50))
    storeSession('key')
  })
  // The second argument of `registerComponent` is a function that returns the component.
  const Root = register.mock.lastCall![1]()
  mockOthers = [{ token: 'acct_2', display_name: 'Annex' }]
  storeSession(null)
  render(<Root widgetId={7} />)
  await screen.findByText('Annex')
  expect(showLongSystemToast).not.toHaveBeenCalled()
})

test('without a connection, it says so and cancels', async () => {
  // The key is still stored, so the failure comes from the session request and must be reported as
  // offline, not as signed out.
  jest.mocked(fetchSessionInfo).mockRejectedValueOnce(new TypeError('Network request failed'))
  openSetUp([])
  await waitFor(() => expect(canceled).toHaveBeenCalledWith(7))
  expect(jest.mocked(showLongSystemToast).mock.calls).toEqual([
    ['You are offline. Check your connection and try again.'],
  ])
})

describe('with the app lock on', () => {
  // The prompt is observed as a write to the mocked secure store; a rejected write plays the
  // refusal.
  const prompt = jest.spyOn(secureStore, 'setItem')
  beforeEach(() => {
    AppState.currentState = 'active'
    return biometricAuthStorage.update(true)
  })
  // Turns the lock off again for the tests that follow.
  afterEach(() => biometricAuthStorage.remove())

  async function openLocked() {
    openSetUp([{ token: 'acct_2', display_name: 'Annex' }])
    const layout = { width: 400, height: 800 }
    // No real layout happens in a test, so the host's layout event is sent by hand before the
    // prompt is awaited.
    fireEvent(await screen.findByLabelText('Unlock Tillbook'), 'layout', { nativeEvent: { layout } })
    await waitFor(() => expect(prompt).toHaveBeenCalledTimes(1))
  }

  test('a refused prompt cancels before any business is read', async () => {
    prompt.mockRejectedValueOnce(Object.assign(new Error('Cancelled'), { code: 'ERR_AUTHENTICATION' }))
    await openLocked()
    await waitFor(() => expect(canceled).toHaveBeenCalledWith(7))
    // The session provider is a child of the lock, so after a refusal it has never mounted.
    expect(fetchSessionInfo).not.toHaveBeenCalled()
  })

  test('the businesses are shown after the prompt', async () => {
    await openLocked()
    await screen.findByText('Annex')
    expect(canceled).not.toHaveBeenCalled()
  })
})

test('inside the app, the only business is chosen without a tap', async () => {
  // The figures step has to be mounted too, because the list moves on to it by itself.
  const app = await renderScreen('/todayWidgetConfiguration?widgetId=9', {
    alsoMount: ['/todayWidgetConfiguration/selectStats'],
  })
  await screen.findByText('Not selected')
  // Route parameters are strings; the schema turns '9' into the number 9 that is checked at the
  // end.
  expect(app.params()).toMatchObject({ widgetId: '9', selectedAccountId: 'acct_test' })
  press('Done')
  await waitFor(() => expect(configured).toHaveBeenCalledWith(9))
})
