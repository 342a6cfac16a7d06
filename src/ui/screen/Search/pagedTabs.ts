import { type MessageDescriptor, message } from '@wisp/intl'

export type SearchTabKey =
  | 'all'
  | 'payments'
  | 'customers'
  | 'invoices'
  | 'subscriptions'
  | 'payment_links'
  | 'payouts'
  | 'coupons'
  | 'prices'
  | 'products'
  | 'invoice_items'
  | 'tax_rates'
  | 'credit_notes'
  | 'quotes'
  | 'kiosko_locations'
  | 'kiosko_readers'
  | 'cards'
  | 'cardora_cards'
  | 'connected_accounts'
  | 'plans'
  | 'sources'
  | 'other'

export type SearchTabDefinition = {
  tabTitle: MessageDescriptor
  /** Values of a hit's `object`. The first stands for the tab, and gives it its icon. */
  supportedObjects: readonly string[]
  /** The query terms that precede every request of the tab. */
  filter: string
}

export type SearchTabTable = Partial<Record<SearchTabKey, SearchTabDefinition>>

type Category = SearchTabDefinition & {
  supportedObjects: readonly [string, ...string[]]
  /** When a text or a filter matches nothing. */
  emptyStateMessage: MessageDescriptor
  /** When the business has no such objects at all. */
  noDataState: { title: MessageDescriptor; description: MessageDescriptor }
}

const categories = {
  payments: {
    tabTitle: message({ id: 'tillbook_app.search.tabs.payments', defaultMessage: 'Payments' }),
    supportedObjects: ['charge', 'payment_intent', 'payment_record'],
    filter: 'is:payments',
    emptyStateMessage: message({
      id: 'tillbook_app.search.empty.payments',
      defaultMessage: 'No payments found',
    }),
    noDataState: {
      title: message({ id: 'tillbook_app.search.noData.payments.title', defaultMessage: 'No payments yet' }),
      description: message({
        id: 'tillbook_app.search.noData.payments.description',
        defaultMessage: 'Payments from your customers will appear here.',
      }),
    },
  },
  customers: {
    tabTitle: message({ id: 'tillbook_app.search.tabs.customers', defaultMessage: 'Customers' }),
    supportedObjects: ['customer', 'guest_customer'],
    filter: 'is:customers',
    emptyStateMessage: message({
      id: 'tillbook_app.search.empty.customers',
      defaultMessage: 'No customers found',
    }),
    noDataState: {
      title: message({
        id: 'tillbook_app.search.noData.customers.title',
        defaultMessage: 'No customers yet',
      }),
      description: message({
        id: 'tillbook_app.search.noData.customers.description',
        defaultMessage: 'Add customers to keep their details and payments together.',
      }),
    },
  },
  invoices: {
    tabTitle: message({ id: 'tillbook_app.search.tabs.invoices', defaultMessage: 'Invoices' }),
    supportedObjects: ['invoice'],
    filter: 'is:invoices',
    emptyStateMessage: message({
      id: 'tillbook_app.search.empty.invoices',
      defaultMessage: 'No invoices found',
    }),
    noDataState: {
      title: message({ id: 'tillbook_app.search.noData.invoices.title', defaultMessage: 'No invoices yet' }),
      description: message({
        id: 'tillbook_app.search.noData.invoices.description',
        defaultMessage: 'Invoices that you send will appear here.',
      }),
    },
  },
  subscriptions: {
    tabTitle: message({ id: 'tillbook_app.search.tabs.subscriptions', defaultMessage: 'Subscriptions' }),
    supportedObjects: ['subscription'],
    filter: 'is:subscriptions',
    emptyStateMessage: message({
      id: 'tillbook_app.search.empty.subscriptions',
      defaultMessage: 'No subscriptions found',
    }),
    noDataState: {
      title: message({
        id: 'tillbook_app.search.noData.subscriptions.title',
        defaultMessage: 'No subscriptions yet',
      }),
      description: message({
        id: 'tillbook_app.search.noData.subscriptions.description',
        defaultMessage: 'Customers who pay you regularly will appear here.',
      }),
    },
  },
  payment_links: {
    tabTitle: message({ id: 'tillbook_app.search.tabs.paymentLinks', defaultMessage: 'Payment links' }),
    supportedObjects: ['payment_link'],
    filter: 'is:payment_links',
    emptyStateMessage: message({
      id: 'tillbook_app.search.empty.paymentLinks',
      defaultMessage: 'No payment links found',
    }),
    noDataState: {
      title: message({
        id: 'tillbook_app.search.noData.paymentLinks.title',
        defaultMessage: 'No payment links yet',
      }),
      description: message({
        id: 'tillbook_app.search.noData.paymentLinks.description',
        defaultMessage: 'Share a link to get paid without a website.',
      }),
    },
  },
  payouts: {
    tabTitle: message({ id: 'tillbook_app.search.tabs.payouts', defaultMessage: 'Payouts' }),
    supportedObjects: ['payout'],
    filter: 'is:payouts',
    emptyStateMessage: message({
      id: 'tillbook_app.search.empty.payouts',
      defaultMessage: 'No payouts found',
    }),
    noDataState: {
      title: message({ id: 'tillbook_app.search.noData.payouts.title', defaultMessage: 'No payouts yet' }),
      description: message({
        id: 'tillbook_app.search.noData.payouts.description',
        defaultMessage: 'Money sent to your bank account will appear here.',
      }),
    },
  },
  products: {
    tabTitle: message({ id: 'tillbook_app.search.tabs.products', defaultMessage: 'Products' }),
    supportedObjects: ['product'],
    filter: 'is:products',
    emptyStateMessage: message({
      id: 'tillbook_app.search.empty.products',
      defaultMessage: 'No products found',
    }),
    noDataState: {
      title: message({ id: 'tillbook_app.search.noData.products.title', defaultMessage: 'No products yet' }),
      description: message({
        id: 'tillbook_app.search.noData.products.description',
        defaultMessage: 'The goods and services that you sell will appear here.',
      }),
    },
  },
  prices: {
    tabTitle: message({ id: 'tillbook_app.search.tabs.prices', defaultMessage: 'Prices' }),
    supportedObjects: ['price'],
    filter: 'is:prices',
    emptyStateMessage: message({ id: 'tillbook_app.search.empty.prices', defaultMessage: 'No prices found' }),
    noDataState: {
      title: message({ id: 'tillbook_app.search.noData.prices.title', defaultMessage: 'No prices yet' }),
      description: message({
        id: 'tillbook_app.search.noData.prices.description',
        defaultMessage: 'The prices of your products will appear here.',
      }),
    },
  },
  coupons: {
    tabTitle: message({ id: 'tillbook_app.search.tabs.coupons', defaultMessage: 'Coupons' }),
    supportedObjects: ['coupon'],
    filter: 'is:coupons',
    emptyStateMessage: message({
      id: 'tillbook_app.search.empty.coupons',
      defaultMessage: 'No coupons found',
    }),
    noDataState: {
      title: message({ id: 'tillbook_app.search.noData.coupons.title', defaultMessage: 'No coupons yet' }),
      description: message({
        id: 'tillbook_app.search.noData.coupons.description',
        defaultMessage: 'Discounts that you offer will appear here.',
      }),
    },
  },
  invoice_items: {
    tabTitle: message({ id: 'tillbook_app.search.tabs.invoiceItems', defaultMessage: 'Invoice items' }),
    supportedObjects: ['invoiceitem'],
    filter: 'is:invoiceitems',
    emptyStateMessage: message({
      id: 'tillbook_app.search.empty.invoiceItems',
      defaultMessage: 'No invoice items found',
    }),
    noDataState: {
      title: message({
        id: 'tillbook_app.search.noData.invoiceItems.title',
        defaultMessage: 'No invoice items yet',
      }),
      description: message({
        id: 'tillbook_app.search.noData.invoiceItems.description',
        defaultMessage: 'Charges that you add to invoices will appear here.',
      }),
    },
  },
} satisfies Partial<Record<SearchTabKey, Category>>

export type PagedTabKey = keyof typeof categories

/** The categories of search, in the order of their tabs. */
export const pagedTabs: Record<PagedTabKey, Category> = categories

export const searchCategoryTabKeys = Object.keys(pagedTabs) as PagedTabKey[]

export const isPagedTabKey = (key: string | undefined): key is PagedTabKey =>
  key !== undefined && Object.hasOwn(pagedTabs, key)

/** The classic look has a further tab, for the kinds that have none of their own. */
export const legacyPagedTabs: SearchTabTable = {
  ...pagedTabs,
  other: {
    tabTitle: message({ id: 'tillbook_app.search.tabs.other', defaultMessage: 'Other' }),
    supportedObjects: [],
    filter: searchCategoryTabKeys.map((key) => `-${pagedTabs[key].filter}`).join(' '),
  },
}

export const getTabEntries = (tabs: SearchTabTable) =>
  Object.entries(tabs) as [SearchTabKey, SearchTabDefinition][]

export const objectToTabKey = (objectType: string, tabs: SearchTabTable = pagedTabs): SearchTabKey =>
  getTabEntries(tabs).find(([, tab]) => tab.supportedObjects.includes(objectType))?.[0] ?? 'other'

/** The object type that each key of a response's `facets` counts. */
export const searchFacetToObject: Readonly<Record<string, string>> = {
  payments: 'charge',
  charges: 'charge',
  customers: 'customer',
  guest_customers: 'guest_customer',
  invoices: 'invoice',
  subscriptions: 'subscription',
  payment_links: 'payment_link',
  payouts: 'payout',
  products: 'product',
  prices: 'price',
  coupons: 'coupon',
  invoiceitems: 'invoiceitem',
  refunds: 'refund',
  connected_accounts: 'account',
}

const { charges: _partOfPayments, ...facetsWithoutOverlap } = searchFacetToObject

/** The classic look adds up all facets of a type, and lists guests among the customers. */
export const legacySearchFacetToObject: Readonly<Record<string, string>> = {
  ...facetsWithoutOverlap,
  guest_customers: 'customer',
}
