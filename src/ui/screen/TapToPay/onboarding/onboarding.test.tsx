/*
 * Walks through the onboarding as rendered screens, from the enable button to the page it leads
 * to. The location permission and the platform's guide are faked, and each test sets them before
 * it presses the button. The results are read from the path and the recorded events.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { AppLogger } from '@/observability/AppLogger'
import type { LocationPermissionState } from '@/platform/locationPermission.types'
import { ProximityReaderDiscovery } from '@/platform/proximityReaderDiscovery'
import { renderScreen } from '@/testing/renderScreen'

/**
 * Jest moves the mock below above the imports and lets its factory use outer variables only when
 * their names start with "mock". It is read at each call, so a test can change it after the
 * import.
 */
let mockPermission: LocationPermissionState
jest.mock('@/platform/locationPermission', () => ({
  locationPermission: { read: async () => mockPermission, request: async () => mockPermission },
}))

const home = '/tapToPayOnboarding'
const flag = 'ivro_mobile_disable_tap_to_pay_onboarding_education'
const showHowToTap = jest.spyOn(ProximityReaderDiscovery, 'showHowToTapContent')
const isAvailable = jest.spyOn(ProximityReaderDiscovery, 'isAvailable')

// Starts every test from the good case: permission granted, and a platform guide that is available
// and succeeds.
beforeEach(() => {
  mockPermission = { status: 'granted', canAskAgain: true }
  jest.spyOn(AppLogger, 'error').mockImplementation()
  isAvailable.mockReturnValue(true)
  showHowToTap.mockResolvedValue(undefined)
})

/**
 * Renders the first page and presses its button. A test must arrange its mocks before calling
 * this.
 */
async function enable(flags: string[] = []) {
  const app = await renderScreen(home, { flags })
  fireEvent.press(await screen.findByText('Enable Tap to Pay'))
  // Returns the events recorded under one name of the onboarding.
  const reachedFrom = (name: string) => app.events(`tap_to_pay_onboarding.${name}`)
  return { ...app, reachedFrom }
}

test("without a guide of the platform, the app's own leads to the end", async () => {
  isAvailable.mockReturnValue(false)
  const app = await enable()
  fireEvent.press(await screen.findByText('Done'))
  await screen.findByText('Tap to Pay on iPhone enabled')
  expect(app.reachedFrom('instructions_fallback_shown')).toMatchObject([{ reason: 'android' }])
  // Waits, because the event may be recorded after the page's text appears.
  await waitFor(() => expect(app.reachedFrom('onboarding_completed')).toHaveLength(1))
})

// An empty last column means that no fallback event may be recorded, since toMatchObject also
// compares the length of arrays. In the third case the guide is unavailable too, yet the flag
// leads straight to the end instead of the app's own instructions.
test.each<[string, () => void, string[], string, object[]]>([
  ['the platform shows its guide', () => undefined, [], '/complete', []],
  [
    'the guide fails',
    () => showHowToTap.mockRejectedValue(new Error('No guide')),
    [],
    '/instructions',
    [{ reason: 'native_error' }],
  ],
  ['the guide is switched off', () => isAvailable.mockReturnValue(false), [flag], '/complete', []],
])('when %s', async (_when, arrange, flags, page, fallbacks) => {
  arrange()
  const app = await enable(flags)
  await waitFor(() => expect(app.pathname()).toBe(home + page))
  expect(app.reachedFrom('instructions_fallback_shown')).toMatchObject(fallbacks)
})

test('a location permission that was refused for good is explained', async () => {
  // The system will not ask again in this state, so the app has to explain it.
  mockPermission = { status: 'denied', canAskAgain: false }
  const app = await enable()
  await screen.findByText('Location access required')
  // The explanation appears on the first page; the onboarding has not moved on.
  expect(app.pathname()).toBe(home)
})
