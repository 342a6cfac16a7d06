/*
 * Loads a list of cards and hands it to a render function, leaving the display to the caller. Up
 * to three queries take part: the chosen status, the frozen cards as a fallback, and a separate
 * count. The fallback starts only after the active list has come back empty, and the result is
 * then shaped from whichever list applies.
 */
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import { type ReactNode, useMemo } from 'react'
import { type CardsSummaryResult, toCardsSummaryUiProps } from './cardsSummary'
import useCardsSummaryQuery, { noAccessCodes } from './useCardsSummaryQuery'

type CardsSummaryHeadlessProps = {
  /** Narrows the list to one financial account. */
  financialAccountId?: string | null
  includeTotalCount?: boolean
  limit?: number
  /** Null for every status. By default the active cards, or the frozen ones if none is active. */
  status?: string | null
  skip?: boolean
  children: (result: CardsSummaryResult) => ReactNode
}

/** The business's cards, newest first, in pages of `limit`. */
export function CardsSummaryHeadless({
  financialAccountId,
  includeTotalCount = false,
  limit = 5,
  status,
  skip = false,
  children,
}: CardsSummaryHeadlessProps) {
  const account = financialAccountId ? { financial_account_v2: financialAccountId } : {}
  // Only an undefined status means the default; null is passed on as it is and turns the fallback
  // off.
  const chosen = useCardsOfStatus(
    { ...account, limit, status: status === undefined ? 'active' : status },
    skip,
  )
  // Whoever freezes their only card must still find the way back to it.
  const isWithoutActive = status === undefined && !skip && !chosen.error && chosen.data?.length === 0
  const frozen = useCardsOfStatus({ ...account, limit, status: 'inactive' }, !isWithoutActive)
  // Counts cards of every status, so the total can exceed what the list shows. One card per page
  // is enough, as only `count` is read.
  const { data: counted } = useCardsSummaryQuery({
    variables: { input: { ...account, include: ['total_count'], limit: 1, offset: 0, status: null } },
    skip: skip || !includeTotalCount,
    component: 'CardsSummaryHeadless',
  })

  const list = isWithoutActive ? frozen : chosen
  const { data, loading, error, fetchMore, fetchingMore, refetching } = list
  const totalCount = counted?.v1CardoraCards?.count ?? undefined
  const { refetch: refetchChosen } = chosen
  const { refetch: refetchFrozen } = frozen
  const result = useMemo(() => {
    const shaped = toCardsSummaryUiProps({
      data,
      loading,
      error,
      fetchMore,
      fetchingMore,
      refetching,
      totalCount,
      refetch: async () => {
        // The active list is refetched even while the frozen one is shown, because its length
        // decides which of them applies.
        await Promise.all(isWithoutActive ? [refetchChosen(), refetchFrozen()] : [refetchChosen()])
      },
    })
    const isRefused = error?.graphQLErrors.some(({ extensions }) =>
      noAccessCodes.includes(String(extensions?.error?.code)),
    )
    // A refusal for lack of access appears as an empty list without an error, but not before
    // loading ends.
    if (!isRefused || shaped.cardsSummary.isLoading) return shaped
    return { ...shaped, cardsSummary: { isLoading: false, cards: [], hasMore: false, error: null } }
  }, [
    data,
    loading,
    error,
    fetchMore,
    fetchingMore,
    refetching,
    totalCount,
    isWithoutActive,
    refetchChosen,
    refetchFrozen,
  ])
  return children(result)
}

type Input = { financial_account_v2?: string; limit: number; status: string | null }

const useCardsOfStatus = (input: Input, skip: boolean) =>
  useQueryPaginated(
    useCardsSummaryQuery,
    'v1CardoraCards',
    { variables: { input: { ...input, offset: 0 } }, skip, notifyOnNetworkStatusChange: true },
    (variables, last) => ({ ...variables, input: { ...input, starting_after: last.id } }),
  )
