/*
 * Holds the texts of the payment link detail screen as descriptors, each pairing an id with an
 * English default, so code can pass a message around and turn it into words only where an intl
 * object is at hand. paymentLinkSettingTexts picks descriptors by rule, and the components and the
 * actions hook format them for display. The key names are part of the types too: the settings rows
 * and the action builder accept keys and index this object with them, so renaming one means
 * changing those callers. Rewording a default leaves them alone but can break tests that compare
 * the English text.
 */
import { message } from '@wisp/intl'

/**
 * PaymentLinkDetailUi compares a status label with statusPaused by identity, so status code must
 * return the entry from here and not a copy with the same text. Key and wording can differ:
 * statusArchived reads "Deactivated" and covers an inactive link as well as one with archived
 * dependencies. An id cannot be derived from its key either, since moreVisits has an id ending in
 * morePayments. productItemQuantity needs an argument named quantity, which Product formats
 * beforehand, so 1200 arrives as text such as "1,200" in English.
 */
export const paymentLinkDetailMessages = {
  navigationTitle: message({
    id: 'tillbook_app.paymentLinkDetail.navigationTitle',
    defaultMessage: 'Payment link',
  }),
  failedToLoad: message({
    id: 'tillbook_app.paymentLinkDetail.failedToLoad',
    defaultMessage: 'Payment link failed to load',
  }),
  statusActive: message({ id: 'tillbook_app.paymentLinkDetail.statusActive', defaultMessage: 'Active' }),
  statusPaused: message({ id: 'tillbook_app.paymentLinkDetail.statusPaused', defaultMessage: 'Paused' }),
  statusArchived: message({
    id: 'tillbook_app.paymentLinkDetail.statusArchived',
    defaultMessage: 'Deactivated',
  }),
  archivedWarning: message({
    id: 'tillbook_app.paymentLinkDetail.archivedWarning',
    defaultMessage: "Customers can't pay with this link, because a product or price in it has been archived.",
  }),
  pausedWarning: message({
    id: 'tillbook_app.paymentLinkDetail.pausedWarning',
    defaultMessage: "Customers can't pay with this link until your account can accept payments.",
  }),
  copyLink: message({ id: 'tillbook_app.paymentLinkDetail.copyLink', defaultMessage: 'Copy link' }),
  linkCopied: message({
    id: 'tillbook_app.paymentLinkDetail.linkCopied',
    defaultMessage: 'Link copied to clipboard',
  }),
  qrCode: message({ id: 'tillbook_app.paymentLinkDetail.qrCode', defaultMessage: 'QR code' }),
  shareLink: message({ id: 'tillbook_app.paymentLinkDetail.shareLink', defaultMessage: 'Share link' }),
  viewLink: message({ id: 'tillbook_app.paymentLinkDetail.viewLink', defaultMessage: 'View link' }),
  openFailed: message({
    id: 'tillbook_app.paymentLinkDetail.openFailed',
    defaultMessage: 'The link could not be opened.',
  }),
  deactivate: message({ id: 'tillbook_app.paymentLinkDetail.deactivate', defaultMessage: 'Deactivate link' }),
  activate: message({ id: 'tillbook_app.paymentLinkDetail.activate', defaultMessage: 'Activate link' }),
  deactivateTitle: message({
    id: 'tillbook_app.paymentLinkDetail.deactivateTitle',
    defaultMessage: 'Deactivate this link?',
  }),
  deactivateMessage: message({
    id: 'tillbook_app.paymentLinkDetail.deactivateMessage',
    defaultMessage: "Customers can't pay with it until you activate it again.",
  }),
  deactivateConfirm: message({
    id: 'tillbook_app.paymentLinkDetail.deactivateConfirm',
    defaultMessage: 'Deactivate',
  }),
  deactivated: message({
    id: 'tillbook_app.paymentLinkDetail.deactivated',
    defaultMessage: 'Payment link deactivated',
  }),
  activated: message({
    id: 'tillbook_app.paymentLinkDetail.activated',
    defaultMessage: 'Payment link activated',
  }),
  products: message({ id: 'tillbook_app.paymentLinkDetail.products', defaultMessage: 'Products' }),
  productItemQuantity: message({
    id: 'tillbook_app.paymentLinkDetail.productItemQuantity',
    defaultMessage: 'Quantity: {quantity}',
  }),
  settings: message({ id: 'tillbook_app.paymentLinkDetail.settings', defaultMessage: 'Settings' }),
  paymentMethods: message({
    id: 'tillbook_app.paymentLinkDetail.paymentMethods',
    defaultMessage: 'Payment methods',
  }),
  addresses: message({ id: 'tillbook_app.paymentLinkDetail.addresses', defaultMessage: 'Addresses' }),
  billingAndShipping: message({
    id: 'tillbook_app.paymentLinkDetail.billingAndShipping',
    defaultMessage: 'Billing and shipping',
  }),
  billingAddressOnly: message({
    id: 'tillbook_app.paymentLinkDetail.billingAddressOnly',
    defaultMessage: 'Billing only',
  }),
  noAddressCollection: message({
    id: 'tillbook_app.paymentLinkDetail.noAddressCollection',
    defaultMessage: 'Not collected',
  }),
  phoneNumber: message({
    id: 'tillbook_app.paymentLinkDetail.phoneNumber',
    defaultMessage: 'Require phone number',
  }),
  taxIds: message({ id: 'tillbook_app.paymentLinkDetail.taxIds', defaultMessage: 'Collect tax IDs' }),
  promotionCodes: message({
    id: 'tillbook_app.paymentLinkDetail.promotionCodes',
    defaultMessage: 'Allow promo codes',
  }),
  automaticTax: message({
    id: 'tillbook_app.paymentLinkDetail.automaticTax',
    defaultMessage: 'Collect taxes automatically',
  }),
  saveDetails: message({
    id: 'tillbook_app.paymentLinkDetail.saveDetails',
    defaultMessage: 'Save payment details',
  }),
  saveCustomerDetailsSetViaApi: message({
    id: 'tillbook_app.paymentLinkDetail.saveCustomerDetailsSetViaApi',
    defaultMessage: 'Set through the API',
  }),
  collectPaymentMethod: message({
    id: 'tillbook_app.paymentLinkDetail.collectPaymentMethod',
    defaultMessage: 'Collect payment method',
  }),
  always: message({ id: 'tillbook_app.paymentLinkDetail.always', defaultMessage: 'Always' }),
  ifRequired: message({ id: 'tillbook_app.paymentLinkDetail.ifRequired', defaultMessage: 'If required' }),
  payButton: message({ id: 'tillbook_app.paymentLinkDetail.payButton', defaultMessage: 'Checkout button' }),
  submitTypePay: message({ id: 'tillbook_app.paymentLinkDetail.submitTypePay', defaultMessage: 'Pay' }),
  submitTypeBook: message({ id: 'tillbook_app.paymentLinkDetail.submitTypeBook', defaultMessage: 'Book' }),
  submitTypeDonate: message({
    id: 'tillbook_app.paymentLinkDetail.submitTypeDonate',
    defaultMessage: 'Donate',
  }),
  submitTypeSubscribe: message({
    id: 'tillbook_app.paymentLinkDetail.submitTypeSubscribe',
    defaultMessage: 'Subscribe',
  }),
  afterPayment: message({
    id: 'tillbook_app.paymentLinkDetail.afterPayment',
    defaultMessage: 'After payment',
  }),
  completionBehaviorConfirmationPageDefault: message({
    id: 'tillbook_app.paymentLinkDetail.completionBehaviorConfirmationPageDefault',
    defaultMessage: 'Confirmation page',
  }),
  completionBehaviorConfirmationPageCustom: message({
    id: 'tillbook_app.paymentLinkDetail.completionBehaviorConfirmationPageCustom',
    defaultMessage: 'Confirmation page with your message',
  }),
  yes: message({ id: 'tillbook_app.paymentLinkDetail.yes', defaultMessage: 'Yes' }),
  no: message({ id: 'tillbook_app.paymentLinkDetail.no', defaultMessage: 'No' }),
  visits: message({ id: 'tillbook_app.paymentLinkDetail.visits', defaultMessage: 'Visits' }),
  noVisits: message({ id: 'tillbook_app.paymentLinkDetail.noVisits', defaultMessage: 'No visits yet' }),
  notPaid: message({ id: 'tillbook_app.paymentLinkDetail.notPaid', defaultMessage: 'Not paid' }),
  visitsFailed: message({
    id: 'tillbook_app.paymentLinkDetail.visitsFailed',
    defaultMessage: 'Visits could not be loaded.',
  }),
  moreVisits: message({ id: 'tillbook_app.paymentLinkDetail.morePayments', defaultMessage: 'Show more' }),
} as const
