/*
 * Selects a payment record's amounts, each with its own currency, and its customer details. The
 * PaymentRecord type derives from this selection, and getPaymentRecordStatus compares the amounts
 * to work out a status, since none is selected here.
 */
import { gql } from '@wisp/data'

export const paymentRecordFragment = gql`
  fragment PaymentRecordFragment on OpenapiPaymentRecord {
    id
    created
    description
    object
    amount {
      currency
      value
    }
    amountAuthorized: amount_authorized {
      currency
      value
    }
    amountRequested: amount_requested {
      currency
      value
    }
    amountRefunded: amount_refunded {
      currency
      value
    }
    amountCanceled: amount_canceled {
      currency
      value
    }
    amountDisputed: amount_disputed {
      currency
      value
    }
    amountFailed: amount_failed {
      currency
      value
    }
    amountGuaranteed: amount_guaranteed {
      currency
      value
    }
    customerDetails: customer_details {
      customer
      email
      name
      phone
    }
  }
`
