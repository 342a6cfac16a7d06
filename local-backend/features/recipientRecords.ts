/*
 * Turns recipients and their payout methods into the records of the second API version. A
 * recipient's state is not stored but derived on each call from what was requested, what the
 * country offers and which details are still due. recipientRecord puts together the parts built by
 * featuresRecord and legalEntityRecord, while recipientStatusOf sums up the same facts in one
 * word.
 */
import type * as V2 from '@contracts/v2.generated'
import { toIsoTime } from '../calendar'
import { featuresIn, type PayoutMethod, payoutMethodsOf, type Recipient } from '../ledger/recipients'

export const recipientStatusOf = ({ due, methods, country, requested }: Recipient) => {
  // One available feature is enough: asking for cards and wires where only cards are offered is
  // still supported. An empty request counts as unsupported.
  if (!requested.some((feature) => featuresIn(country).includes(feature))) return 'UNSUPPORTED'
  // A recipient with nothing due still needs information until it has a payout method.
  return due.length > 0 || methods.length === 0 ? 'INFORMATION_NEEDED' : 'READY'
}

export function recipientRecord(recipient: Recipient): V2.V2AccountsVTwoAccount {
  const { id, name, email, phone, created, country, due } = recipient
  // The first payout method serves as the default; with none, the destination in the record is
  // null.
  const [first] = payoutMethodsOf(recipient)
  return {
    __typename: 'V2AccountsVTwoAccount',
    id,
    name,
    email,
    contact_phone: phone,
    created: toIsoTime(created),
    configuration: {
      __typename: 'V2AccountsVTwoConfigurationResource',
      supportable_features: {
        __typename: 'V2AccountsVTwoSupportableFeaturesResource',
        recipient_data: featuresIn(country),
      },
      recipient_data: {
        __typename: 'V2AccountsVTwoRecipientConfigurationResource',
        default_outbound_destination: first
          ? { __typename: 'V2AccountsVTwoDefaultOutboundDestinationResource', id: first.id, type: first.kind }
          : null,
        features: featuresRecord(recipient),
      },
    },
    legal_entity_data: legalEntityRecord(recipient),
    requirements: due.map((description) => ({
      __typename: 'V2AccountsVTwoRequirementResource',
      awaiting_action_from: 'user',
      deadline: {
        __typename: 'V2AccountsVTwoRequirementDeadlineResource',
        status: 'currently_due',
        due_at: null,
      },
      description,
      errors: [],
    })),
  }
}

function featuresRecord({ country, due, requested }: Recipient): V2.V2AccountsVTwoFeaturesResource {
  const featureOf = (name: string): V2.V2AccountsVTwoFeatureResource | null => {
    // Null means the feature was never requested, which differs from requested but unsupported.
    if (!requested.includes(name)) return null
    const isSupported = featuresIn(country).includes(name)
    // Missing details count only where the country offers the feature, as supplying them could not
    // help elsewhere. With one detail due, an offered feature is restricted and one not offered is
    // unsupported; with none due, the offered one is active.
    const lacksDetails = isSupported && due.length > 0
    const detail = {
      __typename: 'V2AccountsVTwoFeatureStatusDetail',
      code: 'requirements_past_due',
      resolution: 'provide_info',
    } as const
    return {
      __typename: 'V2AccountsVTwoFeatureResource',
      requested: true,
      status: lacksDetails ? 'restricted' : isSupported ? 'active' : 'unsupported',
      status_details: lacksDetails ? [detail] : [],
    }
  }
  // Only local transfers, wires and cards are worked out from the recipient; the other features
  // are null whatever was requested.
  return {
    __typename: 'V2AccountsVTwoFeaturesResource',
    bank_accounts: {
      __typename: 'V2AccountsVTwoBankAccountsContainerResource',
      local: featureOf('bank_accounts_local'),
      wire: featureOf('bank_accounts_wire'),
      instant: null,
      rtp: null,
      sepa_instant: null,
      npp: null,
      fast: null,
      eft: null,
    },
    cards: featureOf('cards'),
    pix: null,
    link: null,
    crypto_wallets: null,
  }
}

function legalEntityRecord(recipient: Recipient): V2.V2AccountsVTwoLegalEntityDefaultsResource {
  const { country, kind, legalName, person, phone } = recipient
  // Without an address the result stays empty instead of failing on its fields. The country comes
  // from the recipient, since the address is not asked for one.
  const address: V2.V2AccountsVTwoLegalEntityAddressResource | null = recipient.address && {
    __typename: 'V2AccountsVTwoLegalEntityAddressResource',
    city: recipient.address.city,
    country,
    line1: recipient.address.line1,
    line2: null,
    postal_code: recipient.address.postalCode ?? null,
    state: recipient.address.state ?? null,
    town: null,
  }
  // Decides who holds the phone and address: the entity itself for a company, otherwise the
  // representative. The other side gets null, so the details never appear twice.
  const isCompany = kind === 'company'
  return {
    __typename: 'V2AccountsVTwoLegalEntityDefaultsResource',
    country,
    business_type: kind,
    name: legalName,
    phone: isCompany ? phone : null,
    address: isCompany ? address : null,
    representative: person && {
      __typename: 'V2AccountsVTwoLegalEntityRepresentativeResource',
      given_name: person.givenName,
      surname: person.surname,
      address: isCompany ? null : address,
      dob: null,
      id_numbers: [],
      nationalities: null,
      phone: isCompany ? null : phone,
      script_names: null,
      script_addresses: null,
    },
    id_numbers: [],
    script_names: null,
    script_addresses: null,
  }
}

export function payoutMethodRecord(method: PayoutMethod): V2.V2PayoutMethodsPayoutMethod {
  const { id, created, country, currency, last4 } = method
  // Closing a method rules it out for payments and transfers alike, but it is still not reported
  // as archived.
  const usage = method.isClosed ? 'invalid' : 'eligible'
  // The kind decides which detail block is filled; the other is null. Card expiry numbers become
  // plain strings without padding, so month 4 reads "4". The delivery schemes are copied into a
  // new array, so changing the record's list leaves the method's own untouched.
  return {
    __typename: 'V2PayoutMethodsPayoutMethod',
    id,
    object: 'payment_methods.outbound_destination',
    created: toIsoTime(created),
    type: method.kind,
    archived: false,
    available_payout_speeds: ['standard'],
    usage_status: { __typename: 'V2PayoutMethodsUsageStatus', payments: usage, transfers: usage },
    confirmation_of_payee: null,
    bank_account:
      method.kind === 'bank_account'
        ? {
            __typename: 'V2PayoutMethodsBankAccount',
            bank_name: method.bank,
            last4,
            routing_number: method.routingNumber,
            country,
            bank_account_type: 'checking',
            supported_currencies: [currency],
            enabled_delivery_schemes: [...method.schemes],
            bankweave_account: null,
          }
        : null,
    card:
      method.kind === 'card'
        ? {
            __typename: 'V2PayoutMethodsCard',
            brand_name: method.brand,
            last4,
            exp_month: String(method.expMonth),
            exp_year: String(method.expYear),
            funding: 'debit',
            issuer_country: country,
            supported_currencies: [currency],
          }
        : null,
    apple_pay: null,
    crypto_wallet: null,
    pix: null,
    network_business_profile_wallet: null,
    alternative_reference: null,
  }
}
