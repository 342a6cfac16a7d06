import { message } from '@wisp/intl'

/**
 * The status filter's options, keyed by the values that the server accepts. These differ from the rows' statuses: a
 * payment shown as "succeeded" is filtered by "successful".
 */
export const statusFilterOptions = {
  blocked: message({ id: 'tillbook_app.payments.filters.status.blocked', defaultMessage: 'Blocked' }),
  canceled: message({ id: 'tillbook_app.payments.filters.status.canceled', defaultMessage: 'Canceled' }),
  closed: message({
    id: 'tillbook_app.payments.filters.status.enquiryClosed',
    defaultMessage: 'Enquiry closed',
  }),
  dispute_needs_response: message({
    id: 'tillbook_app.payments.filters.status.disputeNeedsResponse',
    defaultMessage: 'Dispute Needs Response',
  }),
  dispute_under_review: message({
    id: 'tillbook_app.payments.filters.status.disputeUnderReview',
    defaultMessage: 'Dispute Under Review',
  }),
  disputed: message({ id: 'tillbook_app.payments.filters.status.disputed', defaultMessage: 'Disputed' }),
  early_fraud_warning: message({
    id: 'tillbook_app.payments.filters.status.earlyFraudWarning',
    defaultMessage: 'Early Fraud Warning',
  }),
  expired: message({ id: 'tillbook_app.payments.filters.status.expired', defaultMessage: 'Expired' }),
  failed: message({ id: 'tillbook_app.payments.filters.status.failed', defaultMessage: 'Failed' }),
  incomplete: message({
    id: 'tillbook_app.payments.filters.status.incomplete',
    defaultMessage: 'Incomplete',
  }),
  inquiry_needs_response: message({
    id: 'tillbook_app.payments.filters.status.inquiryNeedsResponse',
    defaultMessage: 'Inquiry Needs Response',
  }),
  inquiry_under_review: message({
    id: 'tillbook_app.payments.filters.status.inquiryUnderReview',
    defaultMessage: 'Inquiry Under Review',
  }),
  lost: message({ id: 'tillbook_app.payments.filters.status.disputeLost', defaultMessage: 'Dispute lost' }),
  partially_captured: message({
    id: 'tillbook_app.payments.filters.status.partiallyCaptured',
    defaultMessage: 'Partially Captured',
  }),
  partially_paid: message({
    id: 'tillbook_app.payments.filters.status.partiallyPaid',
    defaultMessage: 'Partially Paid',
  }),
  partially_refunded: message({
    id: 'tillbook_app.payments.filters.status.partiallyRefunded',
    defaultMessage: 'Partially Refunded',
  }),
  pending: message({ id: 'tillbook_app.payments.filters.status.pending', defaultMessage: 'Pending' }),
  refund_pending: message({
    id: 'tillbook_app.payments.filters.status.refundPending',
    defaultMessage: 'Refund Pending',
  }),
  refunded: message({ id: 'tillbook_app.payments.filters.status.refunded', defaultMessage: 'Refunded' }),
  rerouted: message({ id: 'tillbook_app.payments.filters.status.rerouted', defaultMessage: 'Rerouted' }),
  successful: message({ id: 'tillbook_app.payments.filters.status.succeeded', defaultMessage: 'Succeeded' }),
  uncaptured: message({
    id: 'tillbook_app.payments.filters.status.uncaptured',
    defaultMessage: 'Uncaptured',
  }),
  waiting_on_funding: message({
    id: 'tillbook_app.payments.filters.status.waitingOnFunding',
    defaultMessage: 'Waiting on Funding',
  }),
  won: message({ id: 'tillbook_app.payments.filters.status.disputeWon', defaultMessage: 'Dispute won' }),
} as const
