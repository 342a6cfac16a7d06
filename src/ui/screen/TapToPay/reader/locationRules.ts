/*
 * Compares Kiosko locations with the business address and converts a chosen one to the form that
 * is stored. Countries pass through normalizeCountry before they are compared, so "de" and "DE"
 * are the same; the other address parts must be identical.
 */
import type { SessionInfo } from '@/session/records/SessionInfo'
import type { StoredLocation } from './storedLocation'
import type { KioskoLocationsQuery } from './useKioskoLocationsQuery.generated'

export type LoadedLocation = NonNullable<KioskoLocationsQuery['v1KioskoLocations']>['data'][number]
export type ReaderAccount = Pick<SessionInfo['account'], 'token' | 'nickname' | 'address'>

export const getScopeKey = (accountToken: string, testMode: boolean) =>
  `${accountToken}:${testMode ? 'test' : 'live'}`

/**
 * Gives undefined for null, empty or blank input, so callers have a single value to test for a
 * missing country.
 */
export const normalizeCountry = (country?: string | null): string | undefined =>
  country?.trim().toUpperCase() || undefined

type WithCountry = Pick<LoadedLocation, 'address'> & Partial<LoadedLocation>

/**
 * An empty or missing country in the plain address falls through to the kanji address and then to
 * the kana one.
 */
export const getLocationCountry = ({ address, addressKanji, addressKana }: WithCountry) =>
  normalizeCountry(address?.country || addressKanji?.country || addressKana?.country)

/** The location at the business address, or else one in its country. */
export function findMatchingLocation(
  locations: readonly LoadedLocation[],
  { address: business }: Pick<ReaderAccount, 'address'>,
): LoadedLocation | null {
  const country = normalizeCountry(business?.country)
  const possible = country ? locations.filter((each) => getLocationCountry(each) === country) : locations
  const isBusinessAddress = ({ address }: LoadedLocation) =>
    address?.city === business?.city &&
    address?.line1 === business?.line1 &&
    address?.postalCode === business?.postal_code
  // Without a business country no address is compared and the first location is taken. With one, a
  // location at "1 main st" does not match "1 Main St", but can still be returned as the first in
  // that country.
  return (country && possible.find(isBusinessAddress)) || possible[0] || null
}

export function toStoredLocation(
  location: Pick<LoadedLocation, 'id' | 'displayName'> & WithCountry,
  fallbackCountry: string,
): StoredLocation {
  const { city, line1, line2, postalCode, state } = location.address ?? {}
  // The stored form requires a country, so the caller's fallback fills in when the location names
  // none.
  const country = getLocationCountry(location) ?? fallbackCountry
  return {
    id: location.id,
    displayName: location.displayName ?? '',
    address: {
      city: city ?? undefined,
      line1: line1 ?? undefined,
      line2: line2 ?? undefined,
      postalCode: postalCode ?? undefined,
      state: state ?? undefined,
      country,
    },
  }
}
