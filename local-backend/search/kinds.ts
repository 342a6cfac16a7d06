/*
 * Gives each kind of object that a search covers one common shape, so that the same matching can
 * run over payments, coupons and cardholders alike. Each entry of the table reads the caller's
 * ledger when its list function runs, and returns plain values to compare with a query: texts,
 * dates, status and currency. The response body stays behind a function, so it can be built for
 * the matches alone. Payments, invoices, subscriptions and invoice items share a lookup that adds
 * their customer's texts to their own.
 */
import type { OpenapiTillbookSearchHit } from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { currentTime } from '../calendar'
import { cardholderRecord } from '../features/cardRecords'
import { couponRecord, paymentLinkRecord, priceRecord, productRecord } from '../features/catalogueRecords'
import { customerRecord, guestIdOf, guestRecord } from '../features/customerRecords'
import { invoiceItemRecord } from '../features/invoiceRecords'
import { invoiceRecord, paymentIntentRecord } from '../features/paymentRecords'
import { payoutRecord } from '../features/payoutRecords'
import { statusOf, subscriptionRecord } from '../features/subscriptionRecords'
import { cardBookOf } from '../ledger/cards'
import { payoutStatusOf, receivedOf } from '../ledger/entries'
import { entriesOf } from '../ledger/ledger'
import { displayStatusOf, hasGuest } from '../ledger/payments'
import { catalogueOf } from '../seed/catalogue'
import { connectedAccountsOf } from '../seed/connectedAccounts'
import { invoiceItemsOf, invoicesOf, totalOf } from '../seed/invoices'
import { subscriptionsOf } from '../seed/subscriptions'

/** What a search can tell about one object. */
export type Searchable = {
  created: number
  /**
   * Optional fields are passed in as they are, so a reader of this list has to skip null and
   * undefined.
   */
  texts: (string | null | undefined)[]
  /**
   * Left out by kinds that have no status here, such as customers, prices and coupons.
   */
  status?: string
  /** Defaults to the ledger's. */
  currency?: string
  /**
   * Set by invoices alone, where it can still be null.
   */
  dueDate?: number | null
  /**
   * Builds the hit on demand. It closes over the object and the caller, so listing thousands of
   * payments costs no record until one is wanted.
   */
  record: () => OpenapiTillbookSearchHit
}

/**
 * The facet is unique in the table but the term is not: `customers` names both the customers and
 * the guests, so code that looks a kind up by its term must expect several.
 */
export type SearchKind = {
  /** Its key in a response's `facets`, and its name in a request's `type`. */
  facet: string
  /** Its name after `is:`. Defaults to `facet`. */
  term?: string
  /** Searched only when it is named. */
  isHidden?: true
  /** Read on every request, so a search finds what was just created. */
  list: (caller: Caller) => Searchable[]
}

/**
 * Minor units become a plain decimal: 125000 gives "1250.00", the same form to which the query
 * parser reduces "$1,250.00". A grouping comma here would break that match. Null, as for a price
 * without a single amount, stays null.
 */
const amountText = (amount: number | null) => (amount === null ? null : (amount / 100).toFixed(2))

/** A customer's objects are found by the customer's current name and e-mail address too. */
function indexCustomers({ ledger }: Caller) {
  // Built once for each listing, so that finding the customer of an object does not scan all
  // customers again.
  const texts = new Map(ledger.customers.map(({ id, name, email }) => [id, [id, name, email]]))
  // An object without a customer, or with one that the ledger does not hold, gets an empty list,
  // which callers can spread without a check.
  return (id: string | null) => texts.get(id ?? '') ?? []
}

export const searchKinds: SearchKind[] = [
  {
    facet: 'payments',
    list: (caller) => {
      const textsOfCustomer = indexCustomers(caller)
      return entriesOf(caller.ledger, 'payment').map((payment) => {
        const { id, chargeId, created, currency, amount, description, customerId, payer, method } = payment
        // The payer's details as the payment holds them, then the customer's current ones. After a
        // customer is renamed, a payment is found by both names if the payer's is the old one.
        const people = [payer.name, payer.email, ...textsOfCustomer(customerId)]
        return {
          created,
          currency,
          status: displayStatusOf(payment),
          texts: [id, chargeId, description, method.last4, method.fingerprint, amountText(amount), ...people],
          record: () => paymentIntentRecord(caller, payment),
        }
      })
    },
  },
  {
    facet: 'customers',
    list: ({ ledger }) =>
      ledger.customers.map((customer) => ({
        created: customer.created,
        texts: [customer.id, customer.name, customer.email, customer.phone, customer.description],
        record: () => customerRecord(ledger, customer),
      })),
  },
  {
    facet: 'guest_customers',
    term: 'customers',
    // One entry for each guest payment, with no merging: two payments with the same e-mail address
    // give two entries.
    list: ({ ledger, testMode }) =>
      entriesOf(ledger, 'payment')
        .filter(hasGuest)
        .map((payment) => ({
          created: payment.created,
          texts: [guestIdOf(payment), payment.payer.name, payment.payer.email],
          record: () => guestRecord(ledger, payment, testMode),
        })),
  },
  {
    facet: 'invoices',
    list: (caller) => {
      const textsOfCustomer = indexCustomers(caller)
      return invoicesOf(caller.ledger).map((invoice) => {
        const { id, created, currency, number, status, dueDate, customerId, lines } = invoice
        // An invoice is found by what its lines describe as well as by its number and total.
        const goods = lines.map(({ description }) => description)
        // The currency key is left out when the invoice has none, so that the default applies
        // instead of an empty value.
        return {
          created,
          ...(currency && { currency }),
          status,
          dueDate,
          texts: [id, number, amountText(totalOf(invoice)), ...goods, ...textsOfCustomer(customerId)],
          record: () => invoiceRecord(caller, invoice),
        }
      })
    },
  },
  {
    facet: 'subscriptions',
    list: (caller) => {
      const textsOfCustomer = indexCustomers(caller)
      // The status is worked out against the clock at the time of listing, so the same
      // subscription can match another status later.
      return subscriptionsOf(caller.ledger).map((subscription) => ({
        created: subscription.created,
        status: statusOf(subscription, currentTime()),
        texts: [subscription.id, subscription.plan, ...textsOfCustomer(subscription.customerId)],
        record: () => subscriptionRecord(caller, subscription),
      }))
    },
  },
  {
    facet: 'payment_links',
    list: (caller) =>
      catalogueOf(caller.ledger).links.map((link) => ({
        created: link.created,
        texts: [link.id, link.label, ...link.items.map(({ price }) => price.product.name)],
        record: () => paymentLinkRecord(caller, link),
      })),
  },
  {
    facet: 'payouts',
    list: (caller) =>
      entriesOf(caller.ledger, 'payout').map((payout) => ({
        created: payout.created,
        currency: payout.currency,
        status: payoutStatusOf(payout, currentTime()),
        texts: [payout.id, payout.description, amountText(payout.amount)],
        record: () => payoutRecord(caller, payout),
      })),
  },
  {
    facet: 'products',
    // Products in any other state are left out, whereas the prices below are listed without such a
    // filter, even those of archived products.
    list: (caller) =>
      catalogueOf(caller.ledger)
        .products.filter(({ state }) => state === 'active')
        .map((product) => ({
          created: product.created,
          texts: [product.id, product.name, product.description],
          record: () => productRecord(caller, product),
        })),
  },
  {
    facet: 'prices',
    list: (caller) =>
      catalogueOf(caller.ledger).prices.map((price) => ({
        created: price.created,
        currency: price.currency,
        texts: [price.id, price.nickname, price.product.name, amountText(price.unitAmount)],
        record: () => priceRecord(caller, price),
      })),
  },
  {
    facet: 'coupons',
    list: (caller) =>
      catalogueOf(caller.ledger).coupons.map((coupon) => ({
        created: coupon.created,
        texts: [coupon.id, coupon.name],
        record: () => couponRecord(caller, coupon),
      })),
  },
  {
    facet: 'invoiceitems',
    list: (caller) => {
      const textsOfCustomer = indexCustomers(caller)
      return invoiceItemsOf(caller.ledger).map((item) => ({
        created: item.created,
        texts: [item.id, item.description, amountText(item.amount), ...textsOfCustomer(item.customerId)],
        record: () => invoiceItemRecord(caller, item),
      }))
    },
  },
  {
    facet: 'refunds',
    term: 'refunded',
    list: ({ ledger }) =>
      entriesOf(ledger, 'refund').map((refund) => {
        const { id, created, status, currency, parent } = refund
        // A refund has no text of its own here: that of a payment for "Pastry box" reads "Refund
        // of Pastry box". With any other parent, or none, it is null.
        const description = parent?.type === 'payment' ? `Refund of ${parent.description}` : null
        return {
          created,
          currency,
          status,
          texts: [id, description, amountText(receivedOf(refund).amount)],
          // The constant is declared below the table, which works because this function runs only
          // after the module has loaded.
          record: () => ({ ...otherHit, id, object: 'refund', description, created }),
        }
      }),
  },
  {
    facet: 'cardora.cardholder',
    isHidden: true,
    list: ({ ledger }) =>
      cardBookOf(ledger).cardholders.map((cardholder) => ({
        created: cardholder.created,
        texts: [cardholder.id, cardholder.name, cardholder.email, cardholder.phone],
        record: () => cardholderRecord({ ledger }, cardholder),
      })),
  },
  {
    facet: 'connected_accounts',
    term: 'platform_connections',
    // For a business that is no platform the list is empty, so the kind can stay in the table and
    // simply finds nothing.
    list: ({ business, ledger }) =>
      (business.isPlatform ? connectedAccountsOf(ledger) : []).map((account) => ({
        created: account.created,
        texts: [account.id, account.nickname, account.email],
        // The account is spread last, so a field of its own replaces one of the same name above
        // it.
        record: () => ({
          __typename: 'OpenapiPlatformConnectionZorvakType',
          object: 'account',
          cache_context_key: null,
          ...account,
        }),
      })),
  },
]

const otherHit = {
  __typename: 'OpenapiOtherSearchHit',
  name: null,
  display_name: null,
  nickname: null,
  number: null,
  number_or_placeholder: null,
} as const
