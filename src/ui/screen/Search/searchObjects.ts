import {
  BalanceIcon,
  BusinessIcon,
  CardIcon,
  ChartIcon,
  ContactlessIcon,
  CouponIcon,
  CurrencyIcon,
  type IconComponent,
  InvoiceIcon,
  PaymentIcon,
  PayoutIcon,
  PeopleIcon,
  PersonIcon,
  ProductIcon,
  ReceiptIcon,
  SubscriptionIcon,
} from '@/design-system/icons/icons'
import type { MessageDescriptor } from '@wisp/intl'
import { messages } from './searchMessages'

/** Includes kinds that have no tab, only a name in events. */
export const searchTabKeys = [
  'all',
  'payments',
  'customers',
  'invoices',
  'subscriptions',
  'payment_links',
  'payouts',
  'coupons',
  'prices',
  'products',
  'invoice_items',
  'tax_rates',
  'credit_notes',
  'quotes',
  'kiosko_locations',
  'kiosko_readers',
  'cards',
  'cardora_cards',
  'connected_accounts',
  'plans',
  'sources',
  'other',
] as const

export type SearchTabKey = (typeof searchTabKeys)[number]

type SearchObject = {
  /** Defaults to the magnifier. */
  icon?: IconComponent
  /** Takes `itemCount`. Defaults to a name made from the type. */
  displayName?: MessageDescriptor
  /** The tab that lists it. `pagedTabs` has the tab's texts. */
  tab?: SearchTabKey
  /** The tab that events name for it, where none lists it. */
  eventTab?: SearchTabKey | 'transfers'
  /** The `result_type` of events. */
  resultType?: string
  /** The server's word for it after "is:" in a query. Defaults to the type. */
  term?: string
  /** The keys of a response's `facets` that count it. The first counts all, any other a part. */
  facets?: readonly [string, ...string[]]
}

const { allTab } = messages

const objects = {
  charge: {
    icon: PaymentIcon,
    displayName: allTab.charge,
    tab: 'payments',
    resultType: 'payment',
    term: 'charges',
    facets: ['payments', 'charges'],
  },
  payment_intent: {
    icon: PaymentIcon,
    displayName: allTab.paymentIntent,
    tab: 'payments',
    resultType: 'payment',
    term: 'payment_intents',
  },
  payment_record: {
    icon: PaymentIcon,
    displayName: allTab.paymentRecord,
    tab: 'payments',
    resultType: 'payment',
    term: 'payment_records',
  },
  customer: {
    icon: PeopleIcon,
    displayName: allTab.customer,
    tab: 'customers',
    resultType: 'customer',
    term: 'customers',
    facets: ['customers'],
  },
  guest_customer: {
    icon: PeopleIcon,
    displayName: allTab.customer,
    tab: 'customers',
    resultType: 'customer',
    term: 'customers',
    facets: ['guest_customers'],
  },
  invoice: {
    icon: InvoiceIcon,
    displayName: allTab.invoice,
    tab: 'invoices',
    resultType: 'invoice',
    term: 'invoices',
    facets: ['invoices'],
  },
  subscription: {
    icon: SubscriptionIcon,
    displayName: allTab.subscription,
    tab: 'subscriptions',
    resultType: 'subscription',
    term: 'subscriptions',
    facets: ['subscriptions'],
  },
  payment_link: {
    icon: PaymentIcon,
    displayName: allTab.paymentLink,
    tab: 'payment_links',
    resultType: 'payment_link',
    term: 'payment_links',
    facets: ['payment_links'],
  },
  payout: {
    icon: PayoutIcon,
    displayName: allTab.payout,
    tab: 'payouts',
    resultType: 'payout',
    term: 'payouts',
    facets: ['payouts'],
  },
  product: {
    icon: ProductIcon,
    displayName: allTab.product,
    tab: 'products',
    resultType: 'product',
    term: 'products',
    facets: ['products'],
  },
  price: {
    icon: CurrencyIcon,
    displayName: allTab.price,
    tab: 'prices',
    resultType: 'price',
    term: 'prices',
    facets: ['prices'],
  },
  coupon: {
    icon: CouponIcon,
    displayName: allTab.coupon,
    tab: 'coupons',
    resultType: 'coupon',
    term: 'coupons',
    facets: ['coupons'],
  },
  invoiceitem: {
    icon: InvoiceIcon,
    displayName: allTab.invoiceItem,
    tab: 'invoice_items',
    resultType: 'invoice_item',
    term: 'invoiceitems',
    facets: ['invoiceitems'],
  },
  // Another spelling of the same type, which only events know.
  invoice_item: { resultType: 'invoice_item' },

  // Without a tab. Only the "other" tab of the classic look lists them.
  refund: { term: 'refunded', facets: ['refunds'] },
  account: {
    icon: PersonIcon,
    displayName: allTab.account,
    eventTab: 'connected_accounts',
    term: 'platform_connections',
    facets: ['connected_accounts'],
  },
  card: { icon: CardIcon, displayName: allTab.card, eventTab: 'cards', term: 'cards' },
  'cardora.card': {
    icon: CardIcon,
    displayName: allTab.cardoraCard,
    eventTab: 'cardora_cards',
    term: 'issued_credit_cards',
  },
  credit_note: {
    icon: InvoiceIcon,
    displayName: allTab.creditNote,
    eventTab: 'credit_notes',
    term: 'credit_notes',
  },
  quote: { icon: ReceiptIcon, displayName: allTab.quote, eventTab: 'quotes', term: 'quotes' },
  // Saves a card without charging it, so no tab lists it. Events count it as a payment all the same.
  setup_intent: {
    icon: PaymentIcon,
    displayName: allTab.setupIntent,
    eventTab: 'payments',
    term: 'setup_intents',
  },
  source: { icon: BalanceIcon, displayName: allTab.source, eventTab: 'sources', term: 'sources' },
  tax_rate: { icon: ChartIcon, displayName: allTab.taxRate, eventTab: 'tax_rates', term: 'taxrates' },
  'kiosko.location': {
    icon: BusinessIcon,
    displayName: allTab.kioskoLocation,
    eventTab: 'kiosko_locations',
    term: 'kiosko_location',
  },
  'kiosko.reader': {
    icon: ContactlessIcon,
    displayName: allTab.kioskoReader,
    eventTab: 'kiosko_readers',
    term: 'kiosko_reader',
  },
  plan: { eventTab: 'plans', term: 'plans' },
  transfer: { eventTab: 'transfers' },
  dispute: { term: 'disputed' },
  'product_catalog.trial_offer': { term: 'trial_offers' },
  'kiosko.hardware_order': { term: 'kiosko_order' },
  'bankweave.account': { term: 'bankweave_account' },
  'bankweave.session': { term: 'bankweave_session' },
} satisfies Record<string, SearchObject>

/**
 * What search knows of each object type (a hit's `object`); any other type is shown all the same. The first type of a
 * tab stands for the tab, and the classic look lists kinds in this order.
 */
export const searchObjects: Readonly<Record<string, SearchObject>> = objects

type TabOf<Row> = Row extends { tab: infer Key } ? Key : never

/** The tabs that list objects of their own. */
export type PagedTabKey = TabOf<(typeof objects)[keyof typeof objects]>
