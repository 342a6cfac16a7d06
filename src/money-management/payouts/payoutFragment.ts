import { gql } from '@wisp/data'

/** A raw payout record: enough for a `PayoutListItem`. */
export const payoutFragment = gql`
  fragment PayoutFragment on OpenapiPayout {
    id
    amount
    currency
    created
    arrivalDate: arrival_date
    type
    method
    status
    automatic
    failureCode: failure_code
    bankAccount: bank_account {
      id
      last4
      bankName: bank_name
    }
    object
  }
`
