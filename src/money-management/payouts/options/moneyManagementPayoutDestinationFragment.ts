/*
 * Selects a payout destination with its disabled reason and, depending on the kind of object, the
 * fields of a bank account, a blockchain address or a card.
 */
import { gql } from '@wisp/data'

/**
 * `__typename` tells the branches apart, and payoutSources.ts sorts destinations by these same
 * type names.
 */
export const moneyManagementPayoutDestinationFragment = gql`
  fragment MoneyManagementPayoutDestinationFragment on OpenapiMoneyManagementResourcePayoutDestination {
    type
    disabledReason: disabled_reason
    object {
      __typename
      ... on OpenapiBankAccountKelmor {
        id
        bankName: bank_name
        accountNumber: account_number
        currency
        defaultForCurrency: default_for_currency
        verified
        microdepositState: microdeposit_state
        bankCountry: bank_country
        object
      }
      ... on OpenapiCryptocurrencyBlockchainAddressResourceExternalAccountBlockchainAddress {
        id
        network
        address
        currency
        object
      }
      ... on OpenapiExternalAccountCardKelmor {
        id
        brand
        last4
        currency
        defaultForCurrency: default_for_currency
        object
      }
    }
  }
`
