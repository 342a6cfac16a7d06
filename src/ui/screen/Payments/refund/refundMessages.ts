/*
 * Holds the refund texts in one table, with their translation ids and default English wording, and
 * maps the statuses of an unfinished refund to the text that explains what is missing.
 * Placeholders such as `{amount}` take money that the caller has already formatted, so the
 * currency never has to be known here. Success, started, failed and unknown outcomes have separate
 * titles and banner texts, because an unknown outcome must not be worded as a failure.
 * `errorTitle` also has a second use: its default wording is the reason sent to analytics when an
 * error has no text of its own.
 */
import { lookUp } from '@/utils/lookUp'
import { message } from '@wisp/intl'

/** Shared by the refund form, the refund operation and the outcome banner. */
export const refundMessages = {
  title: message({ id: 'tillbook_app.refund.title', defaultMessage: '{amount} payment' }),
  remainingAmount: message({
    id: 'tillbook_app.refund.remaining_amount',
    defaultMessage: 'of remaining {amount}',
  }),
  amountTooHigh: message({
    id: 'tillbook_app.refund.amount_too_high',
    defaultMessage: 'Refund cannot be more than {maxAmount}',
  }),
  markAsFraudulent: message({
    id: 'tillbook_app.refund.mark_as_fraudulent',
    defaultMessage: 'Mark payment fraudulent',
  }),
  refundDisclaimer: message({
    id: 'tillbook_app.refund.disclaimer',
    defaultMessage: "Refunds take up to 5 to 10 days to appear on a customer's statement.",
  }),
  refundButton: message({ id: 'tillbook_app.refund.refund_button', defaultMessage: 'Refund' }),
  refundingButton: message({ id: 'tillbook_app.refund.refunding_button', defaultMessage: 'Refunding...' }),
  anotherRefundInProgress: message({
    id: 'tillbook_app.refund.another_refund_in_progress',
    defaultMessage: 'Another refund is being processed. You can try this refund when it finishes.',
  }),
  successTitle: message({ id: 'tillbook_app.refund.success_title', defaultMessage: 'Refund successful' }),
  successSubtitle: message({
    id: 'tillbook_app.refund.success_subtitle',
    defaultMessage: '{amount} has been refunded',
  }),
  startedTitle: message({ id: 'tillbook_app.refund.started_title', defaultMessage: 'Refund started' }),
  startedPending: message({
    id: 'tillbook_app.refund.started_pending',
    defaultMessage: 'The refund of {amount} is still being processed',
  }),
  startedRequiresAction: message({
    id: 'tillbook_app.refund.started_requires_action',
    defaultMessage: 'The customer has to respond before {amount} can be refunded',
  }),
  doneButton: message({ id: 'tillbook_app.refund.done_button', defaultMessage: 'Done' }),
  errorTitle: message({ id: 'tillbook_app.refund.error_title', defaultMessage: 'Refund failed' }),
  unknownTitle: message({ id: 'tillbook_app.refund.unknown_title', defaultMessage: 'Refund not confirmed' }),
  unknownOutcome: message({
    id: 'tillbook_app.refund.unknown_outcome',
    defaultMessage: 'This refund may have gone through. Trying again is safe: it will not be made twice.',
  }),
  approvalRequiredDescription: message({
    id: 'tillbook_app.refund.approval_required_description',
    defaultMessage:
      'Your refund request has been submitted and needs to be reviewed by another admin before it can be processed.',
  }),
  bannerSuccess: message({
    id: 'tillbook_app.refund.banner_success',
    defaultMessage: '{amount} refund complete. Tap to view details.',
  }),
  bannerStarted: message({
    id: 'tillbook_app.refund.banner_started',
    defaultMessage: '{amount} refund started. Tap to view details.',
  }),
  bannerFailure: message({
    id: 'tillbook_app.refund.banner_failure',
    defaultMessage: '{amount} refund failed. Tap to try again.',
  }),
  bannerUnknown: message({
    id: 'tillbook_app.refund.banner_unknown',
    defaultMessage: '{amount} refund not confirmed. Tap to check.',
  }),
  refundAmount: message({ id: 'tillbook_app.refund.refund_amount', defaultMessage: 'Refund Amount' }),
  tapCardInstruction: message({
    id: 'tillbook_app.refund.tap_card_instruction',
    defaultMessage: "Hold the customer's card near the top of your device to process the refund.",
  }),
  processing: message({ id: 'tillbook_app.refund.processing', defaultMessage: 'Processing refund...' }),
  connectingReader: message({
    id: 'tillbook_app.refund.connecting_reader',
    defaultMessage: 'Connecting to reader...',
  }),
  reconnectingReader: message({
    id: 'tillbook_app.refund.reconnecting_reader',
    defaultMessage: 'Reconnecting to reader...',
  }),
  connectReader: message({ id: 'tillbook_app.refund.connect_reader', defaultMessage: 'Connect Reader' }),
  retryRefund: message({ id: 'tillbook_app.refund.retry_refund', defaultMessage: 'Retry' }),
  cancelButton: message({ id: 'tillbook_app.refund.cancel_button', defaultMessage: 'Cancel' }),
  addAddress: message({ id: 'tillbook_app.refund.add_address', defaultMessage: 'Add address' }),
} as const

/** What a refund still lacks, by its status. Any other refund has been made. */
const missingSteps = {
  pending: refundMessages.startedPending,
  requires_action: refundMessages.startedRequiresAction,
}
/**
 * Returns the message itself rather than a flag, so a caller can both test it and format it. For
 * `pending` it gives `startedPending`, which with $10.00 reads "The refund of $10.00 is still
 * being processed". No result means that the caller words the refund as complete, and a card
 * reader refund, which has no status, relies on that. `failed` and `canceled` have no entry
 * either, so such refunds must be turned into failures before their status gets here. A new status
 * for an unfinished refund needs an entry in `missingSteps`, or it would be announced as
 * successful.
 */
export const findMissingStep = (status: string | null | undefined) => lookUp(missingSteps, status)
