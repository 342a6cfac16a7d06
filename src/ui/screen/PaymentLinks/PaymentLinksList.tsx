/*
 * Lists payment links page by page under a single status filter. The filter hook turns the chosen
 * option into a query input, the data hook runs the paginated query with it, and the list renders
 * the result, so a new choice reaches the rows through the query's variables. A failed load also
 * raises a toast.
 */
import type { WispColorToken } from '@/design-system/classic/wispColors'
import { PaymentIcon } from '@/design-system/icons/icons'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { FilteredList, useListFilters } from '@/ui/filters'
import { useListViews } from '@/ui/kit/list/useListViews'
import { PagedList } from '@/ui/kit/PagedList'
import { PaymentLinkItem } from '@/ui/records/paymentLink/PaymentLinkItem'
import usePaymentLinksQuery from '@/ui/records/paymentLink/usePaymentLinksQuery'
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import { paymentLinksListMessages as messages, statusFilterOptions } from './paymentLinksListMessages'

/**
 * Optional, because without a chosen status there is nothing to filter by.
 */
type PaymentLinkSearchFilter = { active?: boolean }

/** The business's payment links, newest first. */
export function PaymentLinksList({ backgroundColorToken }: { backgroundColorToken?: WispColorToken }) {
  const views = useListViews(PaymentIcon, messages)
  const filters = usePaymentLinkFilters()
  const links = usePaymentLinkData(filters.searchFilter)
  useToastOnError(links.loading, links.error)

  return (
    <FilteredList filters={filters} backgroundColorToken={backgroundColorToken}>
      <PagedList
        list={links}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <PaymentLinkItem item={item} />}
        {...views}
      />
    </FilteredList>
  )
}

function usePaymentLinkFilters() {
  // The id 'active' becomes { active: true } and any other id becomes { active: false }, so a
  // third status option would need a mapping of its own in inputs.
  return useListFilters<PaymentLinkSearchFilter>({
    // Options are sorted by their translated labels under the rules of the user's locale, so their
    // order can differ between languages.
    createFilters: (intl) => [
      {
        type: 'single_choice',
        id: 'status',
        label: intl.formatMessage(messages.statusFilterLabel),
        title: intl.formatMessage(messages.statusFilterTitle),
        options: Object.entries(statusFilterOptions)
          .map(([id, label]) => ({ id, label: intl.formatMessage(label) }))
          .sort((one, other) => one.label.localeCompare(other.label, intl.locale)),
        selectedOption: null,
      },
    ],
    inputs: { status: { single_choice: (status) => ({ active: status === 'active' }) } },
  })
}

/**
 * The filter is part of the variables, so rows already cached for the same filter can show while
 * the network answer is on its way.
 */
function usePaymentLinkData(input: PaymentLinkSearchFilter) {
  return useQueryPaginated(usePaymentLinksQuery, 'v1PaymentLinks', {
    notifyOnNetworkStatusChange: true,
    // Cached rows follow a changed status by themselves, but a link may have left or joined the filtered list.
    fetchPolicy: 'cache-and-network' as const,
    variables: { input },
  })
}
