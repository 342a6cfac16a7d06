/*
 * Holds the fields that the lazy and the plain requirements query both spread, so either answer
 * can go through the same check; a field dropped here is missing from both.
 */
import { graphql } from '@wisp/data'

// What `checkIsRecipientKycRequired` reads.

export const payoutMethodKindFragment = graphql`
  fragment PayoutMethodKindFragment on V2PayoutMethodsPayoutMethod {
    id
    type
    bankAccount: bank_account {
      country
    }
    card {
      __typename
    }
    cryptoWallet: crypto_wallet {
      __typename
    }
  }
`

export const recipientRequirementsFragment = graphql`
  fragment RecipientRequirementsFragment on V2AccountsVTwoAccount {
    id
    legal_entity_data {
      country
    }
    requirements {
      description
      awaiting_action_from
      deadline {
        status
      }
    }
  }
`
