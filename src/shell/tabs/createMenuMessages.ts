/*
 * Holds the labels of the create menu, which `useRootTabCreateActions` looks up by key.
 */
import { message } from '@wisp/intl'

/**
 * `createPayment` and `sendInvoice` are alternative labels of one menu item. The hook's test
 * compares the default texts, so a new wording has to be changed there too.
 */
export const createMenuMessages = {
  createPayment: message({
    id: 'tillbook_app.createPayment',
    defaultMessage: 'Charge card or send invoice',
  }),
  sendInvoice: message({ id: 'tillbook_app.sendInvoice', defaultMessage: 'Send invoice' }),
  createPaymentLink: message({
    id: 'tillbook_app.createPaymentLink',
    defaultMessage: 'Create payment link',
  }),
  createCustomer: message({ id: 'tillbook_app.createCustomer', defaultMessage: 'Create customer' }),
  createPayout: message({ id: 'tillbook_app.createPayout', defaultMessage: 'Pay out funds' }),
  scanCheck: message({ id: 'tillbook_app.scanCheck', defaultMessage: 'Submit check' }),
}
