/*
 * Selects what both mutations that create an outbound setup intent read back, so a payout method
 * has the same shape in the result whichever way it was added.
 */
import { graphql } from '@wisp/data'

export const outboundSetupIntentFragment = graphql`
  fragment OutboundSetupIntentFragment on V2OutboundSetupIntentsOutboundSetupIntent {
    id
    livemode
    object
    status
    payoutMethod: payout_method {
      id
      type
      archived
      bankAccount: bank_account {
        bankName: bank_name
        country
        supportedCurrencies: supported_currencies
        last4
      }
      usageStatus: usage_status {
        payments
      }
    }
  }
`
