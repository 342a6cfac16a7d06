/*
 * Shows subscriptions in a paged list that is narrowed in two ways at once: by the filters the
 * user sets and by the customer or price in the route. Both are merged into the input of one
 * paginated query, whose state drives the list and the error toast. Pressing a row records the
 * click before it navigates.
 */
import { z } from 'zod'
import { useAnalytics } from '@/analytics/useAnalytics'
import type { WispColorToken } from '@/design-system/classic/wispColors'
import { PaymentIcon } from '@/design-system/icons/icons'
import { useListHeader } from '@/navigation/useListHeader'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { FilteredList } from '@/ui/filters'
import { useListViews } from '@/ui/kit/list/useListViews'
import { PagedList } from '@/ui/kit/PagedList'
import { SubscriptionItem } from '@/ui/records/subscription/SubscriptionItem'
import useSubscriptionsQuery from '@/ui/records/subscription/useSubscriptionsQuery'
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import { useIntl } from '@wisp/intl'
import { subscriptionsListMessages as messages } from './subscriptionsListMessages'
import { type SubscriptionSearchFilter, useSubscriptionFilters } from './useSubscriptionFilters'

export type SubscriptionsListProps = {
  backgroundColorToken?: WispColorToken
  variant?: 'classic' | '2026'
}

/** The list of the business's subscriptions, or of those of one customer or price. */
export function SubscriptionsList({ backgroundColorToken, variant = 'classic' }: SubscriptionsListProps) {
  // Spread last into `PagedList`, so a prop of the same name in here would replace one set above
  // it.
  const views = useListViews(PaymentIcon, messages)
  const { track } = useAnalytics()
  const filters = useSubscriptionFilters()
  // The scope hook is called for its side effect too: without it the screen would lose its title.
  const subscriptions = useSubscriptionData(filters.searchFilter, useSubscriptionScope())
  useToastOnError(subscriptions.loading, subscriptions.error)
  const is2026 = variant === '2026'

  // Records the filters in force at the click, as JSON text. The result is not awaited, so
  // navigation does not wait for it.
  const trackClick = (id: string, index: number) =>
    void track('list_view.item_click', {
      screen: 'subscription_list',
      filters: JSON.stringify(filters.filters),
      object_id: id,
      index,
    })
  return (
    <FilteredList filters={filters} backgroundColorToken={backgroundColorToken}>
      <PagedList
        list={subscriptions}
        variant={variant}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => (
          <SubscriptionItem
            item={item}
            variant={variant}
            truncateText={is2026}
            beforeNavigate={() => trackClick(item.id, index)}
          />
        )}
        {...views}
      />
    </FilteredList>
  )
}

/**
 * The keys are the query's input names. They are spread after the filters, so on a shared key the
 * scope's value wins, even when it is undefined.
 */
type SubscriptionScope = { customer?: string; price?: string }

/**
 * Both params are optional, since the same list also serves a route without a customer or price.
 */
const paramsSchema = z.object({ customerId: z.string().optional(), priceId: z.string().optional() })

/** Whose subscriptions the route asks for. Also sets the screen's title. */
function useSubscriptionScope(): SubscriptionScope {
  const title = useIntl().formatMessage(messages.subscriptionsScreenTitle)
  // When parsing yields nothing, the empty object leaves both ids undefined and the list is
  // unscoped.
  const { customerId, priceId } = useParsedRouteParams('*/subscriptions', paramsSchema) ?? {}
  // Either id is enough to mark the header as scoped.
  useListHeader(title, { isScoped: Boolean(customerId || priceId) })
  return { customer: customerId, price: priceId }
}

/** The first page has the server's own size. */
const useSubscriptionData = (searchFilter: SubscriptionSearchFilter, scope: SubscriptionScope) =>
  useQueryPaginated(useSubscriptionsQuery, 'v1Subscriptions', {
    notifyOnNetworkStatusChange: true,
    // Cached rows follow a changed status by themselves, but a subscription may have left or joined the filtered list.
    fetchPolicy: 'cache-and-network' as const,
    variables: { input: { ...searchFilter, ...scope } },
  })
