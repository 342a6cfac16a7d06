/*
 * Holds the rules that tie a country to its address fields, without any React. startAddressForm
 * turns a stored location into form state, getAddressRows says which fields to draw,
 * isCompleteAddress and isInBusinessCountry decide whether it may be saved, and toAddressInput
 * builds the request. Reading and writing mirror each other: a stored address has two lines, and
 * their meaning depends on the country. A change to one direction needs the same change in the
 * other.
 */
import type { OpenapiPostV1KioskoLocationsInput } from '@contracts/v1.generated'
import { toLatinDigits } from '@/utils/digits'
import { normalizeCountry } from '../reader/locationRules'
import type { StoredLocation } from '../reader/storedLocation'

export type AddressFields = {
  line1: string
  line2: string
  city: string
  state: string
  zipCode: string
  neighborhood: string
  /** These three only in Japan. */
  blockNumber: string
  buildingNameKanji: string
  postalCode: string
}
export type AddressField = keyof AddressFields

export type AddressForm = {
  /** Upper case; empty until one is chosen. */
  country: string
  /**
   * Holds a string for every field, whether or not the country uses it.
   */
  fields: AddressFields
}

const countriesWithNeighborhood = ['MX']
/** Their addresses are incomplete without a state and a postal code. */
const countriesWithState = ['AU', 'CA', 'MX', 'US']

/** The fields that a country's addresses have, row by row. */
export function getAddressRows(country: string): AddressField[][] {
  if (country === 'JP') return [['postalCode'], ['blockNumber'], ['buildingNameKanji']]
  const neighborhood: AddressField[][] = countriesWithNeighborhood.includes(country) ? [['neighborhood']] : []
  return [['line1'], ['line2'], ...neighborhood, ['city'], ['state', 'zipCode']]
}

/**
 * Each field named here must also be in getAddressRows for that country, or the form could never
 * be completed. The floor and the building name are optional.
 */
function getRequiredFields(country: string): AddressField[] {
  if (country === 'JP') return ['postalCode', 'blockNumber']
  return [
    'line1',
    'city',
    ...(countriesWithNeighborhood.includes(country) ? (['neighborhood'] as const) : []),
    ...(countriesWithState.includes(country) ? (['state', 'zipCode'] as const) : []),
  ]
}

/**
 * Shared by all blank forms, so it must be copied and not changed in place.
 */
const noFields: AddressFields = {
  line1: '',
  line2: '',
  city: '',
  state: '',
  zipCode: '',
  neighborhood: '',
  blockNumber: '',
  buildingNameKanji: '',
  postalCode: '',
}

/** Starts in the business's country: readers cannot connect in any other. */
export function startAddressForm(
  { address }: Partial<StoredLocation>,
  businessCountry: string | undefined,
): AddressForm {
  const storedCountry = normalizeCountry(address?.country)
  // The business's country wins over the stored one, and the empty string stands for no choice
  // yet.
  const country = businessCountry ?? storedCountry ?? ''
  // An address from another country is dropped whole, since its lines could mean something else
  // here.
  if (!address || country !== storedCountry) return { country, fields: noFields }
  const line1 = address.line1 ?? ''
  const line2 = address.line2 ?? ''
  const postalCode = address.postalCode ?? ''
  if (country === 'JP') {
    return { country, fields: { ...noFields, postalCode, blockNumber: line1, buildingNameKanji: line2 } }
  }
  // In such a country the floor was joined to the street when it was sent. Editing "1 Main St, 2"
  // therefore shows all of it as line1 and leaves line2 empty.
  const hasNeighborhood = countriesWithNeighborhood.includes(country)
  return {
    country,
    fields: {
      ...noFields,
      line1,
      ...(hasNeighborhood ? { neighborhood: line2 } : { line2 }),
      city: address.city ?? '',
      state: address.state ?? '',
      zipCode: postalCode,
    },
  }
}

export const isInBusinessCountry = ({ country }: AddressForm, businessCountry: string | undefined) =>
  !businessCountry || country === businessCountry

/**
 * The check for a country comes first: without it, an unchosen country would need just a street
 * and a city.
 */
export const isCompleteAddress = ({ country, fields }: AddressForm) =>
  country !== '' && getRequiredFields(country).every((field) => fields[field].trim() !== '')

/** Empty fields are left out. */
export function toAddressInput({
  country,
  fields,
}: AddressForm): Pick<OpenapiPostV1KioskoLocationsInput, 'address' | 'address_kanji'> {
  // Text of spaces alone becomes undefined, the same as an empty field.
  const text = (field: AddressField) => fields[field].trim() || undefined
  // Only the postal code has its digits converted: "٧٣٣٠١" is sent as "73301", while a street
  // number stays as typed.
  const postalCode = toLatinDigits(text(country === 'JP' ? 'postalCode' : 'zipCode') ?? '') || undefined
  if (country === 'JP') {
    return {
      address_kanji: {
        line1: text('blockNumber'),
        line2: text('buildingNameKanji'),
        postal_code: postalCode,
        country,
      },
    }
  }
  const street = text('line1')
  const floor = text('line2')
  // The request has two lines for three fields. Street "1 Main St" and floor "2" become "1 Main
  // St, 2", which frees the second line for the neighborhood; with one of them missing there is no
  // comma.
  const lines = countriesWithNeighborhood.includes(country)
    ? { line1: [street, floor].filter(Boolean).join(', ') || undefined, line2: text('neighborhood') }
    : { line1: street, line2: floor }
  return {
    address: { ...lines, city: text('city'), state: text('state'), postal_code: postalCode, country },
  }
}
