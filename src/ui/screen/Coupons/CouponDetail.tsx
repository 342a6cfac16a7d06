/*
 * Validates the route, loads the coupon and then the first customers who have it, and lays them
 * out as a detail screen. The coupon's query leads: the header, the rows and the metadata come
 * from it, and the customers' query is skipped until it has data. The frame gets both queries, but
 * a retry from the placeholder repeats only the coupon's, because the other one follows once there
 * is a coupon.
 */
import { z } from 'zod'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { CardDetails } from '@/ui/detail/CardDetails'
import { DetailFrame, refetchAll } from '@/ui/detail/DetailFrame'
import { DetailPlaceholder } from '@/ui/detail/DetailPlaceholder'
import { MetadataSection } from '@/ui/detail/MetadataSection'
import { useOpenInWebTillbookAction } from '@/ui/detail/openInWebTillbookAction'
import { RelatedList } from '@/ui/detail/RelatedList'
import { toDetailRows } from '@/ui/detail/toDetailRows'
import type { CouponFragment } from '@/ui/records/coupon/couponFragment.generated'
import { couponDetailMessages as messages } from '@/ui/records/coupon/couponMessages'
import {
  formatCouponAmount,
  formatCouponDuration,
  formatRedemptions,
  getCouponDisplayName,
} from '@/ui/records/coupon/couponTexts'
import { CustomerDetailItem } from '@/ui/records/customer/CustomerDetailItem'
import useCustomersQuery from '@/ui/records/customer/queries/useCustomersQuery'
import { openCustomer } from '@/ui/records/customer/openCustomer'
import { type IntlObject, useIntl } from '@wisp/intl'
import useCouponDetailsQuery from './useCouponDetailsQuery'

/**
 * An empty id is as invalid as a missing one and leads to the merchant's home. The title is
 * optional because it only fills the header until the coupon is there.
 */
const paramsSchema = z.object({ couponId: z.string().min(1), couponTitle: z.string().optional() })

/** A coupon's detail screen: its terms, and who has it now. */
export function CouponDetail() {
  const params = useParsedRouteParams('*/coupon/[couponId]', paramsSchema)
  if (!params) return <RedirectTo path={MERCHANT_HOME_PATH} />
  const { couponId, couponTitle } = params
  // The key gives each coupon a fresh component, so nothing held for one coupon is carried over to
  // the next.
  return <CouponDetailInner key={couponId} couponId={couponId} initialTitle={couponTitle} />
}

/**
 * Spread into both queries, so that they use the cache and report loading in the same way. `as
 * const` keeps the fetch policy a literal type instead of a plain string.
 */
const options = {
  fetchPolicy: 'cache-and-network',
  component: 'CouponDetail',
  notifyOnNetworkStatusChange: true,
} as const

function CouponDetailInner({ couponId, initialTitle }: { couponId: string; initialTitle?: string }) {
  const intl = useIntl()
  const query = useCouponDetailsQuery({ ...options, variables: { input: { coupon: couponId } } })
  const { data, loading, error } = query
  const coupon = data?.v1CouponsCoupon
  // Asks for five customers at most. A coupon that cannot be loaded causes no request for
  // customers.
  const customers = useCustomersQuery({
    ...options,
    variables: { input: { coupon: couponId, limit: 5 } },
    skip: !coupon,
  })
  // The coupon's own name replaces the title from the route as soon as there is data; with
  // neither, the header is empty.
  useDetailHeader(coupon ? getCouponDisplayName(coupon, intl) : (initialTitle ?? ''))
  // Without a coupon, the screen shows the error itself.
  useToastOnError(loading, coupon ? error : undefined)

  const context = { screen: 'coupon_detail', object_id: couponId }
  // The action comes from a hook, so it has to be created on every render, whether or not the
  // coupon has loaded.
  const actions = [useOpenInWebTillbookAction(context, 'coupons')]
  // Built on each render but handed to the frame only while there is no coupon. Once there is one,
  // a failed refetch leaves the content in place and shows a toast instead.
  const placeholder = (
    <DetailPlaceholder
      loading={loading}
      failureTitle={intl.formatMessage(messages.failedToLoad)}
      error={error}
      onRetry={() => refetchAll([query])}
    />
  )
  return (
    <DetailFrame
      loading={loading}
      queries={[query, customers]}
      actions={actions}
      analyticsContext={context}
      placeholder={coupon ? undefined : placeholder}
    >
      {coupon && <CardDetails rows={getCouponRows(intl, coupon)} />}
      <RelatedList
        title={intl.formatMessage(messages.activeRedemptions)}
        emptyMessage={intl.formatMessage(messages.noActiveRedemptions)}
        query={customers}
      >
        {customers.data?.v1Customers?.data.map((customer) => (
          <CustomerDetailItem
            key={customer.id}
            hideLabel
            customer={{ ...customer, __typename: 'OpenapiCustomer' }}
            onPress={openCustomer}
          />
        ))}
      </RelatedList>
      <MetadataSection metadata={coupon?.metadata} />
    </DetailFrame>
  )
}

/**
 * A coupon without a redemption limit passes its empty value on in place of a text such as "7 of
 * 100", and a missing creation time is passed on likewise.
 */
function getCouponRows(intl: IntlObject, coupon: CouponFragment) {
  const { id, duration, durationInMonths, maxRedemptions, created } = coupon
  // `created` is in seconds and dates are formatted from milliseconds, so 1,600,000,000 becomes
  // 1,600,000,000,000.
  return toDetailRows(intl, [
    [messages.id, id],
    [messages.amount, formatCouponAmount(coupon, intl)],
    [messages.duration, formatCouponDuration(duration, durationInMonths, intl)],
    [messages.redemptions, maxRedemptions && formatRedemptions(coupon, intl)],
    [
      messages.created,
      created && intl.formatDateTime(created * 1000, { style: 'medium-year?-month-day-time' }),
    ],
  ])
}
