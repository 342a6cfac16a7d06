/*
 * Holds the texts of the payment link flow as message descriptors, grouped by the stage that shows
 * them. Nothing is formatted here: a component passes a descriptor to intl.formatMessage, with
 * values where the text has placeholders. The tests find buttons and headings by the English
 * defaults, so rewording one can break them.
 */
import { message } from '@wisp/intl'

/**
 * Titles for the flow as a whole and for its tax category and currency steps.
 */
export const flowMessages = {
  indexTitle: message({
    id: 'tillbook_app.createPaymentLink.index.title',
    defaultMessage: 'Request a payment',
  }),
  taxCategoryTitle: message({
    id: 'tillbook_app.createPaymentLink.taxCategory.title',
    defaultMessage: 'Tax category',
  }),
  currencyTitle: message({
    id: 'tillbook_app.createPaymentLink.currency.title',
    defaultMessage: 'Currencies',
  }),
  createPaymentLink: message({
    id: 'tillbook_app.createPaymentLink.create.title',
    defaultMessage: 'Create a payment link',
  }),
} as const

/**
 * Covers both the product list and the price picker. createProductLinkButton needs a count: 0
 * gives "Continue", 1 gives "Continue (1 product)" and 3 gives "Continue (3 products)". The exact
 * =0 case is required, since English would otherwise put zero under "other" and show "Continue (0
 * products)". errorTitle also serves as the inline message when loading further prices fails.
 */
export const selectionMessages = {
  heading: message({ id: 'tillbook_app.payment_link_create.heading', defaultMessage: 'Pick a product' }),
  searchPlaceholder: message({
    id: 'tillbook_app.payment_link_create.search_placeholder',
    defaultMessage: 'Search products',
  }),
  addProduct: message({
    id: 'tillbook_app.payment_link_create.add_product',
    defaultMessage: 'Add a product',
  }),
  createProductLinkButton: message({
    id: 'tillbook_app.payment_link_create.create_product_link',
    defaultMessage:
      '{count, plural,\n        =0 {Continue}\n        one {Continue (# product)}\n        other {Continue (# products)}\n    }',
  }),
  emptyStateHeading: message({
    id: 'tillbook_app.payment_link_create.empty_state_heading',
    defaultMessage: 'No products found',
  }),
  emptyStateMessage: message({
    id: 'tillbook_app.payment_link_create.empty_state_message',
    defaultMessage: 'You can add new products with the button above.',
  }),
  errorTitle: message({
    id: 'tillbook_app.payment_link_create.error_title',
    defaultMessage: 'Something went wrong',
  }),
  errorSubtitle: message({
    id: 'tillbook_app.payment_link_create.error_subtitle',
    defaultMessage: 'Please try again later.',
  }),
  editProductButton: message({
    id: 'tillbook_app.payment_link_create.edit_product',
    defaultMessage: 'Edit',
  }),
  pickPriceTitle: message({
    id: 'tillbook_app.payment_link_create.pick_price_title',
    defaultMessage: 'Pick a price',
  }),
  defaultPrice: message({ id: 'tillbook_app.payment_link_create.default_price', defaultMessage: 'Default' }),
  morePrices: message({ id: 'tillbook_app.payment_link_create.more_prices', defaultMessage: 'Show more' }),
  doneButton: message({ id: 'tillbook_app.payment_link_create.done_button', defaultMessage: 'Done' }),
} as const

/**
 * Shown once the link exists, when the form can no longer be reached with Back. linkCopiedToast
 * confirms the action behind copyButtonLabel, so the two should keep describing the same thing.
 */
export const createdMessages = {
  title: message({
    id: 'tillbook_app.createPaymentLink.paymentLinkCreated.title',
    defaultMessage: 'Your link is ready',
  }),
  description: message({
    id: 'tillbook_app.createPaymentLink.paymentLinkCreated.description',
    defaultMessage: 'Next, share your link to get paid by anyone',
  }),
  copyButtonLabel: message({
    id: 'tillbook_app.createPaymentLink.paymentLinkCreated.copyButtonLabel',
    defaultMessage: 'Copy link',
  }),
  shareQRCodeButtonLabel: message({
    id: 'tillbook_app.createPaymentLink.paymentLinkCreated.shareQRCodeButtonLabel',
    defaultMessage: 'Share QR code',
  }),
  shareAnotherWayButtonLabel: message({
    id: 'tillbook_app.createPaymentLink.paymentLinkCreated.shareAnotherWayButtonLabel',
    defaultMessage: 'Share another way',
  }),
  linkCopiedToast: message({
    id: 'tillbook_app.createPaymentLink.paymentLinkCreated.linkCopiedToast',
    defaultMessage: 'Link copied to clipboard',
  }),
} as const
