/*
 * Builds account records and whole query answers for tests. Small records for the address, legal
 * entity, representative and requirements are tagged with their type names, then spread into
 * larger accounts, and answerWith wraps an account as the query result. Each layer replaces
 * top-level fields of the one below, so a nested record has to be spread again to keep its other
 * fields. The constants are built when the module loads and share nested objects, so changing one
 * in place would show up in others.
 */
import { type Overrides, withOverrides } from '../../fixtures/withOverrides'
import type {
  RecipientFeatureFragment,
  RecipientStatusFragment,
  V2AccountFragment,
  V2AddressFragment,
  V2LegalEntityFragment,
  V2RepresentativeFragment,
  V2RequirementsFragment,
} from '../documents/accountFragments.generated'
import type { GetV2AccountQuery } from '../documents/useGetV2AccountQuery.generated'
import { placeholder, withTypename } from './withTypename'

/**
 * Adds the prefix shared by the account types, so 'DateOfBirthResource' becomes
 * 'V2AccountsVTwoDateOfBirthResource'. A later spread of the record keeps that name.
 */
const named = <Fields extends object>(name: string, fields: Fields) =>
  withTypename(`V2AccountsVTwo${name}`, fields)

const answerWith = (account: V2AccountFragment): GetV2AccountQuery =>
  withTypename('Query', { v2RetrieveAccount: account })

export const mockV2Address: V2AddressFragment = named('LegalEntityAddressResource', {
  city: 'city',
  country: 'US',
  line1: placeholder.street,
  line2: '',
  postal_code: placeholder.postalCode,
  state: 'CA',
  town: '',
})

/**
 * Everything but the country is null, so a sample that spreads this states each detail it relies
 * on.
 */
export const mockV2LegalEntity: V2LegalEntityFragment = named('LegalEntityDefaultsResource', {
  country: 'US',
  business_type: null,
  name: null,
  phone: null,
  address: null,
  representative: null,
  id_numbers: null,
  script_names: null,
  script_addresses: null,
})

export const mockV2Representative: V2RepresentativeFragment = named('LegalEntityRepresentativeResource', {
  given_name: placeholder.givenName,
  surname: placeholder.surname,
  address: null,
  dob: named('DateOfBirthResource', { day: 1, month: 1, year: 1901 }),
  id_numbers: null,
  nationalities: null,
  phone: null,
  script_names: null,
  script_addresses: null,
})

/**
 * Called without arguments, it gives a requirement that is currently due and awaits the user.
 */
export const getTestV2Requirement = (
  status = 'currently_due',
  description = 'legal_entity_business_type',
  awaitingActionFrom = 'user',
): V2RequirementsFragment =>
  named('RequirementResource', {
    awaiting_action_from: awaitingActionFrom,
    deadline: named('RequirementDeadlineResource', { status, due_at: null }),
    description,
    errors: [],
  })

const pastDue = (...descriptions: string[]) =>
  descriptions.map((description) => getTestV2Requirement('deadline_past_due', description))

export const mockV2Requirements = pastDue('legal_entity_business_type')

/**
 * The status is active whatever was requested, so parseFeatureStatus gives NOT_ENABLED for false
 * and READY for true or null.
 */
const featureWith = (requested: boolean | null): RecipientFeatureFragment =>
  named('FeatureResource', { requested, status: 'active', status_details: [] })

/**
 * Each option is matched by hand to a field in generateConfiguration, so a new one must be added
 * in both places.
 */
type FeatureOption =
  | 'bankAccountsLocal'
  | 'bankAccountsWire'
  | 'bankAccountsInstant'
  | 'bankAccountsRtp'
  | 'bankAccountsSepaInstant'
  | 'bankAccountsNpp'
  | 'bankAccountsFast'
  | 'bankAccountsEft'
  | 'cards'
  | 'cryptoWallets'

type ConfigurationOptions = {
  /**
   * Holds the server's keys, such as 'bank_accounts_local', and not the camel-case options used
   * for features. getSupportedFeatures compares these strings exactly.
   */
  supportableFeatures?: string[]
  defaultObdId?: string
  /** Whether each feature is requested. The features left out are null. */
  features?: Partial<Record<FeatureOption, boolean | null>> | null
}

export function generateConfiguration({
  supportableFeatures = ['bank_accounts_local', 'bank_accounts_wire', 'bank_accounts_instant', 'cards'],
  defaultObdId = placeholder.bankAccountId,
  features,
}: ConfigurationOptions = {}): RecipientStatusFragment {
  // Undefined and null differ here: an option left out gives no feature at all, while an explicit
  // null gives a feature whose requested is null. With features itself null, every option counts
  // as left out.
  const feature = (option: FeatureOption) => {
    const requested = features?.[option]
    return requested === undefined ? null : featureWith(requested)
  }
  return named('ConfigurationResource', {
    supportable_features: named('SupportableFeaturesResource', { recipient_data: supportableFeatures }),
    recipient_data: named('RecipientConfigurationResource', {
      default_outbound_destination: named('DefaultOutboundDestinationResource', {
        id: defaultObdId,
        type: 'us_bank_account',
      }),
      features: named('FeaturesResource', {
        bank_accounts: named('BankAccountsContainerResource', {
          local: feature('bankAccountsLocal'),
          wire: feature('bankAccountsWire'),
          instant: feature('bankAccountsInstant'),
          rtp: feature('bankAccountsRtp'),
          sepa_instant: feature('bankAccountsSepaInstant'),
          npp: feature('bankAccountsNpp'),
          fast: feature('bankAccountsFast'),
          eft: feature('bankAccountsEft'),
        }),
        cards: feature('cards'),
        crypto_wallets: feature('cryptoWallets'),
        pix: null,
        link: null,
      }),
    }),
  })
}

/**
 * Instant is requested but not supportable. getSupportedFeatures still reports local as true,
 * through bankAccountsLocal, along with wire and cards.
 */
export const mockV2AccountConfigurationFragment = generateConfiguration({
  supportableFeatures: ['bank_accounts_local', 'bank_accounts_wire', 'cards'],
  defaultObdId: 'id',
  features: { bankAccountsLocal: true, bankAccountsWire: true, bankAccountsInstant: true, cards: true },
})

/**
 * The bare starting point for the accounts below: no configuration, no business type, and a
 * past-due requirement asking for that type.
 */
export const mockV2AccountFragment: V2AccountFragment = named('Account', {
  id: 'id',
  name: 'name',
  email: placeholder.email,
  contact_phone: null,
  created: '2023-02-23T19:53:30.007Z',
  configuration: null,
  legal_entity_data: mockV2LegalEntity,
  requirements: mockV2Requirements,
})

export const mockV2AccountIndividualFragment: V2AccountFragment = {
  ...mockV2AccountFragment,
  configuration: mockV2AccountConfigurationFragment,
  legal_entity_data: { ...mockV2LegalEntity, business_type: 'individual' },
  requirements: pastDue(
    'representative_given_name',
    'representative_surname',
    'representative_addresses_residential_city',
    'representative_addresses_residential_line1',
    'representative_addresses_residential_postal_code',
    'representative_addresses_residential_state',
  ),
}

/**
 * Spreads the individual account to inherit its configuration, then replaces the legal entity and
 * the requirements as a whole, so no representative requirement carries over.
 */
export const mockV2AccountCompanyFragment: V2AccountFragment = {
  ...mockV2AccountIndividualFragment,
  legal_entity_data: { ...mockV2LegalEntity, business_type: 'company' },
  requirements: pastDue(
    'legal_entity_name',
    'legal_entity_addresses_business_registration_city',
    'legal_entity_addresses_business_registration_line1',
    'legal_entity_addresses_business_registration_postal_code',
    'legal_entity_addresses_business_registration_state',
  ),
}

/**
 * Without a kind the answer is the bare account and the name argument is ignored. Any kind other
 * than 'individual' gives the company.
 */
export function mockV2AccountQueryData(kind?: string, name = 'name'): GetV2AccountQuery {
  if (kind === undefined) return answerWith(mockV2AccountFragment)
  const account = kind === 'individual' ? mockV2AccountIndividualFragment : mockV2AccountCompanyFragment
  return answerWith({ ...account, name })
}

/**
 * The default applies to undefined only, so passing null gives an account without a configuration.
 * The past-due business type requirement stays, even though the type is set here.
 */
export const mockV2AccountQueryDataWithConfiguration = (
  configuration: RecipientStatusFragment | null = mockV2AccountConfigurationFragment,
): GetV2AccountQuery =>
  answerWith({
    ...mockV2AccountFragment,
    name: 'V2 Account Name',
    legal_entity_data: { ...mockV2LegalEntity, business_type: 'company' },
    configuration,
  })

/**
 * Overrides are applied last, to the complete answer. The kind changes the creation date as well
 * as the business type, and the representative is present for both kinds.
 */
export const GetV2AccountQueryDataFixture = (
  overrides?: Overrides<GetV2AccountQuery>,
  kind = 'individual',
) => ({
  data: withOverrides(
    answerWith({
      ...mockV2AccountFragment,
      created: kind === 'individual' ? '2023-03-23T19:53:30.007Z' : '2023-02-23T19:53:30.007Z',
      configuration: mockV2AccountConfigurationFragment,
      legal_entity_data: {
        ...mockV2LegalEntity,
        business_type: kind === 'individual' ? 'individual' : 'company',
        representative: mockV2Representative,
      },
      requirements: [],
    }),
    overrides,
  ),
})

type AccountOptions = { type?: string; requirements?: V2RequirementsFragment[] }

/** Both a company's name and a representative, whatever the type. */
export const generateMockAccount = ({
  type = 'individual',
  requirements = [],
}: AccountOptions = {}): GetV2AccountQuery =>
  answerWith({
    ...mockV2AccountFragment,
    name: type === 'individual' ? `${placeholder.givenName} ${placeholder.surname}` : 'LE Name',
    configuration: mockV2AccountConfigurationFragment,
    legal_entity_data: {
      ...mockV2LegalEntity,
      business_type: type,
      name: 'LE Name',
      representative: {
        ...mockV2Representative,
        address: mockV2Address,
        phone: placeholder.phone,
        id_numbers: [named('LegalEntityRepresentativeIdNumberResource', { type: 'us_ssn_last_4' })],
      },
    },
    requirements,
  })

/**
 * The two addresses differ only in their city, so a test can tell whether the company's or the
 * representative's was read. The account's own name stays 'name'.
 */
export const generateMockAccountWithAddress = ({
  type = 'individual',
}: Pick<AccountOptions, 'type'> = {}): GetV2AccountQuery =>
  answerWith({
    ...mockV2AccountFragment,
    configuration: mockV2AccountConfigurationFragment,
    legal_entity_data: {
      ...mockV2LegalEntity,
      business_type: type,
      name: 'Company Name',
      address: { ...mockV2Address, city: 'Company City' },
      representative: { ...mockV2Representative, address: { ...mockV2Address, city: 'Individual City' } },
    },
    requirements: [],
  })
