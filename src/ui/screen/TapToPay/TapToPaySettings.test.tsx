/*
 * Tests the Tap to Pay settings and the address screen as rendered routes, with the location
 * permission and the system settings mocked and the server's answers passed in by the test.
 * mockPermission is shared state: the mocked read returns it, the mocked request sets it to
 * granted, and beforeEach puts it back to undetermined. A test that needs another permission or a
 * reader has to arrange that before it calls open.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { router } from '@/navigation/router'
import type { LocationPermissionState } from '@/platform/locationPermission.types'
import * as platform from '@/platform/readerSdk'
import { systemSettings } from '@/platform/systemSettings'
import { renderScreen } from '@/testing/renderScreen'
import { refuse } from '@wisp/data/testing'
import { getStoredLocation, storeLocation } from './reader/storedLocation'

/**
 * The mock prefix matters: jest moves jest.mock calls above these declarations and rejects a
 * factory that uses an outside variable without it.
 */
let mockPermission: LocationPermissionState
/**
 * Assigns and returns in one expression, so a later read agrees with what the request answered.
 */
const mockRequest = jest.fn(async () => (mockPermission = { status: 'granted', canAskAgain: true }))
// The arrow looks mockRequest up when it is called. The factory can run while the imports load,
// before that constant has a value.
jest.mock('@/platform/locationPermission', () => ({
  locationPermission: { read: async () => mockPermission, request: () => mockRequest() },
}))
jest.mock('@/platform/systemSettings', () => ({ systemSettings: { open: jest.fn(async () => undefined) } }))

/**
 * The cast lets an account with just these fields stand where a full one is expected.
 */
const account = {
  token: 'acct_test',
  address: { country: 'US' },
  payment_permissions: { tap_to_pay_status: 'enabled' },
} as never
const open = (answers = {}) => renderScreen('/settings/tapToPay', { account, answers })

/** A phone with a reader, which a build without the SDK does not have. */
function addReader() {
  // Taken before the spy is installed, so that the rest of the hook's value is kept and just
  // supportsReadersOfType is replaced.
  const sdk = platform.useZorvakKiosko()
  const supportsReadersOfType = async () => ({ readerSupportResult: true })
  jest.replaceProperty(platform, 'readerKit', 'simulated')
  jest.spyOn(platform, 'useZorvakKiosko').mockReturnValue({ ...sdk, supportsReadersOfType })
}

// Clearing drops the recorded calls but keeps the implementations, so the mocked open and request
// go on answering.
beforeEach(async () => {
  jest.clearAllMocks()
  await AsyncStorage.clear()
  mockPermission = { status: 'undetermined', canAskAgain: true }
})
// Puts back readerKit and the spied hook, so a reader added by one test does not reach the next.
afterEach(() => jest.restoreAllMocks())

test('a build without a reader says so, and asks for no permission', async () => {
  await open()
  await screen.findByText('Tap to Pay is not supported in this app configuration.')
  expect(screen.getByText('Not Supported')).toBeOnTheScreen()
  expect(screen.queryByText('Enable Tap to Pay')).toBeNull()
})

test('granting the permission enables Tap to Pay, also in the badge', async () => {
  addReader()
  await open()
  fireEvent.press(await screen.findByText('Enable Tap to Pay'))
  await screen.findByText('You have successfully connected Tap to Pay to this device.')
  // The badge calls the status hook separately from the description, so it is checked on its own.
  expect(screen.getByText('Enabled')).toBeOnTheScreen()
  expect(mockRequest).toHaveBeenCalledTimes(1)
})

test('a permission that was refused for good leads to the system settings', async () => {
  addReader()
  // canAskAgain makes the difference here: when it is false, the press leads to the settings and
  // no request is made.
  mockPermission = { status: 'denied', canAskAgain: false }
  await open()
  fireEvent.press(await screen.findByText('Enable Tap to Pay'))
  await waitFor(() => expect(systemSettings.open).toHaveBeenCalled())
  expect(mockRequest).not.toHaveBeenCalled()
})

/**
 * The server's form of a location, in snake case where the stored one has displayName and
 * postalCode. It carries the new street, 2 Main St.
 */
const saved = {
  __typename: 'OpenapiKioskoLocationLocation',
  id: 'kml_1',
  display_name: 'Bakery',
  address: { line1: '2 Main St', city: 'Austin', state: 'TX', postal_code: '73301', country: 'US' },
}
/**
 * Serves both as the key of the answer and to look up the requests that were sent.
 */
const update = 'POST /v1/kiosko/locations/kml_1'

test('the address is edited under its name, and kept when saving fails', async () => {
  const address = { line1: '1 Main St', city: 'Austin', state: 'TX', postalCode: '73301', country: 'US' }
  await storeLocation('acct_test', false, { id: 'kml_1', displayName: 'Bakery', address })
  const app = await open({ [update]: refuse(500, {}) })
  await screen.findByText('Austin, TX')
  fireEvent.press(screen.getByText('Edit'))
  fireEvent.changeText(screen.getByLabelText('Street'), '2 Main St')
  fireEvent.press(screen.getByText('Save'))
  await waitFor(() =>
    expect(app.toasts()).toEqual([
      'Failed to save location. Try again or contact support if the problem persists.',
    ]),
  )
  // A refused update leaves the old street in storage, so the write has to wait for the server's
  // consent.
  expect(await getStoredLocation('acct_test', false)).toMatchObject({ address: { line1: '1 Main St' } })

  app.serve({ [update]: saved })
  fireEvent.press(screen.getByText('Save'))
  await screen.findByText('2 Main St')
  // The second save was pressed without typing again. Equal requests show that the form kept its
  // input through the failure.
  const [first, second] = app.requests(update)
  expect(first).toMatchObject({ input: { display_name: 'Bakery' } })
  expect(second).toEqual(first)

  fireEvent.press(screen.getByText('Clear'))
  // After the first press two buttons may read "Clear"; the last one rendered is the one that
  // confirms.
  fireEvent.press(screen.getAllByText('Clear').at(-1)!)
  await screen.findByText('Create location')
  expect(await getStoredLocation('acct_test', false)).toBeNull()
})

test('an address that is saved after its screen has closed closes no other screen', async () => {
  // Receives the resolve function of the pending request, so the test decides when the save is
  // answered.
  let answer: (response: object) => void = () => undefined
  const app = await renderScreen('/tapToPayAddress', {
    account,
    answers: { 'POST /v1/kiosko/locations': () => new Promise((resolve) => (answer = resolve)) },
  })
  await screen.findByLabelText('Street')
  for (const [label, text] of [
    ['Street', '2 Main St'],
    ['City', 'Austin'],
    ['State', 'TX'],
    ['Zip code', '73301'],
  ] as const) {
    fireEvent.changeText(screen.getByLabelText(label), text)
  }
  // The order of these steps is the case under test: the save starts, its screen closes, another
  // opens, and then the answer arrives. Wrapping them in act lets one step settle before the next.
  await act(async () => fireEvent.press(screen.getByText('Save')))
  await act(async () => router.back())
  await act(async () => router.push('/createPayment'))
  await act(async () => answer(saved))
  await waitFor(() => expect(app.toasts()).toEqual(['Address saved successfully']))
  expect(app.pathname()).toBe('/createPayment')
})
