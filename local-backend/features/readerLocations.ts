/*
 * Keeps the places where a business reads cards and hands out connection tokens for its readers.
 * Locations live in the ledger's state, and the handlers change the stored objects directly. Both
 * creating and updating pass addresses through readAddress, which checks them and decides which of
 * the two address fields they fill.
 */
import type {
  OpenapiAddressApiResourceKiosko as Address,
  OpenapiKioskoAddressInput as AddressInput,
  OpenapiKioskoLocationLocation as Location,
} from '@contracts/v1.generated'
import { lendCaller } from '../api/caller'
import { type Feature, get, post } from '../api/endpoints'
import { invalidParameter, missing } from '../api/errors'
import { pageAfter } from '../api/lists'
import { type Ledger, newId, stateOf } from '../ledger/ledger'

/** Newest first. */
const locationsOf = (ledger: Ledger) => stateOf(ledger, 'readerLocations', (): Location[] => [])

/** Where a business reads cards, and the tokens with which its readers sign in. */
export const readerLocations: Feature = {
  rest: [
    post('/v1/kiosko/connection_tokens', (_input, caller) => ({
      __typename: 'OpenapiKioskoConnectionToken',
      object: 'kiosko.connection_token',
      secret: lendCaller(caller, newId('kst')),
    })),
    get('/v1/kiosko/locations', (input, { ledger }) => {
      const { page, has_more } = pageAfter(locationsOf(ledger), input)
      return { __typename: 'OpenapiGetV1KioskoLocations', data: page, has_more }
    }),
    post('/v1/kiosko/locations', (input, { ledger, testMode }) => {
      const location: Location = {
        __typename: 'OpenapiKioskoLocationLocation',
        id: newId('kml'),
        object: 'kiosko.location',
        display_name: input.display_name,
        ...readAddress(input),
        address_kana: null,
        livemode: !testMode,
        metadata: {},
      }
      // Added at the front to keep the order of locationsOf. An invalid address has already thrown
      // above, so it is never stored.
      locationsOf(ledger).unshift(location)
      return location
    }),
    post('/v1/kiosko/locations/:location', (input, { ledger }) => {
      const location = locationsOf(ledger).find(({ id }) => id === input.location)
      if (!location) throw missing('location')
      // Object.assign skips empty sources, so a field that was not sent stays as it was. The
      // arguments are evaluated first, so a bad address throws before the name changes. An address
      // is replaced whole: leaving out line2 clears it.
      return Object.assign(
        location,
        input.display_name && { display_name: input.display_name },
        (input.address || input.address_kanji) && readAddress(input),
      )
    }),
  ],
}

type Addresses = { address?: AddressInput | null; address_kanji?: AddressInput | null }

function readAddress({ address, address_kanji: kanji }: Addresses) {
  const given = address ?? kanji
  if (!given?.line1) throw invalidParameter('Missing required parameter: address[line1].')
  // Checks the form only: "JP" passes and "jp" does not.
  if (!/^[A-Z]{2}$/.test(given.country)) throw invalidParameter('Invalid address[country].')
  const { line1, line2 = null, city = null, state = null, postal_code = null, country } = given
  const record: Address = {
    __typename: 'OpenapiAddressApiResourceKiosko',
    id: null,
    line1,
    line2,
    city,
    state,
    postal_code,
    country,
  }
  if (address) return { address: record, address_kanji: null }
  // With only a kanji address, the plain one is still an object, but its fields are null.
  const empty = { line1: null, line2: null, city: null, state: null, postal_code: null, country: null }
  return { address: { ...record, ...empty }, address_kanji: record }
}
