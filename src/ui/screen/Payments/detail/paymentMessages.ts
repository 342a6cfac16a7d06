/*
 * Holds the translatable texts for payment details, grouped into tables by use. The first table
 * has fixed labels that code picks by name, while the fee and dispute tables are searched with
 * values that arrive at run time, so their keys have to match those values exactly. Code formats
 * an entry through the intl object and supplies values for placeholders such as {amount}. An
 * unlisted fee type or dispute status is handled by the lookup functions in paymentLabels, not
 * here.
 */
import { message } from '@wisp/intl'

/**
 * The key names form a type that getSummaryRows uses for its labels, so renaming a key breaks its
 * callers at compile time. That helper passes no values, which suits plain labels but not title or
 * cardExpires, whose placeholders need {amount} and {expiry}. Message ids are written separately
 * and can differ from the key, as with cardExpires and card_expires.
 */
export const paymentMessages = {
  title: message({ id: 'tillbook_app.payment.title', defaultMessage: '{amount} payment' }),
  errorTitle: message({ id: 'tillbook_app.payment.errorTitle', defaultMessage: 'Payment failed to load' }),
  paymentNotFound: message({
    id: 'tillbook_app.payment.paymentNotFound',
    defaultMessage: 'Payment not found',
  }),
  id: message({ id: 'tillbook_app.payment.id', defaultMessage: 'ID' }),
  date: message({ id: 'tillbook_app.payment.date', defaultMessage: 'Date' }),
  status: message({ id: 'tillbook_app.payment.status', defaultMessage: 'Status' }),
  refunded: message({ id: 'tillbook_app.payment.refunded', defaultMessage: 'Refunded' }),
  fee: message({ id: 'tillbook_app.payment.fee', defaultMessage: 'Fee' }),
  owner: message({ id: 'tillbook_app.payment.owner', defaultMessage: 'Owner' }),
  description: message({ id: 'tillbook_app.payment.description', defaultMessage: 'Description' }),
  source: message({ id: 'tillbook_app.payment.source', defaultMessage: 'Source' }),
  invoice: message({ id: 'tillbook_app.payment.invoice', defaultMessage: 'Invoice' }),
  card: message({ id: 'tillbook_app.payment.card', defaultMessage: 'Card' }),
  cardExpires: message({ id: 'tillbook_app.payment.card_expires', defaultMessage: 'Expires {expiry}' }),
  cardExpired: message({ id: 'tillbook_app.payment.card_expired', defaultMessage: 'Expired' }),
  dispute: message({ id: 'tillbook_app.payment.dispute', defaultMessage: 'Dispute' }),
  customer: message({ id: 'tillbook_app.payment.customer', defaultMessage: 'Customer' }),
  guestCustomer: message({ id: 'tillbook_app.payment.guest_customer', defaultMessage: 'Guest' }),
  noCustomer: message({ id: 'tillbook_app.payment.no_customer', defaultMessage: 'No customer' }),
  addCustomer: message({ id: 'tillbook_app.payment.add_customer', defaultMessage: 'Add customer' }),
  refund: message({ id: 'tillbook_app.payment.action_button.refund', defaultMessage: 'Refund' }),
  viewReceipt: message({
    id: 'tillbook_app.payment.action_button.view_receipt',
    defaultMessage: 'View receipt',
  }),
  sendReceipt: message({
    id: 'tillbook_app.payment.action_button.send_receipt',
    defaultMessage: 'Send receipt',
  }),
} as const

/**
 * Keys are the fee type strings found in a charge's fee details. A type missing here still gets a
 * row: its label is then the fee's description or, failing that, the general 'Fee' text. Adding an
 * entry therefore overrides the description for that type.
 */
export const feeTypeMessages = {
  zorvak_fee: message({ id: 'tillbook_app.payment.fee_type.zorvak_fee', defaultMessage: 'Processing fee' }),
  application_fee: message({
    id: 'tillbook_app.payment.fee_type.application_fee',
    defaultMessage: 'Application fee',
  }),
  tax: message({ id: 'tillbook_app.payment.fee_type.tax', defaultMessage: 'Tax' }),
} as const

/**
 * Keys are invoice statuses. The badge table in paymentLabels names only open, paid and
 * uncollectible, so deleted, draft and void have a text here but take the neutral badge there.
 */
export const paymentInvoiceStatusMessages = {
  deleted: message({ id: 'tillbook_app.payment.invoice_status.deleted', defaultMessage: 'Deleted' }),
  draft: message({ id: 'tillbook_app.payment.invoice_status.draft', defaultMessage: 'Draft' }),
  open: message({ id: 'tillbook_app.payment.invoice_status.open', defaultMessage: 'Open' }),
  paid: message({ id: 'tillbook_app.payment.invoice_status.paid', defaultMessage: 'Paid' }),
  uncollectible: message({
    id: 'tillbook_app.payment.invoice_status.uncollectible',
    defaultMessage: 'Uncollectible',
  }),
  void: message({ id: 'tillbook_app.payment.invoice_status.void', defaultMessage: 'Void' }),
} as const

/** Labels for the dispute row of a payment. The dispute screen has its own status labels. */
export const disputeStatusMessages = {
  charge_refunded: message({
    id: 'tillbook_app.payment.dispute_status.charge_refunded',
    defaultMessage: 'Charge Refunded',
  }),
  lost: message({ id: 'tillbook_app.payment.dispute_status.lost', defaultMessage: 'Lost' }),
  needs_response: message({
    id: 'tillbook_app.payment.dispute_status.needs_response',
    defaultMessage: 'Needs Response',
  }),
  pre_arbitration: message({
    id: 'tillbook_app.payment.dispute_status.pre_arbitration',
    defaultMessage: 'Pre Arbitration',
  }),
  prevented: message({ id: 'tillbook_app.payment.dispute_status.prevented', defaultMessage: 'Prevented' }),
  protected: message({ id: 'tillbook_app.payment.dispute_status.protected', defaultMessage: 'Protected' }),
  under_review: message({
    id: 'tillbook_app.payment.dispute_status.under_review',
    defaultMessage: 'Under Review',
  }),
  warning_closed: message({
    id: 'tillbook_app.payment.dispute_status.warning_closed',
    defaultMessage: 'Warning Closed',
  }),
  warning_needs_response: message({
    id: 'tillbook_app.payment.dispute_status.warning_needs_response',
    defaultMessage: 'Warning Needs Response',
  }),
  warning_under_review: message({
    id: 'tillbook_app.payment.dispute_status.warning_under_review',
    defaultMessage: 'Warning Under Review',
  }),
  won: message({ id: 'tillbook_app.payment.dispute_status.won', defaultMessage: 'Won' }),
} as const

/**
 * Explanations for a declined card. The noInfo text needs both a code and an issuer, and withCode
 * needs only the code. In the tests, 'do_not_honor' from 'Hudson' yields noInfo and
 * 'insufficient_funds' yields withCode, while the code 'G17' with no issuer and no seller message
 * yields the fallback.
 */
export const cardDeclinedMessages = {
  noInfo: message({
    id: 'tillbook_app.payment.card_declined_message.no_info',
    defaultMessage:
      'The bank returned the decline code {code}, and did not provide any other information. We recommend that your customer contact their card issuer, {issuer}, for more information, or use another payment method.',
  }),
  withCode: message({
    id: 'tillbook_app.payment.card_declined_message.with_code',
    defaultMessage: 'The bank returned the decline code {code}.',
  }),
  fallback: message({
    id: 'tillbook_app.payment.card_declined_message.fallback',
    defaultMessage: 'Tell the customer to try again, or use a different payment method..',
  }),
} as const
