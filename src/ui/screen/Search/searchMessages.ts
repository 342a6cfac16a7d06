/*
 * Holds the texts of search as message descriptors, which callers format through `intl`. The names
 * in `allTab` are attached to object types by `searchObjects`, and `formatObjectName` then fills
 * in their `itemCount`. Each name in braces is a value that the caller has to pass under exactly
 * that name, so renaming one means changing its callers as well. `searchObjects` reads
 * `messages.allTab` while its module loads. An import from here back to it, direct or through
 * `pagedTabs`, would form a cycle in which `messages` may not be set yet.
 */
import { message } from '@wisp/intl'

/**
 * Each id follows the path of its key: `allTab.card` ends in "search.allTab.card". Plural texts
 * choose their form by `itemCount`, so in English 1 gives "Customer", while 0 and 5 give
 * "Customers". `results` needs the count twice, as a number to choose the form and as text already
 * formatted for the locale: 1200 reads "1,200 results" in US English, and 1 reads "1 result".
 * `charge` and `paymentIntent` have the same default text under separate ids, so each can be
 * worded on its own. `customer` also names guest customers, so a change to it shows for both
 * types.
 */
export const messages = {
  tabs: { all: message({ id: 'tillbook_app.search.tabs.all', defaultMessage: 'All' }) },
  resultsInTab: message({ id: 'tillbook_app.search.resultsInTab', defaultMessage: '“{query}” in {tab}' }),
  searchBoxPlaceholder: message({
    id: 'tillbook_app.search.searchBoxPlaceholder',
    defaultMessage: 'Search your business',
  }),
  searchBoxPlaceholder2026: message({
    id: 'tillbook_app.search.searchBoxPlaceholder2026',
    defaultMessage: 'Search',
  }),
  clearSearch: message({ id: 'tillbook_app.search.clearSearch', defaultMessage: 'Clear search' }),
  results: message({
    id: 'tillbook_app.search.results',
    defaultMessage: '{formattedNumber} {itemCount, plural, one {result} other {results}}',
  }),
  emptyStateHeading: message({ id: 'tillbook_app.search.emptyStateHeading', defaultMessage: 'No results' }),
  emptyStateMessage: message({
    id: 'tillbook_app.search.emptyStateMessage',
    defaultMessage: 'Check the spelling, or try another tab.',
  }),
  initialStateHeading: message({
    id: 'tillbook_app.search.initialStateHeading',
    defaultMessage: 'Search {accountName}',
  }),
  initialStateMessage: message({
    id: 'tillbook_app.search.initialStateMessage',
    defaultMessage: 'Find payments, customers, invoices and more by name, email, amount or ID.',
  }),
  errorStateTitle: message({
    id: 'tillbook_app.search.errorStateTitle',
    defaultMessage: 'Something went wrong with this search',
  }),
  clearFilter: message({ id: 'tillbook_app.search.clearFilter', defaultMessage: 'Clear filter' }),
  viewAll: message({ id: 'tillbook_app.search.viewAll', defaultMessage: 'View all' }),
  moreResults: message({ id: 'tillbook_app.search.moreResults', defaultMessage: 'More results' }),
  invoiceItemTitle: message({
    id: 'tillbook_app.search.invoiceItemTitle',
    defaultMessage: '{formattedAmount} invoice item',
  }),
  categoryNoDataAction: {
    payments: message({
      id: 'tillbook_app.search.categoryNoDataAction.payments',
      defaultMessage: 'Create payment',
    }),
    customers: message({
      id: 'tillbook_app.search.categoryNoDataAction.customers',
      defaultMessage: 'Add customer',
    }),
    paymentLinks: message({
      id: 'tillbook_app.search.categoryNoDataAction.paymentLinks',
      defaultMessage: 'Create payment link',
    }),
    payouts: message({
      id: 'tillbook_app.search.categoryNoDataAction.payouts',
      defaultMessage: 'Pay out funds',
    }),
  },
  allTab: {
    emptyStateMessage: message({
      id: 'tillbook_app.search.allTab.emptyStateMessage',
      defaultMessage: 'Check the spelling, or try a name, email, amount or ID.',
    }),
    account: message({
      id: 'tillbook_app.search.allTab.account',
      defaultMessage: '{itemCount, plural, one {Connected account} other {Connected accounts}}',
    }),
    card: message({
      id: 'tillbook_app.search.allTab.card',
      defaultMessage: '{itemCount, plural, one {Card} other {Cards}}',
    }),
    charge: message({
      id: 'tillbook_app.search.allTab.charge',
      defaultMessage: '{itemCount, plural, one {Payment} other {Payments}}',
    }),
    coupon: message({
      id: 'tillbook_app.search.allTab.coupon',
      defaultMessage: '{itemCount, plural, one {Coupon} other {Coupons}}',
    }),
    creditNote: message({
      id: 'tillbook_app.search.allTab.creditNote',
      defaultMessage: '{itemCount, plural, one {Credit note} other {Credit notes}}',
    }),
    customer: message({
      id: 'tillbook_app.search.allTab.customer',
      defaultMessage: '{itemCount, plural, one {Customer} other {Customers}}',
    }),
    invoice: message({
      id: 'tillbook_app.search.allTab.invoice',
      defaultMessage: '{itemCount, plural, one {Invoice} other {Invoices}}',
    }),
    invoiceItem: message({
      id: 'tillbook_app.search.allTab.invoiceItem',
      defaultMessage: '{itemCount, plural, one {Invoice item} other {Invoice items}}',
    }),
    cardoraCard: message({
      id: 'tillbook_app.search.allTab.cardoraCard',
      defaultMessage: '{itemCount, plural, one {Cardora card} other {Cardora cards}}',
    }),
    paymentIntent: message({
      id: 'tillbook_app.search.allTab.paymentIntent',
      defaultMessage: '{itemCount, plural, one {Payment} other {Payments}}',
    }),
    paymentLink: message({
      id: 'tillbook_app.search.allTab.paymentLink',
      defaultMessage: '{itemCount, plural, one {Payment link} other {Payment links}}',
    }),
    paymentRecord: message({
      id: 'tillbook_app.search.allTab.paymentRecord',
      defaultMessage: '{itemCount, plural, one {Payment record} other {Payment records}}',
    }),
    payout: message({
      id: 'tillbook_app.search.allTab.payout',
      defaultMessage: '{itemCount, plural, one {Payout} other {Payouts}}',
    }),
    price: message({
      id: 'tillbook_app.search.allTab.price',
      defaultMessage: '{itemCount, plural, one {Price} other {Prices}}',
    }),
    product: message({
      id: 'tillbook_app.search.allTab.product',
      defaultMessage: '{itemCount, plural, one {Product} other {Products}}',
    }),
    quote: message({
      id: 'tillbook_app.search.allTab.quote',
      defaultMessage: '{itemCount, plural, one {Quote} other {Quotes}}',
    }),
    setupIntent: message({
      id: 'tillbook_app.search.allTab.setupIntent',
      defaultMessage: '{itemCount, plural, one {Setup intent} other {Setup intents}}',
    }),
    source: message({
      id: 'tillbook_app.search.allTab.source',
      defaultMessage: '{itemCount, plural, one {Source} other {Sources}}',
    }),
    subscription: message({
      id: 'tillbook_app.search.allTab.subscription',
      defaultMessage: '{itemCount, plural, one {Subscription} other {Subscriptions}}',
    }),
    taxRate: message({
      id: 'tillbook_app.search.allTab.taxRate',
      defaultMessage: '{itemCount, plural, one {Tax rate} other {Tax rates}}',
    }),
    kioskoLocation: message({
      id: 'tillbook_app.search.allTab.kioskoLocation',
      defaultMessage: '{itemCount, plural, one {Kiosko location} other {Kiosko locations}}',
    }),
    kioskoReader: message({
      id: 'tillbook_app.search.allTab.kioskoReader',
      defaultMessage: '{itemCount, plural, one {Kiosko reader} other {Kiosko readers}}',
    }),
  },
}
