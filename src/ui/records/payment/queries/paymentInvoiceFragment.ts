/*
 * Names the invoice fields that PaymentIntentQuery spreads into its expanded invoice.
 */
import { gql } from '@wisp/data'

export const paymentInvoiceFragment = gql`
  fragment PaymentInvoiceFragment on OpenapiInvoice {
    id
    number
    total
    currency
    status
    created
    object
    deleted
  }
`
