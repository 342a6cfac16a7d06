/*
 * Shows the full list of payments that match a search query, which is where the card screen's link
 * leads with a fingerprint as the query. Search results feed a paged list that has its own empty
 * and error texts.
 */
import { Surface } from '@/design-system/classic/Surface'
import { EmptyComponent } from '@/ui/kit/EmptyComponent'
import { PagedList } from '@/ui/kit/PagedList'
import { FilteredSearchResult } from '@/ui/screen/Search/rows/FilteredSearchResult'
import { useTillbookSearchData } from '@/ui/search/useTillbookSearchData'
import { useIntl } from '@wisp/intl'
import { paymentMethodMessages as messages } from './paymentMethodMessages'

type PaymentSearchResultsProps = { query: string; variant: 'classic' | '2026' }

export function PaymentSearchResults({ query, variant }: PaymentSearchResultsProps) {
  const intl = useIntl()
  // Sorted like the card screen's short section, newest first, so its rows reappear at the top
  // here, now with 25 requested at a time.
  const payments = useTillbookSearchData({
    query,
    type: 'payments',
    count: 25,
    sort_field: 'created',
    sort_direction: 'desc',
  })
  // The error is passed on while no rows are loaded, so the failed view can't replace existing
  // results.
  return (
    <Surface fill>
      <PagedList
        // If a later page fails, the loaded rows stay visible.
        list={{ ...payments, error: payments.data?.length ? undefined : payments.error }}
        variant={variant}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <FilteredSearchResult item={item} variant={variant} />}
        emptyView={
          <EmptyComponent
            title={intl.formatMessage(messages.paymentsListEmptyTitle)}
            subtitle={intl.formatMessage(messages.paymentsListEmptySubtitle)}
          />
        }
        failed={{
          title: intl.formatMessage(messages.paymentsListErrorTitle),
          subtitle: intl.formatMessage(messages.paymentsListErrorSubtitle),
        }}
      />
    </Surface>
  )
}
