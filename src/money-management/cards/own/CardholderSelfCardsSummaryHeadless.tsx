/*
 * Loads the signed-in person's cards page by page and turns the query's state into the props of
 * the cards summary.
 */
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import { type ReactNode, useMemo } from 'react'
import { type CardsSummaryResult, toCardsSummaryUiProps } from '../summary/cardsSummary'
import useCardholderSelfCardsQuery from './useCardholderSelfCardsQuery'

type CardholderSelfCardsSummaryHeadlessProps = {
  limit?: number
  children: (result: CardsSummaryResult) => ReactNode
}

/** The cards of the person who is signed in, in pages of `limit`. */
export function CardholderSelfCardsSummaryHeadless({
  limit = 5,
  children,
}: CardholderSelfCardsSummaryHeadlessProps) {
  // The last function makes the variables of the next page: the same limit, starting after the
  // last card loaded. With the default limit, the second page starts after the fifth card.
  const { data, loading, error, fetchMore, refetch, fetchingMore, refetching } = useQueryPaginated(
    useCardholderSelfCardsQuery,
    'v1CardoraCardholderSelfCards',
    {
      variables: { input: { limit } },
      component: 'CardholderSelfCardsSummaryHeadless',
      notifyOnNetworkStatusChange: true,
    },
    (variables, last) => ({ ...variables, input: { limit, starting_after: last.id } }),
  )
  // The children get the same object until one of these values changes.
  const result = useMemo(
    () => toCardsSummaryUiProps({ data, loading, error, fetchMore, refetch, fetchingMore, refetching }),
    [data, loading, error, fetchMore, refetch, fetchingMore, refetching],
  )
  return children(result)
}
