/*
 * Pins down when a recipient must give more details, how a feature's status reads, and where a
 * legal entity's name, phone, address and birth date come from. Most cases are table rows fed to
 * one shared body, so a new case is usually a new row. The small builders fill in just what the
 * rules read, which keeps the difference between two rows visible.
 */
import { checkIsRecipientKycRequired, type KycRequirements } from './eligibility'
import {
  type LegalEntity,
  getRecipientAddress,
  getRecipientDOB,
  getRecipientLegalEntityName,
  getRecipientPhoneNumber,
} from './legalEntity'
import {
  getSupportedFeatures,
  hasOtherRequestedFeatures,
  parseFeatureStatus,
  type RecipientFeature,
} from './recipientFeatures'

type Destination = NonNullable<NonNullable<KycRequirements['v2ListPayoutMethods']>['data']>[number]

const bankIn = (country: string): Destination => ({ type: 'bank_account', bankAccount: { country } })
/**
 * Waits on the user unless a row names another party, as the last row of the table does.
 */
const due = (status: string, awaiting_action_from = 'user') => ({
  description: 'representative_dob',
  awaiting_action_from,
  deadline: { status },
})

// The tuple ends in a rest element, so a row may have no requirements. The US-to-US bank rows
// isolate their effect: with none the answer is false, currently_due or deadline_past_due makes it
// true, and eventually_due, or a requirement that awaits someone other than the user, leaves it
// false.
test.each<[boolean, Destination[], string | undefined, ...ReturnType<typeof due>[]]>([
  [false, [bankIn('US')], 'US'],
  [true, [bankIn('CA')], 'US'],
  [false, [bankIn('DE')], 'FR'],
  [true, [bankIn('PL')], 'FR'],
  [true, [], 'US'],
  [true, [bankIn('US')], undefined],
  [false, [{ type: 'network_business_profile_wallet' }], undefined],
  [true, [{ type: 'card', card: null }], 'US'],
  [false, [{ type: 'card', card: {} }], 'US'],
  [false, [{ type: 'apple_pay', applePay: {} }], 'US'],
  [false, [{ type: 'link' }], 'US'],
  [true, [bankIn('US')], 'US', due('currently_due')],
  [true, [bankIn('US')], 'US', due('deadline_past_due')],
  [false, [bankIn('US')], 'US', due('eventually_due')],
  [false, [bankIn('US')], 'US', due('currently_due', 'zorvak')],
])('details are needed: %j for a recipient with %j in %s', (isNeeded, data, country, ...requirements) => {
  const account = { legal_entity_data: { country }, requirements }
  const answer = { v2ListPayoutMethods: { data }, v2RoutingRetrieveAccount: account }
  expect(checkIsRecipientKycRequired(answer)).toBe(isNeeded)
})

test('without an answer, details are needed', () => {
  expect(checkIsRecipientKycRequired(undefined)).toBe(true)
})

const feature = (status: string, ...details: string[]): RecipientFeature => ({
  requested: true,
  status,
  status_details: details.map((detail) => {
    // 'a/b' becomes code 'a' and resolution 'b'. The defaults keep both fields strings when the
    // slash is left out.
    const [code = '', resolution = ''] = detail.split('/')
    return { code, resolution }
  }),
})

// In the RESTRICTED row the past-due detail is listed first, yet restricted_other wins because
// parseFeatureStatus looks for it first. A requested of null still reads as READY, since the check
// is for false alone.
test.each([
  [undefined, 'NOT_ENABLED'],
  [{ ...feature('active'), requested: false }, 'NOT_ENABLED'],
  [{ ...feature('active'), requested: null }, 'READY'],
  [feature('unsupported'), 'UNSUPPORTED'],
  [
    feature('restricted', 'requirements_past_due/provide_info', 'restricted_other/contact_zorvak'),
    'RESTRICTED',
  ],
  [feature('restricted', 'requirements_past_due/provide_info'), 'INFORMATION_NEEDED'],
  [feature('restricted', 'requirements_past_due/contact_zorvak'), null],
  [feature('pending', 'requirements_pending_verification/no_resolution'), 'PENDING'],
  [feature('pending'), null],
  [feature('rejected'), null],
])('the feature %j is %s', (given, status) => {
  expect(parseFeatureStatus(given)).toBe(status)
})

test('a feature counts when it is both requested and possible', () => {
  const asked = feature('pending')
  const none = {
    local: null,
    wire: null,
    instant: null,
    rtp: null,
    sepa_instant: null,
    npp: null,
    fast: null,
    eft: null,
  }
  // A requested and supportable instant is enough for local. Wire is requested but not
  // supportable, and crypto_wallets is supportable but absent here, so both come out false.
  const features = {
    bank_accounts: { ...none, instant: asked, wire: asked },
    cards: asked,
    pix: null,
    link: null,
  }
  const account = {
    configuration: {
      supportable_features: { recipient_data: ['bank_accounts_instant', 'cards', 'crypto_wallets'] },
      recipient_data: { default_outbound_destination: null, features },
    },
  }
  expect(getSupportedFeatures(account)).toEqual({
    local: true,
    wire: false,
    cards: true,
    crypto_wallets: false,
  })
  expect(getSupportedFeatures(null)).toEqual({
    local: false,
    wire: false,
    cards: false,
    crypto_wallets: false,
  })
  // The search goes down into the bank_accounts group, where instant and wire are requested. Once
  // that group holds only nulls, cards is the sole request left, and it is skipped by its key.
  expect(hasOtherRequestedFeatures('cards', features)).toBe(true)
  expect(hasOtherRequestedFeatures('cards', { ...features, bank_accounts: none })).toBe(false)
})

const inKana = { script_names: { kana: { given_name: 'エイダ' } } }

// An empty company name falls through to the script names. A company with no name at all gives
// null, whereas a missing entity gives an empty string.
test.each<[LegalEntity | null, string | null]>([
  [{ business_type: 'company', name: 'Ada Ltd' }, 'Ada Ltd'],
  [{ business_type: 'company', name: '', script_names: { kanji: { registered_name: '愛田' } } }, '愛田'],
  [{ business_type: 'company' }, null],
  [{ business_type: 'individual', representative: { given_name: 'Ada', surname: 'Byron' } }, 'Ada Byron'],
  [{ representative: inKana }, 'エイダ'],
  [null, ''],
])('%j is called "%s"', (entity, name) => {
  expect(getRecipientLegalEntityName(entity)).toBe(name)
})

// The two sets of details differ, so each result shows which one was read. Without a business_type
// the representative's is used.
test('a company answers for itself, a person through their own details', () => {
  const entity: LegalEntity = {
    phone: '+1 1',
    address: { line1: '1 Main St' },
    representative: {
      phone: '+1 2',
      address: { line1: '2 Side St', line2: '', city: 'Reno', state: 'NV', postal_code: '89501' },
      dob: { day: 2, month: 1, year: 1990 },
    },
  }
  const company = { ...entity, business_type: 'company' }
  expect([getRecipientPhoneNumber(company), getRecipientAddress(company), getRecipientDOB(company)]).toEqual([
    '+1 1',
    '1 Main St',
    undefined,
  ])
  expect([getRecipientPhoneNumber(entity), getRecipientAddress(entity), getRecipientDOB(entity)]).toEqual([
    '+1 2',
    '2 Side St, Reno, NV 89501',
    'January 2, 1990',
  ])
  expect(getRecipientAddress({ representative: { address: { line1: '', city: 'Reno' } } })).toBeNull()
})
