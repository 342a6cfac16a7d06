/*
 * Defines the tabs of search, with their titles, query filters, object types and messages. The
 * texts and filters are written out in `categories`, while the object types come from
 * `searchObjects`; `pagedTabs` joins the two by tab key. The classic table extends that result
 * with an 'other' tab, and the lookup helpers work on either table. Separate maps turn the facet
 * names of a response into object types. The tables are built as the module loads and the later
 * ones read the earlier ones, so their order must be kept.
 */
import { type MessageDescriptor, message } from '@wisp/intl'
import { type PagedTabKey, searchObjects, type SearchTabKey } from './searchObjects'

/**
 * What a tab has in either look. The classic 'other' tab has just these fields and an empty
 * `supportedObjects`, so code that takes this general type cannot count on a first object.
 */
export type SearchTabDefinition = {
  tabTitle: MessageDescriptor
  /** Values of a hit's `object`. The first stands for the tab, and gives it its icon. */
  supportedObjects: readonly string[]
  /** The query terms that precede every request of the tab. */
  filter: string
}

/**
 * Partial, because a table need not have every tab: `pagedTabs` has no 'other'. A lookup by key
 * must therefore allow for undefined.
 */
export type SearchTabTable = Partial<Record<SearchTabKey, SearchTabDefinition>>

/**
 * Adds what the categories have and the 'other' tab lacks: messages of their own for both kinds of
 * empty list, and a mark for those that are not offered to everyone.
 */
type Category = SearchTabDefinition & {
  /**
   * The tuple type promises at least one object, so the first can be read without a check. The
   * compiler accepts this on the strength of the cast in `objectsOf`, so a new category also needs
   * an entry in `searchObjects` whose `tab` is its key.
   */
  supportedObjects: readonly [string, ...string[]]
  /** Offered only to a business that has such objects, which their `facets` tell. */
  isOptional?: true
  /** When a text or a filter matches nothing. */
  emptyStateMessage: MessageDescriptor
  /** When the business has no such objects at all. */
  noDataState: { title: MessageDescriptor; description: MessageDescriptor }
}

/**
 * The written part of each category. The order of the keys becomes the order of the tabs, because
 * `Object.entries` and `Object.fromEntries` keep the insertion order of such keys. The Record type
 * makes the compiler demand an entry for every paged tab, and leaves out `supportedObjects`
 * because that is derived. A filter is a query term and need not repeat its key: `invoice_items`
 * is filtered by 'is:invoiceitems'. The messages are descriptors, which are formatted only when a
 * component renders them.
 */
const categories: Record<PagedTabKey, Omit<Category, 'supportedObjects'>> = {
  payments: {
    tabTitle: message({ id: 'tillbook_app.search.tabs.payments', defaultMessage: 'Payments' }),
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
    filter: 'is:products',
    isOptional: true,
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
    filter: 'is:prices',
    isOptional: true,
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
    filter: 'is:coupons',
    isOptional: true,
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
    filter: 'is:invoiceitems',
    isOptional: true,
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
        defaultMessage: 'Items that you add to invoices will appear here.',
      }),
    },
  },
}

/** Never empty: the tabs are those that `searchObjects` names. */
const objectsOf = (tabKey: string) =>
  Object.keys(searchObjects).filter((type) => searchObjects[type]?.tab === tabKey) as [string, ...string[]]

/** The categories of search, in the order of their tabs. */
export const pagedTabs = Object.fromEntries<Category>(
  Object.entries(categories).map(([key, tab]) => [key, { ...tab, supportedObjects: objectsOf(key) }]),
) as Record<PagedTabKey, Category>

/**
 * Keeps the order of `categories`. The 'other' tab builds its filter from these keys by negating
 * each category's filter, which gives '-is:payments -is:customers' and so on, joined by spaces. A
 * category added to the table is thus excluded from 'other' without a further change.
 */
export const searchCategoryTabKeys = Object.keys(pagedTabs) as PagedTabKey[]

/**
 * Uses `Object.hasOwn` instead of `in`, so that names which every object inherits, such as
 * 'toString', are rejected. Undefined is ruled out first, which lets callers pass an optional key.
 * A true result narrows the type, and `pagedTabs[key]` then exists. For 'other' the result is
 * false.
 */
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

/**
 * `Object.entries` types its keys as plain strings, so the cast restores the tab keys. It also
 * drops undefined from the values, which holds as long as a table leaves a tab out instead of
 * setting it to undefined.
 */
export const getTabEntries = (tabs: SearchTabTable) =>
  Object.entries(tabs) as [SearchTabKey, SearchTabDefinition][]

/**
 * Returns the first tab that lists the type, or 'other' when none does. `searchObjects` gives a
 * type a single `tab`, so the order of the tabs does not affect the result. The classic 'other'
 * tab has an empty list and never matches by itself; it too is reached through the fallback. With
 * the default table the result can be 'other' although `pagedTabs` has no such key, so check it
 * before using it as an index there.
 */
export const objectToTabKey = (objectType: string, tabs: SearchTabTable = pagedTabs): SearchTabKey =>
  getTabEntries(tabs).find(([, tab]) => tab.supportedObjects.includes(objectType))?.[0] ?? 'other'

/** The object type that each key of a response's `facets` counts. */
export const searchFacetToObject: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(searchObjects).flatMap(([objectType, { facets = [] }]) =>
    facets.map((facet) => [facet, objectType]),
  ),
)

/** The facet that counts all objects of a type; any other counts a part of them. */
export const getTotalFacet = (objectType: string) => searchObjects[objectType]?.facets?.[0]

/** The classic look adds up the facets of a type, and lists guests among the customers. */
export const legacySearchFacetToObject: Readonly<Record<string, string>> = {
  ...Object.fromEntries(
    Object.entries(searchFacetToObject).filter(([facet, objectType]) => getTotalFacet(objectType) === facet),
  ),
  guest_customers: 'customer',
}
