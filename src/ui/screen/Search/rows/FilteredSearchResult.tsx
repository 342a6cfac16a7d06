/*
 * Draws a search hit with the row that suits its type and reports taps on it.
 * `FilteredSearchResult` looks up a function by the hit's typename, falls back to a general row,
 * and hands it the look together with a callback for the row to run before it navigates. That
 * callback leads to `trackTap`, which sends a different event for each look. The entries of `rows`
 * also rename fields where a hit and its row disagree.
 */
import type { ReactElement } from 'react'
import type { Analytics } from '@/analytics/useAnalytics'
import { CustomerItem } from '@/ui/records/customer/CustomerItem'
import { InvoiceItem } from '@/ui/records/invoice/InvoiceItem'
import { PaymentLinkItem } from '@/ui/records/paymentLink/PaymentLinkItem'
import { PayoutListItem } from '@/ui/records/payout/PayoutListItem'
import type { RecordRowProps } from '@/ui/records/RecordRowProps'
import { SubscriptionItem } from '@/ui/records/subscription/SubscriptionItem'
import { lookUp } from '@/utils/lookUp'
import { trackSearchResultTapped } from '../events/searchEvents'
import { getObjectType, type HitOf, type SearchHit } from '../SearchHit'
import { CouponItem } from './CouponItem'
import { SearchPaymentItem } from './SearchPaymentItem'
import { SearchPaymentRecordItem } from './SearchPaymentRecordItem'
import { SearchPriceItem } from './SearchPriceItem'
import { SearchInvoiceItem, SearchOtherItem, SearchProductItem } from './webRows'

export type FilteredSearchResultProps = {
  item: SearchHit
  variant?: 'classic' | '2026'
  /** The other props describe a tap, which is reported only when this one is given. */
  analytics?: Analytics
  query?: string
  index?: number
  surface?: string
  tab?: string
  activeFilterIds?: readonly string[]
}

type Row<Hit> = (hit: Hit, look: Omit<RecordRowProps<Hit>, 'item'>) => ReactElement

/** Kinds without a row of their own. They show whatever name they have, and are reported as unrecognized. */
type OtherHit = HitOf<
  'OpenapiPlatformConnectionZorvakType' | 'OpenapiCardoraCardholder' | 'OpenapiOtherSearchHit'
>

/**
 * Payment intents and charges share one row, so one function serves all four of their typenames.
 */
type Charge = HitOf<'OpenapiPaymentIntent' | 'OpenapiCharge'>
const charge: Row<Charge> = (hit, look) => <SearchPaymentItem {...look} item={hit} />

/**
 * Built from the union of hits, so a type that is added there without a row, and is not listed in
 * `OtherHit`, fails to compile. Each function receives the hit type of its own key.
 */
type Rows = { [Typename in Exclude<SearchHit, OtherHit>['__typename']]: Row<HitOf<Typename>> } & {
  // Further types of charge, which the contract does not have yet.
  [Typename in 'OpenapiChargeWithCharge' | 'OpenapiChargeWithPayment']: Row<Charge>
}

// Functions, so that each row's module loads with the first hit of its type.
const rows: Rows = {
  // The hit has its currency under a name of its own, and the row reads `currency`. Invoice items
  // and payouts are adapted in the same way below.
  OpenapiCoupon: (hit, look) => <CouponItem {...look} item={{ ...hit, currency: hit.couponCurrency }} />,
  OpenapiCustomer: (hit, look) => <CustomerItem {...look} item={hit} />,
  // A guest keeps name and email in `contact`. Without a contact both are undefined, and the row
  // still has the id.
  OpenapiCustomerResourceGuestCustomer: ({ id, contact, created }, look) => (
    <CustomerItem {...look} item={{ id, name: contact?.name, email: contact?.email, created }} />
  ),
  OpenapiInvoice: (hit, look) => <InvoiceItem {...look} item={hit} />,
  OpenapiInvoiceItem: (hit, look) => (
    <SearchInvoiceItem {...look} item={{ ...hit, amount: hit.itemAmount }} />
  ),
  // Names the props it passes on, so `truncateText` does not reach this row.
  OpenapiPaymentLink: (hit, { variant, beforeNavigate, testID }) => (
    <PaymentLinkItem variant={variant} beforeNavigate={beforeNavigate} testID={testID} item={hit} />
  ),
  OpenapiSubscription: (hit, look) => <SubscriptionItem {...look} item={hit} />,
  OpenapiPayout: (hit, look) => (
    <PayoutListItem {...look} payout={{ ...hit, amount: hit.payoutAmount, status: hit.payoutStatus }} />
  ),
  OpenapiPaymentIntent: charge,
  OpenapiCharge: charge,
  OpenapiChargeWithCharge: charge,
  OpenapiChargeWithPayment: charge,
  OpenapiPaymentRecord: (hit, look) => <SearchPaymentRecordItem {...look} item={hit} />,
  OpenapiPrice: (hit, look) => <SearchPriceItem {...look} item={hit} />,
  OpenapiProduct: (hit, look) => <SearchProductItem {...look} item={hit} />,
}

/**
 * A cardholder's name is copied to `name`, the field used for the other types.
 */
const otherRow: Row<OtherHit> = (hit, look) => (
  <SearchOtherItem {...look} item={'cardholderName' in hit ? { ...hit, name: hit.cardholderName } : hit} />
)

/** The types of hit that have a row of their own. */
export const RECOGNIZED_SEARCH_TYPENAMES: readonly string[] = Object.keys(rows)

/** Renders a search hit with the row for its type. */
export function FilteredSearchResult(props: FilteredSearchResultProps) {
  const { item, variant = 'classic' } = props
  // The compiler cannot tell that the row found fits this very hit. The cast is sound because the
  // key is the hit's own typename.
  const renderRow = (lookUp(rows, item.__typename) ?? otherRow) as Row<SearchHit>
  return renderRow(item, {
    variant,
    truncateText: variant === '2026',
    beforeNavigate: () => trackTap(props),
    testID: `search-result-${item.id}`,
  })
}

/**
 * An omitted `variant` is reported as classic, which matches the default used for drawing. The
 * classic event also requires a query, while the 2026 event is sent without one.
 */
function trackTap({ item, variant, analytics, query, index, ...list }: FilteredSearchResultProps): void {
  // Compared with undefined because 0 is the position of the first hit.
  if (!analytics || index === undefined) return
  const resultType = getObjectType(item)
  if (variant === '2026') {
    const { tab = 'other', surface = 'category_tab', activeFilterIds = [] } = list
    trackSearchResultTapped(analytics, { tab, surface, query, resultType, position: index, activeFilterIds })
  } else if (query !== undefined) {
    // Not awaited, so the report does not hold up the navigation that follows.
    void analytics.track('search.result.clicked', {
      query,
      object_type: resultType,
      object_id: item.id,
      index,
    })
  }
}
