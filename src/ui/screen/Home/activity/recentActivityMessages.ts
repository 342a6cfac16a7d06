/*
 * Holds the texts of the activity feed: fixed labels, and row titles keyed by event type.
 * `mapEventToActivityItem` looks a title up and formats it with `amount`, which it passes even
 * when undefined; each title therefore has an `undefined` branch that reads well without a sum.
 * The won and lost dispute keys are built there from the status of a closed dispute. A type with
 * no entry here is shown to the user by its raw name, so a newly requested event type needs a
 * title as well.
 */
import { message, type MessageDescriptor } from '@wisp/intl'

/**
 * `trialWillEnd` is not among the titles by type, because the mapper handles that event before the
 * lookup. It appends the distance to the trial's end after a space, giving for example "Trial
 * ending in 3 days", and uses the text alone when the end is unknown. A translation must therefore
 * read well both ways, with the time coming last. The message takes no `amount`, unlike the row
 * titles below.
 */
export const recentActivityMessages = {
  emptyTitle: message({ id: 'tillbook_app.recentActivity.emptyTitle', defaultMessage: 'No recent activity' }),
  emptySubtitle: message({
    id: 'tillbook_app.recentActivity.emptySubtitle',
    defaultMessage: 'Activity from your account will appear here',
  }),
  today: message({ id: 'tillbook_app.recentActivity.section.today', defaultMessage: 'Today' }),
  yesterday: message({ id: 'tillbook_app.recentActivity.section.yesterday', defaultMessage: 'Yesterday' }),
  trialWillEnd: message({ id: 'tillbook_app.recentActivity.trialWillEnd', defaultMessage: 'Trial ending' }),
}

/** Row titles by event type. A closed dispute is titled by its outcome. */
export const eventTitles: Readonly<Record<string, MessageDescriptor>> = {
  'charge.succeeded': message({
    id: 'tillbook_app.recentActivity.chargeSucceededTitle',
    defaultMessage: '{amount, select, undefined {Payment received} other {{amount} payment received}}',
  }),
  'charge.failed': message({
    id: 'tillbook_app.recentActivity.chargeFailedTitle',
    defaultMessage: '{amount, select, undefined {Payment failed} other {{amount} payment failed}}',
  }),
  'charge.refunded': message({
    id: 'tillbook_app.recentActivity.chargeRefundedTitle',
    defaultMessage: '{amount, select, undefined {Refund issued} other {{amount} refund issued}}',
  }),
  'charge.dispute.created': message({
    id: 'tillbook_app.recentActivity.disputeCreatedTitle',
    defaultMessage: '{amount, select, undefined {Dispute opened} other {{amount} dispute opened}}',
  }),
  'charge.dispute.closed': message({
    id: 'tillbook_app.recentActivity.disputeClosedTitle',
    defaultMessage: '{amount, select, undefined {Dispute closed} other {{amount} dispute closed}}',
  }),
  'charge.dispute.won': message({
    id: 'tillbook_app.recentActivity.disputeWonTitle',
    defaultMessage: '{amount, select, undefined {Dispute won} other {{amount} dispute won}}',
  }),
  'charge.dispute.lost': message({
    id: 'tillbook_app.recentActivity.disputeLostTitle',
    defaultMessage: '{amount, select, undefined {Dispute lost} other {{amount} dispute lost}}',
  }),
  'customer.created': message({
    id: 'tillbook_app.recentActivity.customerCreatedTitle',
    defaultMessage: '{amount, select, undefined {Customer added} other {{amount} customer added}}',
  }),
  'customer.subscription.created': message({
    id: 'tillbook_app.recentActivity.subscriptionCreatedTitle',
    defaultMessage:
      '{amount, select, undefined {Subscription started} other {{amount} subscription started}}',
  }),
  'customer.subscription.deleted': message({
    id: 'tillbook_app.recentActivity.subscriptionDeletedTitle',
    defaultMessage:
      '{amount, select, undefined {Subscription canceled} other {{amount} subscription canceled}}',
  }),
  'invoice.paid': message({
    id: 'tillbook_app.recentActivity.invoicePaidTitle',
    defaultMessage: '{amount, select, undefined {Invoice paid} other {{amount} invoice paid}}',
  }),
  'invoice.payment_failed': message({
    id: 'tillbook_app.recentActivity.invoiceFailedTitle',
    defaultMessage:
      '{amount, select, undefined {Invoice payment failed} other {{amount} invoice payment failed}}',
  }),
  'payout.paid': message({
    id: 'tillbook_app.recentActivity.payoutPaidTitle',
    defaultMessage: '{amount, select, undefined {Payout arrived} other {{amount} payout arrived}}',
  }),
  'payout.failed': message({
    id: 'tillbook_app.recentActivity.payoutFailedTitle',
    defaultMessage: '{amount, select, undefined {Payout failed} other {{amount} payout failed}}',
  }),
  'vigilo.early_fraud_warning.created': message({
    id: 'tillbook_app.recentActivity.fraudWarningTitle',
    defaultMessage: '{amount, select, undefined {Fraud warning} other {{amount} fraud warning}}',
  }),
}
