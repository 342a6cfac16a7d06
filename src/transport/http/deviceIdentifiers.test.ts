/*
 * Checks how machine identifiers are read from response cookies, kept in storage and replaced. An
 * app restart is imitated by loading the module again, which empties its in-memory cache, so
 * whatever a second instance knows must come from storage.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'

type Identifiers = typeof import('./machineIdentifiers')

/** Loads the module afresh, as after an app restart. */
function startApp(): Identifiers {
  let identifiers: Identifiers | undefined
  jest.isolateModules(() => {
    identifiers = require('./machineIdentifiers') as Identifiers
  })
  return identifiers!
}

/**
 * A minimal response: only `headers.get` works, and only with the lower-case name, because a `Map`
 * is case-sensitive.
 */
const answerWith = (cookie: string) => ({ headers: new Map([['set-cookie', cookie]]) }) as unknown as Response

beforeEach(() => AsyncStorage.clear())

test.each([
  ['machine_identifier=abc; Path=/; Secure', 'abc', null],
  ['a=1, machine_identifier=xyz; Path=/,private_machine_identifier= p ;x', 'xyz', 'p'],
  ['private_machine_identifier=p', null, 'p'],
  ['machine_identifier=; Path=/', null, null],
  [null, null, null],
])('identifiers are found in %s', (text, machineId, privateMachineId) => {
  expect(startApp().parseMachineIdentifierCookies(text)).toEqual({ machineId, privateMachineId })
})

test('the first identifiers received are kept across restarts, until a sign-in replaces them', async () => {
  const first = startApp()
  expect(first.deviceIdentifierCookieParts()).toEqual([])
  await first.captureMachineIdentifiersFromResponse(answerWith('machine_identifier=m1'))
  // "m2" must be ignored because "m1" is already known, while "p1" fills a gap.
  await first.captureMachineIdentifiersFromResponse(
    answerWith('machine_identifier=m2,private_machine_identifier=p1'),
  )

  const second = startApp()
  // A new instance has an empty cache, so the stored values have to be loaded before the cookie
  // parts are read.
  await second.hydrateMachineIdentifierCache()
  expect(second.deviceIdentifierCookieParts()).toEqual([
    'private_machine_identifier=p1',
    'machine_identifier=m1',
  ])
  // The null leaves the private identifier as it was, which the last expectation confirms.
  await second.storeMachineIdentifiers('m3', null)
  expect(await second.getMachineIdentifier()).toBe('m3')
  expect(await second.getPrivateMachineIdentifier()).toBe('p1')
})

test('an identifier that cannot be saved is still used until the app restarts', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation()
  const { storeMachineIdentifiers, getCachedMachineIdentifier } = startApp()
  // Only the next write fails.
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'))
  await storeMachineIdentifiers('m1')
  expect(getCachedMachineIdentifier()).toBe('m1')
  expect(error).toHaveBeenCalledWith('Failed to store machine_identifier:', expect.any(Error))
  error.mockRestore()
})
