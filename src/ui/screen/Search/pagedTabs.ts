import { type MessageDescriptor, message } from '@wisp/intl'

export type SearchTabDefinition = { tabTitle: MessageDescriptor }

/** Placeholder: the categories of search, in the order of their tabs. */
export const pagedTabs = {
  payments: { tabTitle: message({ id: 'tillbook_app.search.tabs.payments', defaultMessage: 'Payments' }) },
  customers: {
    tabTitle: message({ id: 'tillbook_app.search.tabs.customers', defaultMessage: 'Customers' }),
  },
  invoices: { tabTitle: message({ id: 'tillbook_app.search.tabs.invoices', defaultMessage: 'Invoices' }) },
  subscriptions: {
    tabTitle: message({ id: 'tillbook_app.search.tabs.subscriptions', defaultMessage: 'Subscriptions' }),
  },
  payment_links: {
    tabTitle: message({ id: 'tillbook_app.search.tabs.paymentLinks', defaultMessage: 'Payment links' }),
  },
  payouts: { tabTitle: message({ id: 'tillbook_app.search.tabs.payouts', defaultMessage: 'Payouts' }) },
} satisfies Record<string, SearchTabDefinition>

export type PagedTabKey = keyof typeof pagedTabs
