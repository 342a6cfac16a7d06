import { gql } from '@wisp/data'

/** Who was paid, and with which card. An operation that selects it has to expand the card and the authorization. */
export const purchaseFragment = gql`
  fragment PurchaseFragment on OpenapiCardoraTransaction {
    id
    card {
      id
      last4
      nickname
      cardholder {
        id
        name
      }
    }
    merchantData: merchant_data {
      name
    }
    authorization {
      id
      enrichedMerchantData: enriched_merchant_data {
        merchant {
          logo
        }
      }
    }
  }
`
