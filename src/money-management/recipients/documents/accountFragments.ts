/*
 * Defines the GraphQL fragments from which the recipient account operations are built. Small
 * fragments for addresses, people and features are nested into larger ones, up to the whole
 * account, which the two account queries and the default destination mutation share. Each fragment
 * interpolates the definitions of those it spreads, because a GraphQL document must contain every
 * fragment it uses. The search fragment stands apart and reads a flatter recipient type.
 */
import { graphql } from '@wisp/data'

export const v2AddressFragment = graphql`
  fragment V2AddressFragment on V2AccountsVTwoLegalEntityAddressResource {
    city
    country
    line1
    line2
    postal_code
    state
    town
  }
`

/**
 * Kept apart from V2AddressFragment because a fragment is bound to one type, and kana and kanji
 * addresses have a type of their own. It selects no country.
 */
const scriptAddressFragment = graphql`
  fragment ScriptAddressFragment on V2AccountsVTwoLegalEntityScriptAddressResource {
    line1
    line2
    city
    state
    postal_code
    town
  }
`

/** The person who stands for the account; for an individual, the recipient. */
export const v2RepresentativeFragment = graphql`
  fragment V2RepresentativeFragment on V2AccountsVTwoLegalEntityRepresentativeResource {
    given_name
    surname
    address {
      ...V2AddressFragment
    }
    dob {
      day
      month
      year
    }
    id_numbers {
      type
    }
    nationalities
    phone
    script_names {
      kana {
        given_name
        surname
      }
      kanji {
        given_name
        surname
      }
    }
    script_addresses {
      kana {
        ...ScriptAddressFragment
      }
      kanji {
        ...ScriptAddressFragment
      }
    }
  }
  ${v2AddressFragment}
  ${scriptAddressFragment}
`

/**
 * The business side of the account, with its representative nested inside. For `id_numbers` only
 * the type is selected, so a reader can tell which numbers exist but not their values. The address
 * fragments are interpolated here because this fragment spreads them itself, besides their use in
 * the representative.
 */
export const v2LegalEntityFragment = graphql`
  fragment V2LegalEntityFragment on V2AccountsVTwoLegalEntityDefaultsResource {
    country
    business_type
    name
    phone
    address {
      ...V2AddressFragment
    }
    representative {
      ...V2RepresentativeFragment
    }
    id_numbers {
      type
    }
    script_names {
      kana {
        registered_name
      }
      kanji {
        registered_name
      }
    }
    script_addresses {
      kana {
        ...ScriptAddressFragment
      }
      kanji {
        ...ScriptAddressFragment
      }
    }
  }
  ${v2AddressFragment}
  ${scriptAddressFragment}
  ${v2RepresentativeFragment}
`

/**
 * Selects what is still needed from the recipient, with the state and due time of its deadline and
 * any errors.
 */
export const v2RequirementsFragment = graphql`
  fragment V2RequirementsFragment on V2AccountsVTwoRequirementResource {
    awaiting_action_from
    deadline {
      status
      due_at
    }
    description
    errors {
      code
      message
    }
  }
`

/**
 * Shared by the bank account schemes, cards, pix, link and crypto wallets, so each of them reports
 * its state in the same shape.
 */
const featureFragment = graphql`
  fragment RecipientFeatureFragment on V2AccountsVTwoFeatureResource {
    requested
    status
    status_details {
      code
      resolution
    }
  }
`

/** How the recipient can be paid. The operation declares `$cryptoEnabled: Boolean = false`. */
export const recipientStatusFragment = graphql`
  fragment RecipientStatusFragment on V2AccountsVTwoConfigurationResource {
    supportable_features {
      recipient_data
    }
    recipient_data {
      default_outbound_destination {
        id
        type
      }
      features {
        bank_accounts {
          local {
            ...RecipientFeatureFragment
          }
          wire {
            ...RecipientFeatureFragment
          }
          instant {
            ...RecipientFeatureFragment
          }
          rtp {
            ...RecipientFeatureFragment
          }
          sepa_instant {
            ...RecipientFeatureFragment
          }
          npp {
            ...RecipientFeatureFragment
          }
          fast {
            ...RecipientFeatureFragment
          }
          eft {
            ...RecipientFeatureFragment
          }
        }
        cards {
          ...RecipientFeatureFragment
        }
        pix {
          ...RecipientFeatureFragment
        }
        link {
          ...RecipientFeatureFragment
        }
        crypto_wallets @include(if: $cryptoEnabled) {
          ...RecipientFeatureFragment
        }
      }
    }
  }
  ${featureFragment}
`

/**
 * Any operation that spreads this must declare `$cryptoEnabled`, since the nested
 * RecipientStatusFragment uses it and GraphQL rejects an undeclared variable. A field added here
 * is fetched by both account queries and returned by the mutation as well.
 */
export const v2AccountFragment = graphql`
  fragment V2AccountFragment on V2AccountsVTwoAccount {
    id
    name
    email
    contact_phone
    created
    configuration {
      ...RecipientStatusFragment
    }
    legal_entity_data {
      ...V2LegalEntityFragment
    }
    requirements {
      ...V2RequirementsFragment
    }
  }
  ${recipientStatusFragment}
  ${v2LegalEntityFragment}
  ${v2RequirementsFragment}
`

/**
 * One row of the search results. Here `country` sits directly on the recipient, whereas the
 * account holds it under `legal_entity_data`.
 */
export const searchRecipientsFragment = graphql`
  fragment SearchRecipientsFragment on V2GraphqlAccountsVTwoRecipientInternal {
    email
    id
    name
    created
    country
    recipientStatus: recipient_status
    networkBusinessProfileId: network_business_profile_id
  }
`
