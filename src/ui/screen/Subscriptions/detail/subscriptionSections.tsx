/*
 * Draws the three lists of a subscription's detail screen. Prices and coupons come out of the
 * subscription that the parent has already read, so they have no loading state of their own.
 * Invoices come from a query that the parent runs and passes in, and their paging state goes on to
 * `RelatedList`. Pressing a price or coupon opens its detail along with a title worked out from
 * the data at hand.
 */
import { openDetail } from '@/navigation/openDetail'
import { pathToList } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { RelatedList } from '@/ui/detail/RelatedList'
import { Sublist } from '@/ui/detail/Sublist'
import { ListItem } from '@/ui/kit/ListItem'
import { getCouponRedeemedDescription } from '@/ui/records/coupon/couponTexts'
import { InvoiceItem } from '@/ui/records/invoice/InvoiceItem'
import type useInvoicesQuery from '@/ui/records/invoice/useInvoicesQuery'
import { getPriceDisplayName } from '@/ui/records/price/priceTexts'
import { useIntl } from '@wisp/intl'
import { getCouponAmountWithDuration, getCouponSubtitle } from './couponDiscountTexts'
import { subscriptionDetailMessages as messages } from './subscriptionDetailMessages'
import {
  calculatePriceRowSubtitle,
  getSubscriptionItemDisplayName,
  type Subscription,
} from './subscriptionItemTexts'

type SectionProps = { subscription: Subscription }
/**
 * Tells `Sublist` that nothing is pending. It sits outside the components so that each render
 * passes the same object.
 */
const loaded = { loading: false }

export function PricesSection({ subscription }: SectionProps) {
  const intl = useIntl()
  return (
    <Sublist
      title={intl.formatMessage(messages.prices)}
      emptyMessage={intl.formatMessage(messages.noPrices)}
      result={loaded}
    >
      {subscription.items?.data.map((item) => {
        // `price` can be null. The row then still shows the plan's name, with a placeholder for
        // the charge, but has nothing to copy and cannot be pressed.
        const { id, price } = item
        // The title is worked out on press, not on render.
        const open = (priceId: string) =>
          openDetail('price', { priceId, priceTitle: getPriceDisplayName(price, intl) })
        return (
          <ListItem
            key={id}
            primaryText={getSubscriptionItemDisplayName(item, intl)}
            secondaryText={calculatePriceRowSubtitle(item, subscription, intl)}
            copyValue={price?.id}
            onPress={price ? () => open(price.id) : undefined}
          />
        )
      })}
    </Sublist>
  )
}

export function CouponsSection({ subscription: { discounts, currency } }: SectionProps) {
  const intl = useIntl()
  return (
    <Sublist
      title={intl.formatMessage(messages.coupons)}
      emptyMessage={intl.formatMessage(messages.noCoupons)}
      result={loaded}
    >
      {discounts?.map(({ id, coupon }) => {
        // A discount without a coupon has nothing to show or open, so it gets no row.
        if (!coupon) return null
        // Left out of the row below when it equals the coupon's name, which is already the primary
        // text.
        const discount = getCouponSubtitle(coupon, currency, intl)
        // `||` also skips an empty text, so the title falls through to the name and then to the
        // id.
        const couponTitle = getCouponAmountWithDuration(coupon, currency, intl) || coupon.name || coupon.id
        return (
          <ListItem
            key={id}
            primaryText={coupon.name || coupon.id}
            secondaryText={discount === coupon.name ? null : discount}
            tertiaryText={getCouponRedeemedDescription(coupon, intl)}
            copyValue={coupon.id}
            onPress={() => openDetail('coupon', { couponId: coupon.id, couponTitle })}
          />
        )
      })}
    </Sublist>
  )
}

/**
 * The query result is passed in whole, so the parent keeps control of when the invoices are read.
 */
type InvoicesSectionProps = { subscriptionId: string; query: ReturnType<typeof useInvoicesQuery> }

export function InvoicesSection({ subscriptionId, query }: InvoicesSectionProps) {
  const intl = useIntl()
  const owner = useNavigationRouteOwner()
  // Undefined until the first answer arrives, hence the optional access from here on.
  const page = query.data?.v1Invoices
  // Handed to the full invoice list as route params: the id tells it whose invoices to show, and
  // the total is turned into text.
  const params = { subscriptionId, totalCount: page?.totalCount?.toString() }
  return (
    <RelatedList
      title={intl.formatMessage(messages.invoices)}
      emptyMessage={intl.formatMessage(messages.noInvoices)}
      query={query}
      hasMore={page?.hasMore}
      totalCount={page?.totalCount}
      onViewAll={() => router.push({ pathname: pathToList(owner, 'invoices'), params })}
    >
      {page?.data.map((invoice) => (
        <InvoiceItem key={invoice.id} item={invoice} />
      ))}
    </RelatedList>
  )
}
