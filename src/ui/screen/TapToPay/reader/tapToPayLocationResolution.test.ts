/*
 * Checks how a reader location is chosen for a business: from storage, from the pages of existing
 * locations, or by creating one. setUp builds fake services around the real location storage, and
 * its resolve returns the id of the chosen location. The tests also look at what is left in
 * storage, because a wrong or outdated location there would be used again by the next attempt.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { AppLogger } from '@/observability/AppLogger'
import { TapToPayConnectionSupersededError } from '../readerErrors'
import type { LoadedLocation, ReaderAccount } from './locationRules'
import { getStoredLocation, storeLocation } from './storedLocation'
import { type PendingLocation, tapToPayLocationResolution } from './tapToPayLocationResolution'

/**
 * The country is in lower case here and in upper case in the locations below, so a match depends
 * on normalizing both.
 */
const account: ReaderAccount = {
  token: 'acct_1',
  nickname: 'Bakery',
  address: {
    line1: '1 Main St',
    line2: null,
    city: 'Berlin',
    state: null,
    postal_code: '10115',
    country: 'de',
  },
}

/**
 * By default this is exactly the business address; a test passes the parts that should differ.
 */
const location = (id: string, address: Partial<LoadedLocation['address']> = {}): LoadedLocation => ({
  id,
  displayName: id,
  address: {
    id: null,
    line1: '1 Main St',
    line2: null,
    city: 'Berlin',
    state: null,
    postalCode: '10115',
    country: 'DE',
    ...address,
  },
  addressKanji: null,
  addressKana: null,
  livemode: true,
  metadata: {},
})
const stored = (id: string, country: string) => ({ id, displayName: id, address: { country } })

type Page = { data: LoadedLocation[]; hasMore: boolean }
type Options = { pages?: (Page | undefined)[]; loaded?: LoadedLocation[]; created?: LoadedLocation }

/**
 * The pending record belongs to one setUp, so attempts made through the same resolve share it, as
 * the last test needs.
 */
function setUp({ pages = [{ data: [], hasMore: false }], loaded = [], created }: Options = {}) {
  const pending: { current: PendingLocation | null } = { current: null }
  let isCurrent = true
  const create = jest.fn(async () => created ?? location('new'))
  // A copy, so taking pages off the front leaves the test's own list alone. Once it is empty,
  // loadPage gives undefined, which stands for a failed load.
  const remaining = [...pages]
  const loadPage = jest.fn(async (_startingAfter?: string) => remaining.shift())
  const resolve = async (of = account) => {
    const guard = {
      scopeKey: 'acct_1:live',
      // Read at the time of the call, so leave and comeBack also affect an attempt that is already
      // running.
      isCurrent: () => isCurrent,
      assertCurrent: () => {
        if (!isCurrent) throw new TapToPayConnectionSupersededError()
      },
    }
    const intl = { formatMessage: ({ defaultMessage }: { defaultMessage: string }) => defaultMessage }
    const services = { intl, getLoaded: () => loaded, loadPage, create, pending } as never
    return (await tapToPayLocationResolution(of, false, guard, services)).location.id
  }
  return { resolve, create, loadPage, leave: () => (isCurrent = false), comeBack: () => (isCurrent = true) }
}

// The tests share one account, so a location left in storage would decide the next test.
beforeEach(async () => {
  await AsyncStorage.clear()
  for (const level of ['info', 'warn'] as const) jest.spyOn(AppLogger, level).mockImplementation()
})

// A stored location in Germany is used although no page lists it. The last row shows that a loaded
// location overrules the stored copy: "old" is stored under DE, but is loaded with FR and so gives
// way to "mine".
test.each<[string, string, Options, string]>([
  ['in the business country', 'DE', {}, 'old'],
  ['in another country', 'FR', { pages: [{ data: [location('mine')], hasMore: false }] }, 'mine'],
  [
    'that has moved to another country since',
    'DE',
    {
      loaded: [location('old', { country: 'FR' })],
      pages: [{ data: [location('old', { country: 'FR' }), location('mine')], hasMore: false }],
    },
    'mine',
  ],
])('with a stored location %s', async (_where, country, options, expected) => {
  await storeLocation('acct_1', false, stored('old', country))
  expect(await setUp(options).resolve()).toBe(expected)
  expect(await getStoredLocation('acct_1', false)).toMatchObject({ id: expected })
})

// "other" is in the right country but its street differs in case, so it is no more than a second
// choice, and the search goes on to the next page. That page is asked for with "far", the last id
// of the first one.
test('the business address is preferred to another in its country, on any page', async () => {
  const { resolve, loadPage } = setUp({
    pages: [
      {
        data: [location('other', { line1: '1 main st' }), location('far', { country: 'FR' })],
        hasMore: true,
      },
      { data: [location('mine')], hasMore: false },
    ],
  })
  expect(await resolve()).toBe('mine')
  expect(loadPage.mock.calls).toEqual([[undefined], ['far']])
})

// A list that could not be read to its end may hide a suitable location, so the attempt fails and
// must not create another. In the last case the second page ends with "a" again, and following it
// would never finish.
test.each<[string, (Page | undefined)[]]>([
  ['Failed to load Kiosko locations', [undefined]],
  ['Kiosko location pagination returned an empty page', [{ data: [], hasMore: true }]],
  [
    'Kiosko location pagination did not advance',
    [
      { data: [location('a')], hasMore: true },
      { data: [location('a')], hasMore: true },
    ],
  ],
])('%s', async (message, pages) => {
  const { resolve, create } = setUp({ pages })
  await expect(resolve()).rejects.toThrow(message)
  expect(create).not.toHaveBeenCalled()
})

const at = (address: Partial<ReaderAccount['address']>) => ({
  ...account,
  address: { ...account.address, ...address },
})

test.each([
  ['without a street', at({ line1: null })],
  ['in Mexico', at({ country: 'MX' })],
])('a business %s must add its address, and the old one is forgotten', async (_where, business) => {
  // Stored under FR, it fits neither business, and it must be gone even though the attempt ends in
  // an error.
  await storeLocation('acct_1', false, stored('old', 'FR'))
  const { resolve, create } = setUp()
  await expect(resolve(business)).rejects.toMatchObject({ name: 'TapToPayNoLocationError' })
  expect(create).not.toHaveBeenCalled()
  expect(await getStoredLocation('acct_1', false)).toBeNull()
})

// The created location is given the country JP as well, because one in a different country from
// the business is refused.
test('a Japanese address is sent as such', async () => {
  const { resolve, create } = setUp({ created: location('new', { country: 'JP' }) })
  expect(await resolve(at({ country: 'JP' }))).toBe('new')
  expect(create).toHaveBeenCalledWith({
    display_name: 'Bakery',
    address_kanji: expect.objectContaining({ country: 'JP', line1: '1 Main St' }),
  })
})

test('a location created in another country is refused', async () => {
  const { resolve } = setUp({ created: location('new', { country: 'FR' }) })
  await expect(resolve()).rejects.toThrow('Failed to create location: Location country is incompatible')
  // The refused location must not be stored, or the next attempt would start from it.
  expect(await getStoredLocation('acct_1', false)).toBeNull()
})

// Both attempts read the list once and find it empty, hence the two pages.
test('an attempt that was superseded after creating a location leaves it to the next one', async () => {
  const { resolve, create, leave, comeBack } = setUp({ pages: Array(2).fill({ data: [], hasMore: false }) })
  // Leaves while the location is being created, so the attempt is found to be superseded when the
  // location already exists.
  create.mockImplementationOnce(async () => {
    leave()
    return location('new')
  })
  await expect(resolve()).rejects.toThrow(TapToPayConnectionSupersededError)
  comeBack()
  expect(await resolve()).toBe('new')
  // The count is what proves the reuse, since a second call to create would also return a location
  // named "new".
  expect(create).toHaveBeenCalledTimes(1)
})
