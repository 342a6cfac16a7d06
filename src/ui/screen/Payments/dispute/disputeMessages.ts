/*
 * Message descriptors for the dispute screen, grouped by how they are looked up. The first map is
 * read by keys written in the code, for labels and the help action. The other two are read by
 * values that arrive with a dispute, so their keys have to match the server's spelling.
 * getDisputeRows picks from all three and formats the result with the current intl object.
 */
import { message } from '@wisp/intl'

/**
 * These keys are chosen in code, so a renamed key shows up as a type error where it is read. The
 * title holds an {amount} placeholder and needs that value when it is formatted, whereas the row
 * labels are formatted without values.
 */
export const disputeMessages = {
  title: message({ id: 'tillbook_app.dispute.title', defaultMessage: '{amount} dispute' }),
  failedToLoad: message({
    id: 'tillbook_app.dispute.failedToLoad',
    defaultMessage: 'Dispute failed to load',
  }),
  id: message({ id: 'tillbook_app.dispute.id', defaultMessage: 'ID' }),
  created: message({ id: 'tillbook_app.dispute.created', defaultMessage: 'Created' }),
  status: message({ id: 'tillbook_app.dispute.status', defaultMessage: 'Status' }),
  dueBy: message({ id: 'tillbook_app.dispute.dueBy', defaultMessage: 'Due by' }),
  reason: message({ id: 'tillbook_app.dispute.reason', defaultMessage: 'Reason' }),
  disputedPayment: message({
    id: 'tillbook_app.dispute.disputedPayment',
    defaultMessage: 'Disputed payment',
  }),
  learnAboutDisputes: message({
    id: 'tillbook_app.dispute.action_button.learn_about_disputes',
    defaultMessage: 'Learn about disputes',
  }),
} as const

/**
 * Keyed by the raw status of a dispute: "needs_response" finds "Needs Response". A status without
 * an entry is logged as an error and shown in its raw form, so a new server status needs a new key
 * here. The key is what is matched; the default text can change freely.
 */
export const disputeStatusMessages = {
  charge_refunded: message({
    id: 'tillbook_app.dispute.status.charge_refunded',
    defaultMessage: 'Charge Refunded',
  }),
  lost: message({ id: 'tillbook_app.dispute.status.lost', defaultMessage: 'Lost' }),
  needs_response: message({
    id: 'tillbook_app.dispute.status.needs_response',
    defaultMessage: 'Needs Response',
  }),
  pre_arbitration: message({
    id: 'tillbook_app.dispute.status.pre_arbitration',
    defaultMessage: 'Pre Arbitration',
  }),
  prevented: message({ id: 'tillbook_app.dispute.status.prevented', defaultMessage: 'Prevented' }),
  protected: message({ id: 'tillbook_app.dispute.status.protected', defaultMessage: 'Protected' }),
  under_review: message({ id: 'tillbook_app.dispute.status.under_review', defaultMessage: 'Under Review' }),
  warning_closed: message({
    id: 'tillbook_app.dispute.status.warning_closed',
    defaultMessage: 'Warning Closed',
  }),
  warning_needs_response: message({
    id: 'tillbook_app.dispute.status.warning_needs_response',
    defaultMessage: 'Warning Needs Response',
  }),
  warning_under_review: message({
    id: 'tillbook_app.dispute.status.warning_under_review',
    defaultMessage: 'Warning Under Review',
  }),
  won: message({ id: 'tillbook_app.dispute.status.won', defaultMessage: 'Won' }),
} as const

/**
 * Keyed by the raw reason of a dispute, such as "product_not_received". Unlike a status, a reason
 * without an entry is not logged: the raw value is shown, or an empty string when the reason is
 * null.
 */
export const disputeReasonMessages = {
  bank_cannot_process: message({
    id: 'tillbook_app.dispute.reason.bank_cannot_process',
    defaultMessage: 'Bank Cannot Process',
  }),
  check_returned: message({
    id: 'tillbook_app.dispute.reason.check_returned',
    defaultMessage: 'Check Returned',
  }),
  credit_not_processed: message({
    id: 'tillbook_app.dispute.reason.credit_not_processed',
    defaultMessage: 'Credit Not Processed',
  }),
  customer_initiated: message({
    id: 'tillbook_app.dispute.reason.customer_initiated',
    defaultMessage: 'Customer Initiated',
  }),
  debit_not_authorized: message({
    id: 'tillbook_app.dispute.reason.debit_not_authorized',
    defaultMessage: 'Debit Not Authorized',
  }),
  duplicate: message({ id: 'tillbook_app.dispute.reason.duplicate', defaultMessage: 'Duplicate' }),
  fraudulent: message({ id: 'tillbook_app.dispute.reason.fraudulent', defaultMessage: 'Fraudulent' }),
  general: message({ id: 'tillbook_app.dispute.reason.general', defaultMessage: 'General' }),
  incorrect_account_details: message({
    id: 'tillbook_app.dispute.reason.incorrect_account_details',
    defaultMessage: 'Incorrect Account Details',
  }),
  insufficient_funds: message({
    id: 'tillbook_app.dispute.reason.insufficient_funds',
    defaultMessage: 'Insufficient Funds',
  }),
  product_not_received: message({
    id: 'tillbook_app.dispute.reason.product_not_received',
    defaultMessage: 'Product Not Received',
  }),
  product_unacceptable: message({
    id: 'tillbook_app.dispute.reason.product_unacceptable',
    defaultMessage: 'Product Unacceptable',
  }),
  subscription_canceled: message({
    id: 'tillbook_app.dispute.reason.subscription_canceled',
    defaultMessage: 'Subscription Canceled',
  }),
  unrecognized: message({ id: 'tillbook_app.dispute.reason.unrecognized', defaultMessage: 'Unrecognized' }),
} as const
