/*
 * Collects the texts of the payment flow as message descriptors, each an id with an English
 * default. Nothing is formatted here: a screen passes a descriptor to `intl.formatMessage` when it
 * renders, along with values for the placeholders. The entries run roughly in the order of the
 * flow, from titles and the details form to success and failure.
 */
import { message } from '@wisp/intl'

export const createPaymentMessages = {
  createPayment: message({
    id: 'tillbook_app.createPayment.index.title',
    defaultMessage: 'Create a payment',
  }),
  createInvoice: message({
    id: 'tillbook_app.createPayment.createInvoice.title',
    defaultMessage: 'Create an invoice',
  }),
  currencies: message({
    id: 'tillbook_app.createPayment.currencies.title',
    defaultMessage: 'Currencies',
  }),
  customers: message({
    id: 'tillbook_app.createPayment.chooseCustomer.title',
    defaultMessage: 'Customers',
  }),
  cancel: message({ id: 'tillbook_app.createPayment.cancel', defaultMessage: 'Cancel' }),
  done: message({ id: 'tillbook_app.createPayment.done', defaultMessage: 'Done' }),
  sendReceiptTitle: message({
    id: 'tillbook_app.createPayment.sendReceipt.title',
    defaultMessage: 'Send receipt',
  }),
  receiptSentTitle: message({
    id: 'tillbook_app.createPayment.receiptSent.title',
    defaultMessage: 'Receipt sent',
  }),

  currency: message({
    id: 'tillbook_app.createPayment.enterDetails.currency',
    defaultMessage: 'Currency:',
  }),
  description: message({
    id: 'tillbook_app.createPayment.enterDetails.description',
    defaultMessage: 'Description:',
  }),
  optional: message({
    id: 'tillbook_app.createPayment.enterDetails.optional',
    defaultMessage: 'Optional',
  }),
  descriptionPlaceholder: message({
    id: 'tillbook_app.createPayment.enterDetails.descriptionInputPlaceholder',
    defaultMessage: 'Add description',
  }),
  customer: message({
    id: 'tillbook_app.createPayment.enterDetails.customer',
    defaultMessage: 'Customer:',
  }),
  addCustomer: message({
    id: 'tillbook_app.createPayment.enterDetails.customerActionText',
    defaultMessage: '+ Add customer',
  }),
  continue: message({
    id: 'tillbook_app.createPayment.enterDetails.continue',
    defaultMessage: 'Continue',
  }),

  paymentSuccessful: message({
    id: 'tillbook_app.createPayment.paymentSuccessful.title',
    defaultMessage: 'Payment successful',
  }),
  paymentSuccessfulDescription: message({
    id: 'tillbook_app.createPayment.paymentSuccessful.description',
    defaultMessage: "We've processed your charge for {amount}.",
  }),
  // At a glance, "Payment successful" would let the next customer leave without paying.
  earlierPaymentSuccessful: message({
    id: 'tillbook_app.createPayment.paymentSuccessful.earlierTitle',
    defaultMessage: 'Earlier charge went through',
  }),
  earlierPaymentSuccessfulDescription: message({
    id: 'tillbook_app.createPayment.paymentSuccessful.earlierDescription',
    defaultMessage: 'Your earlier charge of {amount} went through, so nothing was charged this time.',
  }),
  invoiceSent: message({
    id: 'tillbook_app.createPayment.invoiceSent.title',
    defaultMessage: 'Invoice sent',
  }),
  invoiceSentDescription: message({
    id: 'tillbook_app.createPayment.invoiceSent.description',
    defaultMessage: 'Invoice for {amount} sent to {customerName}.',
  }),
  sendReceipt: message({
    id: 'tillbook_app.createPayment.paymentSuccessful.sendReceipt',
    defaultMessage: 'Send receipt',
  }),
  newTransaction: message({
    id: 'tillbook_app.createPayment.paymentSuccessful.newTransaction',
    defaultMessage: 'New transaction',
  }),

  paymentUnsuccessful: message({
    id: 'tillbook_app.createPayment.paymentUnsuccessful.title',
    defaultMessage: 'Payment unsuccessful',
  }),
  paymentNotConfirmed: message({
    id: 'tillbook_app.createPayment.paymentNotConfirmed.title',
    defaultMessage: 'Payment not confirmed',
  }),
  somethingWentWrong: message({
    id: 'tillbook_app.createPayment.paymentUnsuccessful.description',
    defaultMessage: 'Something went wrong.',
  }),
  cardNotSupported: message({
    id: 'tillbook_app.createPayment.paymentUnsuccessful.cardNotSupported',
    defaultMessage: "This card type can't be used for Tap to Pay. Try a different card.",
  }),
}
