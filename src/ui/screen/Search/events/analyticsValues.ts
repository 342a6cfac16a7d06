import { lookUp } from '@/utils/lookUp'
import type { SearchTabKey } from '../pagedTabs'

// Events carry these fixed values and buckets, never what someone typed or chose.

const tabValues = new Set([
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
  'guests',
  'payment_intents',
  'setup_intents',
  'transfers',
])

export const tabKeyToAnalyticsFilter = (tabKey: SearchTabKey): string => tabKey

export const searchTabToAnalyticsFilter = (tab: string): string => (tabValues.has(tab) ? tab : 'unknown')

export function searchQueryLengthBucket(query: string | undefined): string {
  const length = query?.trim().length ?? 0
  if (length === 0) return 'empty'
  if (length <= 2) return 'one_to_two'
  if (length <= 5) return 'three_to_five'
  return length <= 10 ? 'six_to_ten' : 'eleven_plus'
}

export function searchResultCountBucket(count = 0): string {
  if (!(count > 0)) return 'zero'
  if (count === 1) return 'one'
  if (count <= 5) return 'two_to_five'
  if (count <= 10) return 'six_to_ten'
  return count <= 24 ? 'eleven_to_twenty_four' : 'twenty_five_plus'
}

const resultTypes = {
  coupon: 'coupon',
  customer: 'customer',
  guest_customer: 'customer',
  invoice: 'invoice',
  invoiceitem: 'invoice_item',
  invoice_item: 'invoice_item',
  charge: 'payment',
  payment_intent: 'payment',
  payment_record: 'payment',
  payment_link: 'payment_link',
  payout: 'payout',
  price: 'price',
  product: 'product',
  subscription: 'subscription',
}

export const searchResultTypeForObject = (objectType: string): string =>
  lookUp(resultTypes, objectType) ?? 'unknown'

const tabsOfObjects = {
  customer: 'customers',
  guest_customer: 'customers',
  charge: 'payments',
  payment_intent: 'payments',
  payment_record: 'payments',
  setup_intent: 'payments',
  invoice: 'invoices',
  subscription: 'subscriptions',
  payout: 'payouts',
  product: 'products',
  coupon: 'coupons',
  card: 'cards',
  'cardora.card': 'cardora_cards',
  credit_note: 'credit_notes',
  account: 'connected_accounts',
  invoiceitem: 'invoice_items',
  payment_link: 'payment_links',
  plan: 'plans',
  price: 'prices',
  quote: 'quotes',
  source: 'sources',
  tax_rate: 'tax_rates',
  'kiosko.location': 'kiosko_locations',
  'kiosko.reader': 'kiosko_readers',
  transfer: 'transfers',
}

export const objectToAnalyticsFilter = (objectType: string): string =>
  lookUp(tabsOfObjects, objectType) ?? 'other'

export type TabChangeSource = 'header_tap' | 'swipe' | 'section_heading' | 'more_section' | 'unknown'

const legacyComponents = { header_tap: 'filter_bar', swipe: 'swipe_gesture', unknown: 'filter_bar' }

export const sourceToLegacyUiComponent = (source: TabChangeSource): string =>
  lookUp(legacyComponents, source) ?? source

export const unique = <Value>(values: readonly Value[]): Value[] => [...new Set(values)]
