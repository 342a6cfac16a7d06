/*
 * Settles which Kiosko location a reader connection uses and remembers it on the phone. The stored
 * location is tried first, then the full list from the server, and last a creation request built
 * from the account's address. The guard is checked after the awaited steps, so an attempt that has
 * been replaced ends with a superseded error instead of continuing. The scope key returned with
 * the location lets the caller verify that it belongs to the current account and mode.
 */
import { canonicalStringify } from '@apollo/client/utilities'
import type { OpenapiPostV1KioskoLocationsInput } from '@contracts/v1.generated'
import { AppLogger } from '@/observability/AppLogger'
import { getDeviceCountryCode } from '@/platform/deviceFacts'
import type { IntlObject } from '@wisp/intl'
import { isTapToPayConnectionSupersededError, TapToPayConnectionSupersededError } from '../readerErrors'
import {
  findMatchingLocation,
  getLocationCountry,
  getScopeKey,
  type LoadedLocation,
  normalizeCountry,
  type ReaderAccount,
  toStoredLocation,
} from './locationRules'
import type { AttemptGuard } from './ReaderCoordinator'
import { readerMessages } from './readerMessages'
import { clearStoredLocation, getStoredLocation, type StoredLocation, storeLocation } from './storedLocation'

/** The reader cannot connect until the user adds a business address. Its message is for the user. */
export class TapToPayNoLocationError extends Error {
  override readonly name = 'TapToPayNoLocationError'
}

export type ResolvedLocation = { scopeKey: string; location: StoredLocation }

/** Created on the server, but not yet stored: the next attempt must not create it again. */
export type PendingLocation = ResolvedLocation & { payloadKey: string }

type LocationsPage = { data: LoadedLocation[]; hasMore: boolean }

export type LocationServices = {
  intl: Pick<IntlObject, 'formatMessage'>
  /** The locations that the screen has loaded so far. */
  getLoaded: () => readonly LoadedLocation[]
  /** The first page, or the one after that id. Undefined when it cannot be loaded. */
  loadPage: (startingAfter?: string) => Promise<LocationsPage | undefined>
  create: (
    input: OpenapiPostV1KioskoLocationsInput,
  ) => Promise<(Pick<LoadedLocation, 'id' | 'displayName' | 'address'> & Partial<LoadedLocation>) | undefined>
  /**
   * Owned by the caller, so it survives a failed attempt. createAtBusiness fills it and
   * findOrCreate empties it once the location is stored.
   */
  pending: { current: PendingLocation | null }
}

/**
 * Checks the shape at run time, since hasMore and the ids steer the paging loop. One entry without
 * a non-empty string id or an address object rejects the whole page; an empty data array passes.
 */
const isPage = (page?: LocationsPage): page is LocationsPage =>
  Array.isArray(page?.data) &&
  typeof page.hasMore === 'boolean' &&
  page.data.every(({ id, address }) => id && typeof id === 'string' && typeof address === 'object' && address)

/**
 * Follows the pages until hasMore is false and returns each id once, in the order first seen. A
 * failed page throws instead of giving a partial list, because findOrCreate would take a missing
 * match as a reason to create a location.
 */
async function loadAllLocations(loadPage: LocationServices['loadPage'], { assertCurrent }: AttemptGuard) {
  const locations = new Map<string, LoadedLocation>()
  const cursors = new Set<string>()
  let cursor: string | undefined
  for (;;) {
    const page = await loadPage(cursor)
    assertCurrent()
    if (!isPage(page)) throw new Error('Failed to load Kiosko locations')
    for (const location of page.data) if (!locations.has(location.id)) locations.set(location.id, location)
    if (!page.hasMore) return [...locations.values()]
    // The last id of this page starts the next one: ids a, b, c with hasMore true lead to
    // loadPage('c').
    cursor = page.data.at(-1)?.id
    if (!cursor) throw new Error('Kiosko location pagination returned an empty page')
    // A repeated cursor means that the pages go round in a circle, and the loop would not end.
    if (cursors.has(cursor)) throw new Error('Kiosko location pagination did not advance')
    cursors.add(cursor)
  }
}

/**
 * Where the reader connects: the place remembered on the phone, else one of the business's locations, else a new one at
 * the business address.
 */
export async function tapToPayLocationResolution(
  account: ReaderAccount,
  testMode: boolean,
  guard: AttemptGuard,
  services: LocationServices,
): Promise<ResolvedLocation> {
  try {
    const scopeKey = getScopeKey(account.token, testMode)
    return { scopeKey, location: await findOrCreate(account, testMode, scopeKey, guard, services) }
  } catch (error) {
    if (isTapToPayConnectionSupersededError(error)) throw error
    // Any other failure of an outdated attempt also becomes a superseded error, so it is not
    // logged as a real one.
    if (!guard.isCurrent()) throw new TapToPayConnectionSupersededError()
    AppLogger.warn('Error getting/creating location', error)
    throw error
  }
}

async function findOrCreate(
  account: ReaderAccount,
  testMode: boolean,
  scopeKey: string,
  guard: AttemptGuard,
  services: LocationServices,
): Promise<StoredLocation> {
  const { assertCurrent } = guard
  const business = normalizeCountry(account.address?.country)
  // An unknown business country accepts everything, a known one rejects a missing country. With
  // business 'US', 'US' passes while 'CA' and undefined do not.
  const isInCountry = (country?: string) => !business || country === business

  const stored = await getStoredLocation(account.token, testMode)
  assertCurrent()
  const listed = services.getLoaded().find(({ id }) => id === stored?.id)
  const listedCountry = listed && getLocationCountry(listed)
  // The copy on the phone can be outdated: a loaded entry with the same id but another country
  // overrules it. Without such an entry, or if that entry has no country, the stored one is
  // enough.
  if (
    stored &&
    isInCountry(normalizeCountry(stored.address.country)) &&
    (!listedCountry || isInCountry(listedCountry))
  ) {
    AppLogger.info('Using stored location', { id: stored.id })
    return stored
  }

  const locations = await loadAllLocations(services.loadPage, guard)
  // The stored id keeps priority over a match on the account, provided that its country on the
  // server fits.
  const chosen =
    locations.find((each) => each.id === stored?.id && isInCountry(getLocationCountry(each))) ??
    findMatchingLocation(locations, account)
  if (chosen) {
    const location = toStoredLocation(chosen, business ?? getDeviceCountryCode() ?? '')
    await storeLocation(account.token, testMode, location)
    assertCurrent()
    AppLogger.info('Found matching location', { id: location.id })
    return location
  }

  const country = business ?? getDeviceCountryCode() ?? ''
  const block = async (reason: 'noBusinessAddress' | 'mxLocationNeedsNeighborhood') => {
    // Otherwise the next attempt would use the location of an old address.
    if (stored) await clearStoredLocation(account.token, testMode)
    assertCurrent()
    return new TapToPayNoLocationError(services.intl.formatMessage(readerMessages[reason]))
  }
  if (!account.address?.line1) throw await block('noBusinessAddress')
  // The payload built in createAtBusiness has no neighborhood field, so this country stops before
  // a request is sent.
  if (country === 'MX') throw await block('mxLocationNeedsNeighborhood')

  const location = await createAtBusiness(account, country, scopeKey, guard, services)
  await storeLocation(account.token, testMode, location)
  // Cleared only after storing succeeded: if storeLocation throws, the entry remains and can
  // replace a second creation.
  services.pending.current = null
  assertCurrent()
  return location
}

async function createAtBusiness(
  { nickname, address }: ReaderAccount,
  country: string,
  scopeKey: string,
  { assertCurrent }: AttemptGuard,
  { intl, create, pending }: LocationServices,
): Promise<StoredLocation> {
  const { line1, line2, city, state, postal_code } = address ?? {}
  const input = {
    display_name: nickname || intl.formatMessage(readerMessages.defaultLocationName),
    [country === 'JP' ? 'address_kanji' : 'address']: { line1, line2, city, state, postal_code, country },
  }
  // The canonical form sorts object keys, so equal inputs give equal strings. An edited address or
  // nickname changes the string and leads to a new creation.
  const payloadKey = canonicalStringify(input)
  const known = pending.current
  if (known?.scopeKey === scopeKey && known.payloadKey === payloadKey) return known.location

  const created = await create(input)
  if (!created) {
    assertCurrent()
    throw new Error('Failed to create location: No data returned')
  }
  const createdCountry = getLocationCountry(created)
  // Rejected before it reaches pending, so a later attempt cannot pick it up. A response without a
  // country is accepted.
  if (createdCountry && createdCountry !== country) {
    throw new Error('Failed to create location: Location country is incompatible')
  }
  const location = toStoredLocation(created, country)
  // Before the check: a superseded attempt has created it all the same.
  pending.current = { scopeKey, payloadKey, location }
  assertCurrent()
  AppLogger.info('Created new location', { id: location.id })
  return location
}
