/*
 * Checks the validation of the form, the conversions of drafts and the search for an existing
 * cardholder by calling the functions directly, without rendering. The tables start from a valid
 * form or a known cardholder and change only what a case is about, so an expected result can be
 * traced to that change.
 */
import { createTestIntl } from '@wisp/intl/createTestIntl'
import {
  blankAddress,
  type CardholderDraft,
  type CardholderFormValues,
  type CardholderSummary,
} from '../createCard/cardFormRecords'
import { draftFromExistingCardholder, draftFromFormValues, formValuesFromDraft } from './cardholderDraft'
import { noTermsAccepted } from './cardholderTerms'
import {
  type CardholderValidationOptions,
  validateBillingAddress,
  validateCardholder,
} from './cardholderValidation'
import { resolveExistingCardholder } from './resolveExistingCardholder'

/**
 * The cases compare the finished messages, so the validation needs a working intl object.
 */
const intl = createTestIntl()
/** In the device's time zone, like the check. */
function dateIn(days: number): string {
  // Months count from 0, hence the added 1, and setDate rolls over the ends of months. The parts
  // are not padded, which the check accepts, as it does "1990-7-4" below.
  const date = new Date()
  date.setDate(date.getDate() + days)
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('-')
}
/**
 * Passes without options, as the first case shows. Its names hold an accent, a space, an
 * apostrophe and a hyphen, so these are proven to be allowed.
 */
const valid: CardholderFormValues = {
  cardholderFirstName: 'Zoë Anne',
  cardholderLastName: "O'Neil-Smith",
  cardholderName: "Zoë O'Neil",
  cardholderEmail: 'zoe@baker.test',
  cardholderPhone: '+12125550123',
  cardholderDateOfBirth: '1990-7-4',
  billingAddress: {
    ...blankAddress,
    address: '1 Main St',
    locality: 'New York',
    subregion: 'NY',
    postalCode: '10001',
    countryCode: 'US',
  },
  acceptedTerms: true,
}
/**
 * Besides the phone, this empties the city and the postal code. The case for GB therefore reports
 * both, while those for DE expect no error in the address.
 */
const inCountry = (countryCode: string) => ({
  cardholderPhone: '',
  billingAddress: { ...blankAddress, address: '1 Main St', countryCode },
})

/**
 * Each row holds the changes to the valid form, the expected errors by field and, if needed, the
 * options. Some rows mark a limit: 24 letters and a trailing space pass as a name on the card, 25
 * letters do not; a birth date of today passes, one two days ahead does not. A blank phone passes
 * unless the options or the country ask for one.
 */
const cases: [object, Record<string, string>, CardholderValidationOptions?][] = [
  [{}, {}],
  [{ cardholderFirstName: '  ' }, { cardholderFirstName: 'Required' }],
  [
    { cardholderLastName: 'a'.repeat(201) },
    { cardholderLastName: 'Name must be at most 200 characters long' },
  ],
  [{ cardholderName: `${'a'.repeat(24)} ` }, {}],
  [{ cardholderName: 'a'.repeat(25) }, { cardholderName: 'Name must be at most 24 characters long' }],
  [
    { cardholderName: 'Łukasz', cardholderFirstName: 'R2' },
    {
      cardholderName: 'Name must not contain special characters or numbers',
      cardholderFirstName: 'Name must not contain special characters or numbers',
    },
  ],
  [{ cardholderFirstName: 'R2' }, {}, { allowRestrictedNames: true }],
  [{ cardholderEmail: ' a@b.test' }, { cardholderEmail: 'Provide a valid email address' }],
  [{ cardholderEmail: 'a@b' }, { cardholderEmail: 'Provide a valid email address' }],
  [{ cardholderPhone: '+1 212' }, { cardholderPhone: 'Provide a valid phone number' }],
  [{ cardholderPhone: ' ' }, {}],
  [{ cardholderPhone: '' }, { cardholderPhone: 'Required' }, { requirePhone: true }],
  [inCountry('DE'), { cardholderPhone: 'Phone number is required for cardholders in this country' }],
  [inCountry('DE'), {}, { requirePhone: true, canUseSCPExemption: true }],
  [{ cardholderDateOfBirth: dateIn(0) }, {}],
  ...[dateIn(2), '1999-02-30', '1899-12-31', '1990', '90-01-01'].map(
    (cardholderDateOfBirth): [object, Record<string, string>] => [
      { cardholderDateOfBirth },
      { cardholderDateOfBirth: 'Provide a valid date of birth' },
    ],
  ),
  [{ billingAddress: undefined }, { 'billingAddress.address': 'Valid address required' }],
  [
    { billingAddress: { ...valid.billingAddress, address: 'a'.repeat(51) } },
    { 'billingAddress.address': 'Street address must be 50 characters or less' },
  ],
  [
    { ...inCountry('GB'), cardholderPhone: '+442079460958' },
    {
      'billingAddress.locality': 'Valid city required',
      'billingAddress.postalCode': 'Valid postal code required',
    },
  ],
]

// The rows become objects so that the title can name their parts with $changes and $errors.
test.each(cases.map(([changes, errors, options]) => ({ changes, errors, options })))(
  'a cardholder with $changes has the errors $errors',
  ({ changes, errors, options }) => {
    // Compares the whole result, so an error that the row does not list fails the case as well.
    expect(validateCardholder(intl, { ...valid, ...changes }, options)).toEqual({
      isValid: Object.keys(errors).length === 0,
      errors,
    })
  },
)

test('a field of its own shows the first error of its address', () => {
  // The state and the postal code are blank too, yet a single text comes back: the one for the
  // city.
  const address = { ...blankAddress, address: '1 Main St', countryCode: 'US' }
  expect(validateBillingAddress(intl)(address)).toBe('Valid city required')
})

/**
 * The phone has punctuation, so a match against another way of writing it shows that only the
 * digits count. The email follows from the id, which keeps two cardholders apart unless a case
 * gives them the same one.
 */
const known = (id: string, more: Partial<CardholderSummary> = {}): CardholderSummary => ({
  id,
  name: id,
  email: `${id}@baker.test`,
  phoneNumber: '+1 (212) 555-0123',
  cardholderType: 'individual',
  billingAddress: null,
  termsAcceptance: noTermsAccepted,
  ...more,
})
const ada = known('ada')

// Each row holds the end of the title, the contact, the cardholders to search and the expected
// status. A given email rules out the phone: a new email with ada's number finds nobody. Without
// an email, "+1 212-555.0123" matches "+1 (212) 555-0123", as both have the digits 12125550123. A
// cardholder of unknown type counts as a person and makes the match ambiguous, a company does not,
// and an empty contact does not match an empty record.
test.each<[string, [email: string, phone?: string], CardholderSummary[], string]>([
  ['whatever the case and spaces of the email', [' ADA@baker.test '], [ada, known('bo')], 'unique'],
  ['not by phone if an email was given', ['new@baker.test', '+12125550123'], [ada], 'none'],
  ['by the digits of the phone without one', ['', '+1 212-555.0123'], [ada], 'unique'],
  ['without any contact', ['', ''], [known('blank', { email: '', phoneNumber: null })], 'none'],
  ['twice', [ada.email], [ada, known('ada2', { email: ada.email, cardholderType: null })], 'ambiguous'],
  [
    'among people only',
    [ada.email],
    [ada, known('co', { email: ada.email, cardholderType: 'company' })],
    'unique',
  ],
])('a cardholder is found %s', (_case, contact, cardholders, status) => {
  expect(resolveExistingCardholder(cardholders, ...contact).status).toBe(status)
})

test('a draft goes through the form unchanged, and takes the rest from its base', () => {
  // Each part of the address has its own value, so two fields swapped on the way would show.
  const base: CardholderDraft = {
    name: 'Ada Miller',
    firstName: 'Ada',
    lastName: 'Miller',
    email: 'ada@baker.test',
    phone: '+12125550123',
    dateOfBirth: { year: 1990, month: 7, day: 4 },
    billingAddress: { line1: '1', line2: '2', city: '3', state: '4', postalCode: '5', country: 'US' },
    binSponsor: 'hvt',
  }
  const values = formValuesFromDraft(base)
  expect(values).toMatchObject({ cardholderDateOfBirth: '1990-07-04', acceptedTerms: true })
  expect(draftFromFormValues(values, base)).toEqual(base)
  // Day 0 makes the date incomplete. It turns into empty text in the form and comes back as null,
  // not as the date of the base.
  const undated = formValuesFromDraft({ ...base, dateOfBirth: { year: 1990, month: 7, day: 0 } })
  expect(draftFromFormValues(undated, base)).toEqual({ ...base, dateOfBirth: null })

  // This cardholder has no last name, date of birth or address, so those three come from the base,
  // and so does the sponsor.
  const found = known('Ada M', { firstName: 'A', dateOfBirth: null })
  expect(draftFromExistingCardholder(found, base)).toEqual({
    ...base,
    name: 'Ada M',
    firstName: 'A',
    email: found.email,
    phone: found.phoneNumber,
  })
})
