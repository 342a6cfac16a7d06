/*
 * Holds the texts of the payout detail page, each as an id with an English default. This module
 * only describes the messages: the sections pass them to intl.formatMessage while rendering. The
 * error texts of the header, the details and the timeline take another path, as they are given to
 * sectionOptions where each section is attached to its data.
 */
import { message } from '@wisp/intl'

/**
 * navTitle is the fallback for a route that carries no usable amount. Each trace status has a
 * label for its badge and a tooltip, while traceIdTooltip belongs to the row that shows an actual
 * ID. The two transaction errors share their wording but have separate ids, so they can be
 * translated apart. The ids are not uniform, with "payout_details" in the first and "payoutDetail"
 * in the rest, so copy them exactly: a changed id no longer matches its translations.
 */
export const payoutDetailMessages = {
  navTitle: message({ id: 'tillbook_app.payout_details.nav_title', defaultMessage: 'Payout details' }),
  headerError: message({
    id: 'tillbook_app.payoutDetail.header.unexpected_error',
    defaultMessage: 'Unable to load payout',
  }),
  detailsError: message({
    id: 'tillbook_app.payoutDetail.details.unexpected_error',
    defaultMessage: 'Unable to load details',
  }),
  arrivalDate: message({
    id: 'tillbook_app.payoutDetail.details.arrivalDate',
    defaultMessage: 'Arrival date',
  }),
  deliveryMethod: message({
    id: 'tillbook_app.payoutDetail.details.deliveryMethod',
    defaultMessage: 'Delivery method',
  }),
  instant: message({
    id: 'tillbook_app.payoutDetail.details.deliveryMethod.instant',
    defaultMessage: 'Instant',
  }),
  standard: message({
    id: 'tillbook_app.payoutDetail.details.deliveryMethod.standard',
    defaultMessage: 'Standard',
  }),
  fee: message({ id: 'tillbook_app.payoutDetail.details.fee', defaultMessage: 'Fee' }),
  payoutId: message({ id: 'tillbook_app.payoutDetail.details.payoutId', defaultMessage: 'Payout ID' }),
  traceId: message({ id: 'tillbook_app.payoutDetail.details.traceId', defaultMessage: 'Trace ID' }),
  traceIdTooltip: message({
    id: 'tillbook_app.payoutDetail.details.traceId.tooltip',
    defaultMessage:
      'Your bank might ask you for this ID if you contact them about a payout. Keep in mind that some banks call this a "reference number" or something similar.',
  }),
  traceSupported: message({
    id: 'tillbook_app.payoutDetail.details.traceId.status.supported',
    defaultMessage: 'Supported',
  }),
  traceSupportedTooltip: message({
    id: 'tillbook_app.payoutDetail.details.traceId.status.tooltip.supported',
    defaultMessage:
      'The Trace ID is a unique identifier for a payout that our banking partners create to help you track missing or delayed payouts.',
  }),
  tracePending: message({
    id: 'tillbook_app.payoutDetail.details.traceId.status.pending',
    defaultMessage: 'Pending',
  }),
  tracePendingTooltip: message({
    id: 'tillbook_app.payoutDetail.details.traceId.status.tooltip.pending',
    defaultMessage:
      'When a payout is marked as paid, Zorvak attempts to retrieve the Trace ID from the banking partner for up to 10 days.',
  }),
  traceUnsupported: message({
    id: 'tillbook_app.payoutDetail.details.traceId.status.unsupported',
    defaultMessage: 'Unsupported',
  }),
  traceUnsupportedTooltip: message({
    id: 'tillbook_app.payoutDetail.details.traceId.status.tooltip.unsupported',
    defaultMessage:
      'There are some scenarios where the Trace ID cannot be provided, such as when the payout has failed or the Trace ID is not supported for the country and currency combination.',
  }),
  metadata: message({ id: 'tillbook_app.payoutDetail.metadata.sectionTitle', defaultMessage: 'Metadata' }),
  timeline: message({ id: 'tillbook_app.payoutDetail.timeline.sectionTitle', defaultMessage: 'Timeline' }),
  timelineError: message({
    id: 'tillbook_app.payoutDetail.timeline.error',
    defaultMessage: 'Unable to load timeline',
  }),
  transactions: message({
    id: 'tillbook_app.payoutDetail.balanceTransactions.section_title',
    defaultMessage: 'Transactions',
  }),
  transactionsError: message({
    id: 'tillbook_app.payoutDetail.balanceTransactions.unexpected_error',
    defaultMessage: 'Unable to load transactions',
  }),
  transactionsListError: message({
    id: 'tillbook_app.payoutDetail.transactionsList.unexpected_error',
    defaultMessage: 'Unable to load transactions',
  }),
}
