import { message } from '@wisp/intl'

export const paymentsTabMessages = {
  payments: message({ id: 'tillbook_app.payments.tabs.payments', defaultMessage: 'Payments' }),
  invoices: message({ id: 'tillbook_app.payments.tabs.invoices', defaultMessage: 'Invoices' }),
  subscriptions: message({ id: 'tillbook_app.payments.tabs.subscriptions', defaultMessage: 'Subscriptions' }),
  paymentLinks: message({ id: 'tillbook_app.payments.tabs.paymentLinks', defaultMessage: 'Payment Links' }),
  customers: message({ id: 'tillbook_app.payments.tabs.customers', defaultMessage: 'Customers' }),
} as const
