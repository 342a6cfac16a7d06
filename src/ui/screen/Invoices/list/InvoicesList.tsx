/*
 * Shows invoices page by page, either all with filters or only those of the customer or
 * subscription named in the route. The route's parameters decide the scope and the title, and
 * together with the search filter they form the query's input. The paged result feeds one shared
 * `PagedList`, which is wrapped in a plain surface when scoped and in the filter bar otherwise.
 * Load errors are also passed to a toast, and a pressed row is tracked before it navigates.
 */
import { z } from 'zod'
import { useAnalytics } from '@/analytics/useAnalytics'
import { Surface } from '@/design-system/classic/Surface'
import type { WispColorToken } from '@/design-system/classic/wispColors'
import { InvoiceIcon } from '@/design-system/icons/icons'
import { useListHeader } from '@/navigation/useListHeader'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { FilteredList } from '@/ui/filters'
import { useListViews } from '@/ui/kit/list/useListViews'
import { PagedList } from '@/ui/kit/PagedList'
import { InvoiceItem } from '@/ui/records/invoice/InvoiceItem'
import useInvoicesQuery from '@/ui/records/invoice/useInvoicesQuery'
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import { useIntl } from '@wisp/intl'
import { invoiceMessages as messages } from '../invoiceMessages'
import { type InvoiceSearchFilter, useInvoiceFilters } from './useInvoiceFilters'

export type InvoicesListProps = {
  backgroundColorToken?: WispColorToken
  variant?: 'classic' | '2026'
}

/** The list of the business's invoices, or of those of one customer or subscription, which has no filters. */
export function InvoicesList({ backgroundColorToken, variant = 'classic' }: InvoicesListProps) {
  const views = useListViews(InvoiceIcon, messages)
  const { track } = useAnalytics()
  // Called for a scoped list too, because hooks can't be conditional; only the filter bar is left
  // out there.
  const filters = useInvoiceFilters()
  const { customerId, subscriptionId, isScoped } = useInvoiceScope()
  const invoices = useInvoiceData(filters.searchFilter, customerId, subscriptionId)
  useToastOnError(invoices.loading, invoices.error)
  const is2026 = variant === '2026'

  // `past_due: null` is a default that the search filter overrides, and it keeps that key first in
  // the JSON. With both filters set the result is `{"past_due":true,"status":"paid"}`; with an
  // empty search filter it is `{"past_due":null}`.
  const trackClick = (id: string, index: number) =>
    void track('list_view.item_click', {
      screen: 'invoice_list',
      object_id: id,
      filters: JSON.stringify({ past_due: null, ...filters.searchFilter }),
      index,
    })
  const list = (
    <PagedList
      list={invoices}
      variant={variant}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <InvoiceItem
          item={item}
          variant={variant}
          truncateText={is2026}
          beforeNavigate={() => trackClick(item.id, index)}
        />
      )}
      {...views}
    />
  )
  return isScoped ? (
    <Surface fill color={backgroundColorToken}>
      {list}
    </Surface>
  ) : (
    <FilteredList filters={filters} backgroundColorToken={backgroundColorToken}>
      {list}
    </FilteredList>
  )
}

/**
 * Route parameters are strings, so the count is validated as text here and converted later. All
 * are optional, since the full list has none of them.
 */
const paramsSchema = z.object({
  customerId: z.string().optional(),
  subscriptionId: z.string().optional(),
  totalCount: z.string().optional(),
})

/** Whose invoices the route asks for. Also sets the screen's title. */
function useInvoiceScope() {
  const intl = useIntl()
  // The fallback to an empty object makes a missing parse result behave like a route without
  // parameters: the full list with its filters.
  const { customerId, subscriptionId, totalCount } = useParsedRouteParams('*/invoices', paramsSchema) ?? {}
  const isScoped = Boolean(customerId || subscriptionId)
  // NaN stands for "no count". A count is used only when scoped: '12' gives "Invoices 12", '0'
  // gives "Invoices 0", and a missing, empty or non-numeric one falls back to the plain title.
  const count = isScoped && totalCount ? Number(totalCount) : NaN
  const title = Number.isFinite(count)
    ? intl.formatMessage(messages.invoicesScreenTitleWithCount, { count })
    : intl.formatMessage(messages.invoicesScreenTitle)
  useListHeader(title, { isScoped })
  return { customerId, subscriptionId, isScoped }
}

/**
 * The search filter is spread first, so the route's customer and subscription win over fields of
 * the same name. Pages hold 20 invoices.
 */
function useInvoiceData(searchFilter: InvoiceSearchFilter, customer?: string, subscription?: string) {
  return useQueryPaginated(useInvoicesQuery, 'v1Invoices', {
    notifyOnNetworkStatusChange: true,
    // Cached rows follow a changed status by themselves, but an invoice may have left or joined the filtered list.
    fetchPolicy: 'cache-and-network' as const,
    variables: { input: { ...searchFilter, customer, subscription, limit: 20 } },
  })
}
