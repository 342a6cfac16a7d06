import { gql } from '@wisp/data'

/** The customer fields shared by every screen that shows a customer. */
export const customerFragment = gql`
  fragment CustomerFragment on OpenapiCustomer
  @params(expand: ["default_source", "invoice_settings.default_payment_method"]) {
    id
    name
    email
    description
    created
    metadata
    cacheContextKey: cache_context_key
    defaultSource: default_source {
      __typename
      ... on OpenapiAlipayAccount {
        id
        object
      }
      ... on OpenapiBankAccount {
        id
        bankName: bank_name
        last4
        object
      }
      ... on OpenapiBitcoinReceiver {
        id
        object
      }
      ... on OpenapiCard {
        id
        brand
        last4
        object
      }
      ... on OpenapiSource {
        id
        type
        card {
          brand
          last4
        }
        achCreditTransfer: ach_credit_transfer {
          bankName: bank_name
          accountNumber: account_number
        }
        object
      }
    }
    invoiceSettings: invoice_settings {
      defaultPaymentMethod: default_payment_method {
        id
        object
        type
        card {
          brand
          last4
        }
        usBankAccount: us_bank_account {
          bankName: bank_name
          last4
        }
      }
    }
    object
  }
`
