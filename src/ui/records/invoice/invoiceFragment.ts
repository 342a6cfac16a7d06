/*
 * Extends the fields of an invoice's list row with further amounts, the hosted page, metadata and
 * the customer. The two fragments are appended at the end because the spreads refer to them by
 * name.
 */
import { customerOrDeletedFragment } from '@/ui/records/customer/queries/customerOrDeletedFragment'
import { gql } from '@wisp/data'
import { invoiceRowFragment } from './invoiceRowFragment'

export const invoiceFragment = gql`
  fragment InvoiceFragment on OpenapiInvoice @params(expand: ["payment_intent", "customer"]) {
    id
    ...InvoiceRowFragment
    appliedBalance: applied_balance
    amountDue: amount_due
    postPaymentCreditNotesAmount: post_payment_credit_notes_amount
    hostedInvoiceUrl: hosted_invoice_url
    metadata
    customer {
      ...CustomerOrDeletedFragment
    }
    object
    deleted
  }
  ${customerOrDeletedFragment}
  ${invoiceRowFragment}
`
