/*
 * Holds the texts of the subscription flow with their ids and English defaults, grouped by the
 * step that shows them. Components pass an entry to `formatMessage`, together with values for the
 * names in braces. Those names are a contract with the callers: renaming `{email}` here without
 * changing the values object in the review would leave the sentence without its address.
 */
import { message } from '@wisp/intl'

/**
 * The keys of this object are the type of the argument of `titled` in the stack's layout, so
 * removing one that is used there breaks the build. Two entries serve twice: `indexTitle` is also
 * the title of the `createProduct` screen, and `reviewTitle` is also the label of the button that
 * leads from the product list to the review, so a new wording has to suit both places.
 */
export const flowMessages = {
  indexTitle: message({
    id: 'tillbook_app.createSubscription.index.title',
    defaultMessage: 'Choose product',
  }),
  taxCategoryTitle: message({
    id: 'tillbook_app.createSubscription.taxCategory.title',
    defaultMessage: 'Tax category',
  }),
  currencyTitle: message({
    id: 'tillbook_app.createSubscription.currency.title',
    defaultMessage: 'Currencies',
  }),
  choosePricingPlanTitle: message({
    id: 'tillbook_app.createSubscription.choosePricingPlan.title',
    defaultMessage: 'Choose pricing plan',
  }),
  reviewTitle: message({
    id: 'tillbook_app.createSubscription.review.title',
    defaultMessage: 'Review subscription',
  }),
}

/**
 * Handed to `ProductPicker` as props, since the picker takes its search, empty and error texts
 * from the screen that uses it. This lets the empty state speak of subscriptions.
 */
export const productMessages = {
  searchPlaceholder: message({
    id: 'tillbook_app.subscriptionCreate.searchPlaceholder',
    defaultMessage: 'Search products',
  }),
  emptyStateHeading: message({
    id: 'tillbook_app.subscriptionCreate.emptyStateHeading',
    defaultMessage: 'No products found',
  }),
  emptyStateMessage: message({
    id: 'tillbook_app.subscriptionCreate.emptyStateMessage',
    defaultMessage: 'Create a product to get started with subscriptions.',
  }),
  errorTitle: message({
    id: 'tillbook_app.subscriptionCreate.errorTitle',
    defaultMessage: 'Something went wrong',
  }),
  errorSubtitle: message({
    id: 'tillbook_app.subscriptionCreate.errorSubtitle',
    defaultMessage: 'Please try again',
  }),
}

/**
 * The footer text picks a branch by `interval`, then a plural form by `count`. With currency USD,
 * interval `month` and count 3 it ends in "USD, billed every 3 months"; with count 1 the number is
 * left out: "billed every month". An interval outside the four listed falls to `other` and is
 * printed as it is. The spaces that end the joined strings separate the branches and do not show
 * in the result.
 */
export const pricingPlanMessages = {
  added: message({ id: 'tillbook_app.choosePricingPlan.added', defaultMessage: 'Added' }),
  footerCurrencyAndInterval: message({
    id: 'tillbook_app.choosePricingPlan.footerCurrencyAndInterval',
    defaultMessage:
      'Only showing products and prices with matching currency and interval: {currency}, billed every ' +
      '{interval, select, day {{count, plural, one {day} other {# days}}} ' +
      'week {{count, plural, one {week} other {# weeks}}} ' +
      'month {{count, plural, one {month} other {# months}}} ' +
      'year {{count, plural, one {year} other {# years}}} other {{interval}}}',
  }),
  emptyTitle: message({
    id: 'tillbook_app.choosePricingPlan.emptyTitle',
    defaultMessage: 'No pricing plans found',
  }),
  emptySubtitle: message({
    id: 'tillbook_app.choosePricingPlan.emptySubtitle',
    defaultMessage: 'This product has no recurring price.',
  }),
  errorTitle: message({
    id: 'tillbook_app.choosePricingPlan.errorTitle',
    defaultMessage: 'Could not load pricing plans',
  }),
  errorSubtitle: message({
    id: 'tillbook_app.choosePricingPlan.errorSubtitle',
    defaultMessage: 'Please try again',
  }),
}

/**
 * Some entries are alternatives for one place, so they should change together: the `exitUnknown`
 * texts replace the `exitDialog` ones when the outcome is unknown, and
 * `paymentMethodLabelWithDate` replaces `paymentMethodLabel` when the invoice has a next payment
 * attempt. `unknownOutcome` promises that a second confirmation does not charge twice, so a change
 * to how `useCreateSubscription` repeats a request has to keep that promise true.
 */
export const reviewMessages = {
  addAnotherProductButton: message({
    id: 'tillbook_app.subscriptionReview.addAnotherProductButton',
    defaultMessage: 'Add another product',
  }),
  totalLabel: message({ id: 'tillbook_app.subscriptionReview.totalLabel', defaultMessage: 'Total' }),
  totalFailed: message({
    id: 'tillbook_app.subscriptionReview.totalFailed',
    defaultMessage: 'The total could not be loaded.',
  }),
  confirmButton: message({
    id: 'tillbook_app.subscriptionReview.confirmButton',
    defaultMessage: 'Confirm',
  }),
  created: message({
    id: 'tillbook_app.subscriptionReview.created',
    defaultMessage: 'Subscription created',
  }),
  paymentOutstanding: message({
    id: 'tillbook_app.subscriptionReview.paymentOutstanding',
    defaultMessage: 'Subscription created. Its first payment is outstanding.',
  }),
  approvalRequiredDescription: message({
    id: 'tillbook_app.subscriptionReview.approvalRequiredDescription',
    defaultMessage:
      'Your subscription request has been submitted and needs to be reviewed by another admin before it can be created.',
  }),
  paymentMethodLabel: message({
    id: 'tillbook_app.subscriptionReview.paymentMethodLabel',
    defaultMessage: 'Will be automatically charged to {email}, {paymentMethod}.',
  }),
  paymentMethodLabelWithDate: message({
    id: 'tillbook_app.subscriptionReview.paymentMethodLabelWithDate',
    defaultMessage: 'Will be automatically charged on {date} to {email}, {paymentMethod}.',
  }),
  emptyStateMessage: message({
    id: 'tillbook_app.subscriptionReview.emptyStateMessage',
    defaultMessage: 'Add products to generate an invoice preview.',
  }),
  exitDialogMessage: message({
    id: 'tillbook_app.subscriptionReview.exitDialogMessage',
    defaultMessage: 'If you close, this subscription will be discarded.',
  }),
  exitDialogDiscard: message({
    id: 'tillbook_app.subscriptionReview.exitDialogDiscard',
    defaultMessage: 'Discard this subscription',
  }),
  exitDialogContinue: message({
    id: 'tillbook_app.subscriptionReview.exitDialogContinue',
    defaultMessage: 'Continue editing',
  }),
  unknownOutcome: message({
    id: 'tillbook_app.subscriptionReview.unknownOutcome',
    defaultMessage:
      'This subscription may have been created. Confirming again is safe: the customer will not be charged twice.',
  }),
  exitUnknownMessage: message({
    id: 'tillbook_app.subscriptionReview.exitUnknownMessage',
    defaultMessage:
      "This subscription may have been created. If you close, check the customer's subscriptions before you create it again.",
  }),
  exitUnknownClose: message({
    id: 'tillbook_app.subscriptionReview.exitUnknownClose',
    defaultMessage: 'Close',
  }),
}
