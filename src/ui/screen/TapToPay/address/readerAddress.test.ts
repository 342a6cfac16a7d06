/*
 * Checks the rules of the address form without rendering it: what is sent for a country, when an
 * address is complete, and how a stored address fills the form again.
 */
import { type AddressFields, isCompleteAddress, startAddressForm, toAddressInput } from './readerAddress'

/**
 * Starts from a blank form, so a case lists just the fields it cares about.
 */
const form = (country: string, fields: Partial<AddressFields>) => {
  const empty = startAddressForm({}, country)
  return { ...empty, fields: { ...empty.fields, ...fields } }
}

/**
 * The spaces around the street check that the text is trimmed before it is sent.
 */
const street = { line1: ' 1 Main St ', city: 'Austin' }

test.each<[string, Partial<AddressFields>, object]>([
  ['US', { ...street, line2: '  ' }, { address: { line1: '1 Main St', city: 'Austin' } }],
  ['MX', { ...street, line2: '2' }, { address: { line1: '1 Main St, 2', city: 'Austin' } }],
  ['MX', { neighborhood: 'Roma' }, { address: { line2: 'Roma' } }],
  ['US', { line1: '٣', zipCode: '٧٣٣٠١' }, { address: { line1: '٣', postal_code: '73301' } }],
  [
    'JP',
    { ...street, blockNumber: '1-1', buildingNameKanji: '塔', postalCode: '100' },
    { address_kanji: { line1: '1-1', line2: '塔', postal_code: '100' } },
  ],
])('an address in %s with %j', (country, fields, expected) => {
  // Each expected object has one key, address or address_kanji. The country is added here so that
  // the cases need not repeat it.
  const [[name, address] = []] = Object.entries(expected)
  // toEqual ignores properties that are undefined, which is how empty fields appear in the result.
  expect(toAddressInput(form(country, fields))).toEqual({ [`${name}`]: { ...address, country } })
})

// The third case fails for the neighborhood alone, and the fifth because a street of one space
// counts as empty.
test.each<[string, Partial<AddressFields>, boolean]>([
  ['US', street, false],
  ['US', { ...street, state: 'TX', zipCode: '73301' }, true],
  ['MX', { ...street, state: 'CMX', zipCode: '06700' }, false],
  ['DE', street, true],
  ['DE', { line1: ' ', city: 'Berlin' }, false],
  ['JP', { postalCode: '100', blockNumber: '1-1' }, true],
  ['', street, false],
])('in %j, %j can be saved: %s', (country, fields, isComplete) => {
  expect(isCompleteAddress(form(country, fields))).toBe(isComplete)
})

test('a stored address is edited as it was entered, unless the business has moved to another country', () => {
  const address = { line1: '1 Main St', line2: 'Roma', city: 'CDMX', postalCode: '06700', country: 'MX' }
  // Mexico's second stored line is the neighborhood, so it must not come back as the floor.
  expect(startAddressForm({ address }, 'MX').fields).toMatchObject({ neighborhood: 'Roma', line2: '' })
  expect(startAddressForm({ address }, undefined).country).toBe('MX')
  // The stored address is Mexican and the business is in the US, so nothing of it is kept.
  expect(startAddressForm({ address }, 'US')).toEqual(form('US', {}))
})
