import type { Analytics } from '@/analytics/useAnalytics'
import { CustomerItem } from '@/ui/records/customer/CustomerItem'
import { InvoiceItem } from '@/ui/records/invoice/InvoiceItem'
import { PaymentLinkItem } from '@/ui/records/paymentLink/PaymentLinkItem'
import { PayoutListItem } from '@/ui/records/payout/PayoutListItem'
import { SubscriptionItem } from '@/ui/records/subscription/SubscriptionItem'
import { getObjectType, type SearchHit } from '@/ui/search/SearchHit'
import { trackSearchResultTapped } from '../events/searchEvents'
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

/** Renders a search hit with the row for its type. */
export function FilteredSearchResult(props: FilteredSearchResultProps) {
  const { item, variant = 'classic' } = props
  const beforeNavigate = () => trackTap(props)
  const look = { variant, beforeNavigate, testID: `search-result-${item.id}` }
  const row = { ...look, truncateText: variant === '2026' }
  switch (item.__typename) {
    case 'OpenapiCustomer':
      return <CustomerItem {...row} item={item} />
    case 'OpenapiCustomerResourceGuestCustomer': {
      const { id, contact, created } = item
      return <CustomerItem {...row} item={{ id, name: contact?.name, email: contact?.email, created }} />
    }
    case 'OpenapiPaymentIntent':
    case 'OpenapiCharge':
      return <SearchPaymentItem {...row} item={item} />
    case 'OpenapiPaymentRecord':
      return <SearchPaymentRecordItem {...row} item={item} />
    case 'OpenapiInvoice':
      return <InvoiceItem {...row} item={item} />
    case 'OpenapiSubscription':
      return <SubscriptionItem {...row} item={item} />
    case 'OpenapiPayout':
      return (
        <PayoutListItem {...row} payout={{ ...item, amount: item.payoutAmount, status: item.payoutStatus }} />
      )
    case 'OpenapiPaymentLink':
      return <PaymentLinkItem {...look} item={item} />
    case 'OpenapiProduct':
      return <SearchProductItem {...row} item={item} />
    case 'OpenapiPrice':
      return <SearchPriceItem {...row} item={item} />
    case 'OpenapiCoupon':
      return <CouponItem {...row} item={{ ...item, currency: item.couponCurrency }} />
    case 'OpenapiInvoiceItem':
      return <SearchInvoiceItem {...row} item={{ ...item, amount: item.itemAmount }} />
    case 'OpenapiCardoraCardholder':
      return <SearchOtherItem {...row} item={{ id: item.id, name: item.cardholderName }} />
    default:
      return <SearchOtherItem {...row} item={item} />
  }
}

function trackTap({ item, variant, analytics, query, index, ...list }: FilteredSearchResultProps): void {
  if (!analytics || index === undefined) return
  const resultType = getObjectType(item)
  if (variant === '2026') {
    const { tab = 'other', surface = 'category_tab', activeFilterIds = [] } = list
    trackSearchResultTapped(analytics, { tab, surface, query, resultType, position: index, activeFilterIds })
  } else if (query !== undefined) {
    void analytics.track('search.result.clicked', {
      query,
      object_type: resultType,
      object_id: item.id,
      index,
    })
  }
}
