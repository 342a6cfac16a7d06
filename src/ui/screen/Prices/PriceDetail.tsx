/*
 * Shows one price as a detail screen: the route params are parsed, the price is loaded by id, and
 * its terms are laid out as rows with metadata below. A second query for subscriptions waits on
 * the first, since only a loaded recurring price has subscribers to list. Both queries go to the
 * frame together, and a placeholder stands in until there is a price. The subscriber list folds
 * its page of subscriptions into one row per customer.
 */
import { z } from 'zod'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { pathToList } from '@/navigation/paths'
import { RedirectTo } from '@/navigation/RedirectTo'
import { router } from '@/navigation/router'
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { CardDetails } from '@/ui/detail/CardDetails'
import { DetailFrame, refetchAll } from '@/ui/detail/DetailFrame'
import { DetailPlaceholder } from '@/ui/detail/DetailPlaceholder'
import { MetadataSection } from '@/ui/detail/MetadataSection'
import { useOpenInWebTillbookAction } from '@/ui/detail/openInWebTillbookAction'
import { RelatedList } from '@/ui/detail/RelatedList'
import { toDetailRows } from '@/ui/detail/toDetailRows'
import { CustomerDetailItem } from '@/ui/records/customer/CustomerDetailItem'
import { openCustomer } from '@/ui/records/customer/openCustomer'
import { getIntervalSummary, getPriceDisplayName, getTrialSummary } from '@/ui/records/price/priceTexts'
import useSubscriptionsQuery from '@/ui/records/subscription/useSubscriptionsQuery'
import { useIntl } from '@wisp/intl'
import { priceDetailMessages as messages } from './priceDetailMessages'
import usePriceDetailQuery from './usePriceDetailQuery'

/**
 * An empty id fails `min(1)` and so leads to the redirect below.
 */
const paramsSchema = z.object({ priceId: z.string().min(1), priceTitle: z.string().optional() })

/** A price's detail screen: its terms, and who pays it. */
export function PriceDetail() {
  const params = useParsedRouteParams('*/price/[priceId]', paramsSchema)
  if (!params) return <RedirectTo path={MERCHANT_HOME_PATH} />
  // Keyed by id, so moving to another price mounts a fresh screen and carries no state over.
  return <PriceDetailInner key={params.priceId} id={params.priceId} initialTitle={params.priceTitle} />
}

/**
 * Shared by both queries: cached data shows first and is still refreshed, and `loading` also turns
 * true during a refetch.
 */
const options = {
  fetchPolicy: 'cache-and-network',
  component: 'PriceDetail',
  notifyOnNetworkStatusChange: true,
} as const

function PriceDetailInner({ id, initialTitle }: { id: string; initialTitle?: string }) {
  const intl = useIntl()
  const query = usePriceDetailQuery({ ...options, variables: { input: { price: id } } })
  const { data, loading, error } = query
  const price = data?.v1PricesPrice
  // Skipped until the price is in and has `recurring`, so a one-time price or a failed load sends
  // no such request. The limit of 5 counts subscriptions, so fewer customers may be listed.
  const subscriptions = useSubscriptionsQuery({
    ...options,
    variables: { input: { price: id, limit: 5 } },
    skip: !price?.recurring,
  })
  // The title from the route holds until the loaded price can name itself.
  useDetailHeader(price ? getPriceDisplayName(price, intl) : (initialTitle ?? ''))
  // Without a price, the screen shows the error itself.
  useToastOnError(loading, price ? error : undefined)

  const context = { screen: 'price_detail', object_id: id }
  const actions = [useOpenInWebTillbookAction(context)]
  // The retry covers the price query alone, since without a price the subscriptions query is
  // skipped.
  const placeholder = (
    <DetailPlaceholder
      loading={loading}
      failureTitle={intl.formatMessage(messages.failedToLoad)}
      error={error}
      onRetry={() => refetchAll([query])}
    />
  )
  // The placeholder depends on the price and not on the error, so rows stay while there is a price
  // to show. `created` is in seconds: 1_600_000_000 becomes 1_600_000_000_000 milliseconds for the
  // formatter.
  return (
    <DetailFrame
      loading={loading}
      queries={[query, subscriptions]}
      actions={actions}
      analyticsContext={context}
      placeholder={price ? undefined : placeholder}
    >
      {price && (
        <CardDetails
          rows={toDetailRows(intl, [
            [messages.id, id],
            [messages.interval, getIntervalSummary(price, intl)],
            [
              messages.created,
              price.created &&
                intl.formatDateTime(price.created * 1000, { style: 'medium-year?-month-day-time' }),
            ],
            [messages.trial, getTrialSummary(price, intl)],
          ])}
        />
      )}
      {price?.recurring && <Subscribers priceId={id} query={subscriptions} />}
      <MetadataSection metadata={price?.metadata} />
    </DetailFrame>
  )
}

type SubscribersProps = { priceId: string; query: ReturnType<typeof useSubscriptionsQuery> }

/** One row for each customer, who may have several subscriptions. */
function Subscribers({ priceId, query }: SubscribersProps) {
  const intl = useIntl()
  const owner = useNavigationRouteOwner()
  const page = query.data?.v1Subscriptions
  // Starts empty on each render and fills as the filter runs. For subscriptions of cus_1, a
  // deleted cus_2 and cus_1 again, the first passes, the second is dropped by its `__typename`,
  // and the third is already known.
  const known = new Set<string>()
  const ofCustomers = page?.data.filter(({ customer }) => {
    if (customer?.__typename !== 'OpenapiCustomer' || known.has(customer.id)) return false
    known.add(customer.id)
    return true
  })
  // `hasMore` comes from the page as loaded, before customers are filtered, so it may be true with
  // few rows.
  return (
    <RelatedList
      title={intl.formatMessage(messages.subscribers)}
      emptyMessage={intl.formatMessage(messages.noSubscribers)}
      query={query}
      hasMore={page?.hasMore}
      onViewAll={() => router.push({ pathname: pathToList(owner, 'subscriptions'), params: { priceId } })}
    >
      {ofCustomers?.map(({ id, customer }) => (
        <CustomerDetailItem key={id} hideLabel customer={customer} onPress={openCustomer} />
      ))}
    </RelatedList>
  )
}
