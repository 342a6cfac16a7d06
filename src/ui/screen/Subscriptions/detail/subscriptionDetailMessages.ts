/*
 * Holds the texts of the subscription detail screen as message descriptors: row labels, section
 * titles, notes for empty lists, plan titles, and the choices and outcomes of cancelling. Nothing
 * is formatted here. Callers pass an entry to `intl.formatMessage`, together with values for its
 * placeholders, or hand the descriptor on for another component to format.
 */
import { message } from '@wisp/intl'

/**
 * The names in braces are a contract with the callers: `nextValue` needs amount and date,
 * `periodValue` needs start and end, `chargeSince` needs chargeSummary and startDate. Renaming one
 * means changing both sides. A title for many plans takes two steps: with four plans, `morePlans`
 * formats a count of 3 as "3 more", and that text becomes `planN` in `multipleItemsTitle`, giving
 * "Plan 0 and 3 more". The cancel sheet picks `canceled` or `cancellationScheduled` by key, so
 * those two must accept the same call, without values. `as const` makes the entries readonly for
 * the type checker.
 */
export const subscriptionDetailMessages = {
  id: message({ id: 'tillbook_app.subscription.label.id', defaultMessage: 'ID' }),
  created: message({ id: 'tillbook_app.subscription.label.created', defaultMessage: 'Created' }),
  next: message({ id: 'tillbook_app.subscription.label.next', defaultMessage: 'Next' }),
  started: message({ id: 'tillbook_app.subscription.label.started', defaultMessage: 'Started' }),
  period: message({ id: 'tillbook_app.subscription.label.period', defaultMessage: 'Period' }),
  status: message({ id: 'tillbook_app.subscription.label.status', defaultMessage: 'Status' }),
  prices: message({ id: 'tillbook_app.subscription.label.prices', defaultMessage: 'Prices' }),
  coupons: message({ id: 'tillbook_app.subscription.label.coupons', defaultMessage: 'Coupons' }),
  invoices: message({ id: 'tillbook_app.subscription.label.invoices', defaultMessage: 'Invoices' }),
  ending: message({ id: 'tillbook_app.subscription.label.ending', defaultMessage: 'Ending' }),
  nextValue: message({ id: 'tillbook_app.subscription.value.next', defaultMessage: '{amount} on {date}' }),
  periodValue: message({ id: 'tillbook_app.subscription.value.period', defaultMessage: '{start} → {end}' }),
  twoItemsTitle: message({
    id: 'tillbook_app.subscription.value.twoItemsTitle',
    defaultMessage: '{plan1} and {plan2}',
  }),
  multipleItemsTitle: message({
    id: 'tillbook_app.subscription.value.multipleItemsTitle',
    defaultMessage: '{plan1} and {planN}',
  }),
  morePlans: message({
    id: 'tillbook_app.subscription.value.morePlans',
    defaultMessage: '{count, number} more',
  }),
  noPrices: message({ id: 'tillbook_app.subscription.noPrices', defaultMessage: 'No prices' }),
  noCoupons: message({ id: 'tillbook_app.subscription.noCoupons', defaultMessage: 'No coupons' }),
  noInvoices: message({ id: 'tillbook_app.subscription.noInvoices', defaultMessage: 'No invoices' }),
  chargeSince: message({
    id: 'tillbook_app.subscription.chargeSince',
    defaultMessage: '{chargeSummary} since {startDate}',
  }),
  cancelSubscription: message({
    id: 'tillbook_app.subscription.cancel_subscription',
    defaultMessage: 'Cancel subscription',
  }),
  cancelAtPeriodEnd: message({
    id: 'tillbook_app.subscription.cancelAtPeriodEnd',
    defaultMessage: 'End of current period',
  }),
  cancelImmediately: message({
    id: 'tillbook_app.subscription.cancelImmediately',
    defaultMessage: 'Immediately',
  }),
  cancellationApprovalRequiredDescription: message({
    id: 'tillbook_app.subscription.cancellationApprovalRequiredDescription',
    defaultMessage:
      'Your subscription cancellation request has been submitted and needs to be reviewed by another admin before it can be processed.',
  }),
  canceled: message({ id: 'tillbook_app.subscription.canceled', defaultMessage: 'Subscription canceled' }),
  cancellationScheduled: message({
    id: 'tillbook_app.subscription.cancellationScheduled',
    defaultMessage: 'Subscription will cancel at the end of the period',
  }),
  failedToLoad: message({
    id: 'tillbook_app.subscription.failedToLoad',
    defaultMessage: 'Subscription failed to load',
  }),
  couponApplied: message({
    id: 'tillbook_app.discount.coupon.applied',
    defaultMessage: '{amount} off {duration}',
  }),
} as const
