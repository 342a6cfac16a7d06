/*
 * Finds the newest payments made with a card and shows them as a short section with a link to the
 * full search. The hook and the section are separate so that the parent can run the search itself
 * and include it in its frame's queries.
 */
import { pathToPaymentMethodSearch } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { Sublist } from '@/ui/detail/Sublist'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import { ViewAll } from '@/ui/kit/ViewAll'
import { FilteredSearchResult } from '@/ui/screen/Search/rows/FilteredSearchResult'
import useTillbookSearchQuery from '@/ui/search/useTillbookSearchQuery'
import { useIntl } from '@wisp/intl'
import { paymentMethodMessages as messages } from './paymentMethodMessages'

/**
 * Both the number of rows requested and the threshold for the link: with a total of 3 no link
 * appears, with 4 it does.
 */
const shownPayments = 3

/** A card's newest payments. Searches by fingerprint, because several payment methods can share one card. */
export function useCardPayments(fingerprint: string | null | undefined) {
  // The fingerprint is unknown until the payment method has loaded, and the search is skipped
  // until then.
  const query = useTillbookSearchQuery({
    skip: !fingerprint,
    variables: {
      input: {
        query: fingerprint,
        type: 'payments',
        count: shownPayments,
        sort_field: 'created',
        sort_direction: 'desc',
      },
    },
    component: 'PaymentMethodDetail',
    notifyOnNetworkStatusChange: true,
  })
  // The query's own fields are passed on because Sublist and DetailFrame take this object as a
  // query result. Missing data reads as no hits and a count of 0.
  const { data } = query
  return {
    ...query,
    fingerprint,
    hits: data?.v1TillbookSearch?.data ?? [],
    count: data?.v1TillbookSearch?.count ?? 0,
  }
}

export function CardPaymentsSection({ payments }: { payments: ReturnType<typeof useCardPayments> }) {
  const intl = useIntl()
  const owner = useNavigationRouteOwner()
  // The count is the search's total, not the number of hits, which is why it can exceed the rows
  // shown.
  const { fingerprint, hits, count } = payments
  return (
    <>
      <Sublist
        title={intl.formatMessage(messages.payments)}
        result={payments}
        emptyMessage={intl.formatMessage(messages.noPayments)}
      >
        {hits.map((hit) => (
          <FilteredSearchResult key={hit.id} item={hit} />
        ))}
      </Sublist>
      <HorizontalDivider />
      {fingerprint && count > shownPayments ? (
        <>
          <ViewAll
            totalCount={count}
            accessibilitySection={intl.formatMessage(messages.payments)}
            onPress={() =>
              router.push({ pathname: pathToPaymentMethodSearch(owner), params: { query: fingerprint } })
            }
          />
          <HorizontalDivider />
        </>
      ) : null}
    </>
  )
}
