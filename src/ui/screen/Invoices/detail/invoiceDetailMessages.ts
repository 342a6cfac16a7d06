/*
 * Holds the texts of the invoice detail screen and its two sheets, each with a stable id and an
 * English default. The messages are only descriptors: components pass them to `intl.formatMessage`
 * when rendering, which picks the text and fills in placeholders. They are split into three
 * groups, one for the screen and one for each sheet, so a sheet can have its own title even where
 * the wording matches the menu item that opens it. The tests find elements by the default texts,
 * so rewording one means adjusting them too.
 */
import { message } from '@wisp/intl'

/**
 * The keys are part of the contract: the summary takes its row labels as keys of this object, and
 * the success toasts pick `statusChanged` or `reminderSent` by name. `{amount}` expects text
 * already formatted with its currency, such as "$120.00", which gives "$120.00 invoice". The title
 * and the share title read alike but have separate ids, so they can be translated differently.
 * `noDescription` stands in for an empty line description and is followed by the quantity, as in
 * "No description × 1".
 */
export const invoiceDetailMessages = {
  title: message({ id: 'tillbook_app.invoice.title', defaultMessage: '{amount} invoice' }),
  id: message({ id: 'tillbook_app.invoice.id', defaultMessage: 'ID' }),
  status: message({ id: 'tillbook_app.invoice.status', defaultMessage: 'Status' }),
  number: message({ id: 'tillbook_app.invoice.number', defaultMessage: 'Number' }),
  billedTo: message({ id: 'tillbook_app.invoice.billedTo', defaultMessage: 'Billed to' }),
  memo: message({ id: 'tillbook_app.invoice.memo', defaultMessage: 'Memo' }),
  created: message({ id: 'tillbook_app.invoice.created', defaultMessage: 'Created' }),
  finalised: message({ id: 'tillbook_app.invoice.finalised', defaultMessage: 'Finalised' }),
  currency: message({ id: 'tillbook_app.invoice.currency', defaultMessage: 'Currency' }),
  paymentsHeading: message({ id: 'tillbook_app.invoice.paymentsHeading', defaultMessage: 'Payments' }),
  noPayments: message({ id: 'tillbook_app.invoice.noPayments', defaultMessage: 'No payments' }),
  subscriptionHeading: message({
    id: 'tillbook_app.invoice.subscriptionHeading',
    defaultMessage: 'Subscription',
  }),
  summaryHeading: message({ id: 'tillbook_app.invoice.summaryHeading', defaultMessage: 'Summary' }),
  noDescription: message({ id: 'tillbook_app.invoice.noDescription', defaultMessage: 'No description' }),
  subtotal: message({ id: 'tillbook_app.invoice.subtotal', defaultMessage: 'Subtotal' }),
  tax: message({ id: 'tillbook_app.invoice.tax', defaultMessage: 'Tax' }),
  total: message({ id: 'tillbook_app.invoice.total', defaultMessage: 'Total' }),
  appliedBalance: message({ id: 'tillbook_app.invoice.appliedBalance', defaultMessage: 'Applied balance' }),
  amountPaid: message({ id: 'tillbook_app.invoice.amountPaid', defaultMessage: 'Amount paid' }),
  amountRemaining: message({
    id: 'tillbook_app.invoice.amountRemaining',
    defaultMessage: 'Amount remaining',
  }),
  totalCredit: message({ id: 'tillbook_app.invoice.totalCredit', defaultMessage: 'Total credit' }),
  submitCheck: message({ id: 'tillbook_app.invoice.submitCheck', defaultMessage: 'Submit check' }),
  copyLink: message({ id: 'tillbook_app.invoice.copyLink', defaultMessage: 'Copy link' }),
  shareLink: message({ id: 'tillbook_app.invoice.shareLink', defaultMessage: 'Share link' }),
  viewLink: message({ id: 'tillbook_app.invoice.viewLink', defaultMessage: 'View link' }),
  sendReminder: message({ id: 'tillbook_app.invoice.sendReminder', defaultMessage: 'Send reminder' }),
  changeStatus: message({ id: 'tillbook_app.invoice.changeStatus', defaultMessage: 'Change status' }),
  shareActionTitle: message({
    id: 'tillbook_app.invoice.shareActionTitle',
    defaultMessage: '{amount} invoice',
  }),
  failedToLoad: message({
    id: 'tillbook_app.invoice.failedToLoad',
    defaultMessage: 'Invoice failed to load',
  }),
  statusChanged: message({ id: 'tillbook_app.invoice.statusChanged', defaultMessage: 'Status changed' }),
  reminderSent: message({ id: 'tillbook_app.invoice.reminderSent', defaultMessage: 'Reminder sent' }),
} as const

/**
 * Offers two sets of button texts because the sheet differs by look: the classic one is confirmed
 * with "Confirm", the 2026 one with "Apply". The three status texts name the choices themselves,
 * and the tests select the radio buttons by them.
 */
export const changeStatusMessages = {
  title: message({ id: 'tillbook_app.invoice.changeStatus.title', defaultMessage: 'Change status' }),
  markAsPaid: message({ id: 'tillbook_app.invoice.changeStatus.markAsPaid', defaultMessage: 'Mark as paid' }),
  voidInvoice: message({
    id: 'tillbook_app.invoice.changeStatus.voidInvoice',
    defaultMessage: 'Void invoice',
  }),
  markUncollectible: message({
    id: 'tillbook_app.invoice.changeStatus.markUncollectible',
    defaultMessage: 'Mark as uncollectible',
  }),
  confirm: message({ id: 'tillbook_app.invoice.changeStatus.confirm', defaultMessage: 'Confirm' }),
  cancel: message({ id: 'tillbook_app.invoice.changeStatus.cancel', defaultMessage: 'Cancel' }),
  apply: message({ id: 'tillbook_app.invoice.changeStatus.apply', defaultMessage: 'Apply' }),
  clear: message({ id: 'tillbook_app.invoice.changeStatus.clear', defaultMessage: 'Clear' }),
} as const

/**
 * `noEmail` explains why pressing "Send" does nothing for a customer without an address.
 */
export const sendReminderMessages = {
  title: message({ id: 'tillbook_app.invoice.sendReminder.title', defaultMessage: 'Send reminder' }),
  emailLabel: message({ id: 'tillbook_app.invoice.sendReminder.emailLabel', defaultMessage: 'Send to' }),
  noEmail: message({
    id: 'tillbook_app.invoice.sendReminder.noEmail',
    defaultMessage: 'This customer has no email address.',
  }),
  send: message({ id: 'tillbook_app.invoice.sendReminder.send', defaultMessage: 'Send' }),
  cancel: message({ id: 'tillbook_app.invoice.sendReminder.cancel', defaultMessage: 'Cancel' }),
} as const
