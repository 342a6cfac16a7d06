/*
 * Holds the texts of the payment methods in one table, so that components and hooks refer to them
 * by key. Each entry pairs a translation id with an English default. The entries are descriptors
 * and not finished strings: the users of the table pass them to formatMessage, which fills in the
 * placeholders. The table has no state and does no work beyond building these descriptors when the
 * module loads.
 */
import { message } from '@wisp/intl'

/**
 * Placeholders and markup must survive any rewording. {amount} stands in charge and
 * invoiceOutcomeUnknown, and {currency} in currencyNotSupported, where an expected currency of
 * "usd" reaches the user as "Tap to Pay takes only USD here." The [Link] pairs in needsAged2fa,
 * needsPhoneVerification and patchExpired mark the part that InlineLinkMarkupText is given an
 * address for. Wording also carries facts about money: outcomeUnknown must not claim that nothing
 * was charged, while chargeCanceled and readerConnectionInterrupted do. Of the two texts on a
 * missing customer email, customerEmailRequired suggests adding one and customerEmailMissing does
 * not, for users who may not edit customers.
 */
export const methodMessages = {
  tapToPay: message({ id: 'tillbook_app.createPayment.method.tapToPay', defaultMessage: 'Tap to Pay' }),
  tapToPayDescription: message({
    id: 'tillbook_app.createPayment.method.tapToPay.description',
    defaultMessage: 'Hold a card or phone against this device',
  }),
  card: message({ id: 'tillbook_app.createPayment.method.card', defaultMessage: 'Card' }),
  cardDescription: message({
    id: 'tillbook_app.createPayment.method.card.description',
    defaultMessage: 'Enter the card details',
  }),
  invoice: message({ id: 'tillbook_app.createPayment.method.invoice', defaultMessage: 'Invoice' }),
  invoiceDescription: message({
    id: 'tillbook_app.createPayment.method.invoice.description',
    defaultMessage: 'Email an invoice to a customer',
  }),
  charge: message({
    id: 'tillbook_app.createPayment.method.charge',
    defaultMessage: 'Charge {amount}',
  }),
  sendInvoice: message({
    id: 'tillbook_app.createPayment.method.sendInvoice',
    defaultMessage: 'Send invoice',
  }),
  next: message({ id: 'tillbook_app.createPayment.method.next', defaultMessage: 'Next' }),

  outcomeUnknown: message({
    id: 'tillbook_app.createPayment.outcomeUnknown',
    defaultMessage:
      "We couldn't find out whether this payment went through. Check your payments before you charge again.",
  }),

  chargesNotEnabled: message({
    id: 'tillbook_app.createPayment.cardPaymentAcceptanceStateDisabled.chargesNotEnabled',
    defaultMessage: "Your account can't accept card payments yet. Activate it to start charging.",
  }),
  needsAged2fa: message({
    id: 'tillbook_app.createPayment.cardPaymentAcceptanceStateDisabled.needsAged2fa',
    defaultMessage:
      'To charge cards, two-step authentication must have been on for a while. [Link]Check your settings[/Link]',
  }),
  needsPhoneVerification: message({
    id: 'tillbook_app.createPayment.cardPaymentAcceptanceStateDisabled.needsPhoneVerification',
    defaultMessage: 'To charge cards, [Link]verify your phone number[/Link] first.',
  }),
  needsPrimaryUserPhoneVerification: message({
    id: 'tillbook_app.createPayment.cardPaymentAcceptanceStateDisabled.needsPrimaryUserPhoneVerification',
    defaultMessage: "To charge cards, the account's owner must verify their phone number first.",
  }),

  patchExpired: message({
    id: 'tillbook_app.createPayment.tapToPay.patchExpired',
    defaultMessage:
      "This device's security updates are too old for Tap to Pay. [Link]Learn how to update it[/Link]",
  }),
  currencyNotSupported: message({
    id: 'tillbook_app.createPayment.tapToPay.currencyNotSupported',
    defaultMessage: 'Tap to Pay takes only {currency} here.',
  }),
  enableTapToPay: message({
    id: 'tillbook_app.createPayment.tapToPay.enable',
    defaultMessage: 'Allow location access to use Tap to Pay',
  }),
  connected: message({
    id: 'tillbook_app.createPayment.tapToPay.connected',
    defaultMessage: 'Ready to take a card',
  }),
  reconnecting: message({
    id: 'tillbook_app.createPayment.tapToPay.reconnecting',
    defaultMessage: 'Reconnecting...',
  }),
  connecting: message({
    id: 'tillbook_app.createPayment.tapToPay.connecting',
    defaultMessage: 'Connecting...',
  }),
  tapToPayConnectionFailed: message({
    id: 'tillbook_app.createPayment.tapToPay.connectionFailed',
    defaultMessage: 'The connection failed.',
  }),
  tapToPayRetry: message({
    id: 'tillbook_app.createPayment.tapToPay.retry',
    defaultMessage: 'Try again',
  }),
  tapToPayAddAddress: message({
    id: 'tillbook_app.createPayment.tapToPay.addAddress',
    defaultMessage: 'Add address',
  }),
  chargeCanceled: message({
    id: 'tillbook_app.createPayment.tapToPay.chargeCanceled',
    defaultMessage: 'The payment was canceled. Nothing was charged.',
  }),
  readerConnectionInterrupted: message({
    id: 'tillbook_app.createPayment.tapToPay.readerConnectionInterrupted',
    defaultMessage: 'The card was not read. Nothing was charged. Try again.',
  }),
  phoneCallActive: message({
    id: 'tillbook_app.createPayment.tapToPay.phoneCallActive',
    defaultMessage: 'Cards cannot be read during a phone call. End the call and try again.',
  }),

  paymentMethod: message({
    id: 'tillbook_app.createPayment.card.paymentMethod',
    defaultMessage: 'Payment method',
  }),
  addCard: message({ id: 'tillbook_app.createPayment.card.addCard', defaultMessage: 'Add card' }),
  unnamedAccount: message({
    id: 'tillbook_app.createPayment.card.unnamedAccount',
    defaultMessage: 'Unnamed account',
  }),
  failedToCreatePaymentIntent: message({
    id: 'tillbook_app.createPayment.card.failedToCreatePaymentIntent',
    defaultMessage: 'The payment could not be started. Try again.',
  }),
  approvalRequiredDescription: message({
    id: 'tillbook_app.createPayment.card.approvalRequiredDescription',
    defaultMessage: 'The card has not been charged. You can take the payment once it is approved.',
  }),

  customerLabel: message({
    id: 'tillbook_app.createPayment.invoice.customer',
    defaultMessage: 'Customer',
  }),
  addCustomer: message({
    id: 'tillbook_app.createPayment.invoice.addCustomer',
    defaultMessage: 'Add customer',
  }),
  dueDateLabel: message({ id: 'tillbook_app.createPayment.invoice.dueDate', defaultMessage: 'Due date' }),
  customerEmailRequired: message({
    id: 'tillbook_app.createPayment.invoice.customerEmailRequired',
    defaultMessage: 'This customer has no email address. Add one, or choose another customer.',
  }),
  customerEmailMissing: message({
    id: 'tillbook_app.createPayment.invoice.customerEmailMissing',
    defaultMessage: 'This customer has no email address. Choose another customer.',
  }),
  addEmail: message({
    id: 'tillbook_app.createPayment.invoice.addEmail',
    defaultMessage: 'Add email address',
  }),
  unableToCreateInvoice: message({
    id: 'tillbook_app.createPayment.invoice.unableToCreateInvoice',
    defaultMessage: 'The invoice could not be created. Try again.',
  }),
  invoiceOutcomeUnknown: message({
    id: 'tillbook_app.createPayment.invoice.outcomeUnknown',
    defaultMessage:
      'The invoice for {amount} may have been sent. Trying again is safe: it will not be sent twice.',
  }),
}
