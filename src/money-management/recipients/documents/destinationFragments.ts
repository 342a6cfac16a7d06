/*
 * Defines one fragment for each kind of payout method, all on the same GraphQL type. The list
 * query spreads all five on every item, so their selections merge into one object. Fields that
 * share a response name, such as `alternativeReference`, must therefore keep the same alias and
 * source field in each fragment, or GraphQL rejects the query as conflicting.
 */
import { graphql } from '@wisp/data'

/** For a bank account. */
export const v2OutboundDestinationFragment = graphql`
  fragment V2OutboundDestinationFragment on V2PayoutMethodsPayoutMethod {
    object
    id
    created
    type
    archived
    bankAccount: bank_account {
      bankName: bank_name
      country
      last4
      supportedCurrencies: supported_currencies
      routingNumber: routing_number
      bankweaveAccount: bankweave_account
    }
    alternativeReference: alternative_reference {
      id
      type
    }
    usageStatus: usage_status {
      payments
      transfers
    }
  }
`

/**
 * Selects no supported currencies, unlike the Apple Pay fragment.
 */
export const v2CardFragment = graphql`
  fragment V2CardFragment on V2PayoutMethodsPayoutMethod {
    object
    id
    created
    type
    archived
    card {
      last4
      brandName: brand_name
      expMonth: exp_month
      expYear: exp_year
      issuerCountry: issuer_country
    }
    alternativeReference: alternative_reference {
      id
      type
    }
  }
`

/**
 * Has the card's fields under `applePay`, so the two stay apart when both fragments are spread on
 * one item.
 */
export const v2ApplePayFragment = graphql`
  fragment V2ApplePayFragment on V2PayoutMethodsPayoutMethod {
    object
    id
    created
    type
    archived
    applePay: apple_pay {
      last4
      brandName: brand_name
      expMonth: exp_month
      expYear: exp_year
      issuerCountry: issuer_country
      supportedCurrencies: supported_currencies
    }
    alternativeReference: alternative_reference {
      id
      type
    }
  }
`

export const v2CryptoWalletFragment = graphql`
  fragment V2CryptoWalletFragment on V2PayoutMethodsPayoutMethod {
    object
    id
    created
    type
    archived
    cryptoWallet: crypto_wallet {
      address
      memo
      network
    }
    alternativeReference: alternative_reference {
      id
      type
    }
  }
`

/**
 * The only one of the five without an `alternativeReference`.
 */
export const v2PixFragment = graphql`
  fragment V2PixFragment on V2PayoutMethodsPayoutMethod {
    object
    id
    created
    type
    archived
    pix {
      pixKey: pix_key
    }
  }
`
