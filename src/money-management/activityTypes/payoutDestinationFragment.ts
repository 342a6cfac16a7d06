import { gql } from '@wisp/data'

/** A payout's destination, in each of the shapes that the server may return. */
export const payoutDestinationFragment = gql`
  fragment PayoutDestinationFragment on OpenapiPayout {
    id
    type
    payoutMethod: payout_method
    bankAccount: bank_account {
      id
      bankName: bank_name
      last4
      routingNumber: routing_number
      accountHolderName: account_holder_name
      bankingPartner: banking_partner
      country
      created
      currency
      status
      fingerprint
      accountType: account_type
    }
    card {
      id
      brand
      last4
      dynamicLast4: dynamic_last4
      expMonth: exp_month
      expYear: exp_year
      funding
      cvcCheck: cvc_check
      issuer
      fingerprint
      availablePayoutMethods: available_payout_methods
      country
      created
      currency
      blocklisted
      status
    }
    payoutMethodDetails: payout_method_details {
      type
      bankAccount: bank_account {
        bankName: bank_name
        last4
        country
        routingNumber: routing_number
      }
      card {
        last4
        brand
        expMonth: exp_month
        expYear: exp_year
      }
    }
    blockchainAddress: blockchain_address {
      id
      address
      network
      fingerprint
      availablePayoutMethods: available_payout_methods
      currency
      created
    }
    destination {
      __typename
      ... on OpenapiCryptocurrencyBlockchainAddressResourceDeletedExternalAccountBlockchainAddress {
        id
      }
      ... on OpenapiCryptocurrencyBlockchainAddressResourceExternalAccountBlockchainAddress {
        id
      }
      ... on OpenapiDeletedExternalAccountBankAccount {
        id
      }
      ... on OpenapiDeletedExternalAccountCard {
        id
      }
      ... on OpenapiExternalAccountBankAccount {
        id
      }
      ... on OpenapiExternalAccountCard {
        id
      }
      ... on OpenapiExternalAccountFinancialAccountBalance {
        id
      }
    }
    object
  }
`
