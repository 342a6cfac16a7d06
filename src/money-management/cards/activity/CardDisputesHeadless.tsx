import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import type { ReactNode } from 'react'
import { isFirstLoad } from '../../core/isFirstLoad'
import useCardDisputesQuery from './useCardDisputesQuery'
import type { CardDisputesQuery } from './useCardDisputesQuery.generated'

type Dispute = NonNullable<CardDisputesQuery['v1CardoraDisputes']>['data'][number]

/** Times are in Unix seconds, the amount in minor units. */
export type CardDisputeRecord = Omit<Dispute, 'evidence' | '__typename'> & {
  /** Why the cardholder disputes the transaction. */
  evidenceReason: string | null
}

export type CardDisputesResult = {
  isLoading: boolean
  isRefetching: boolean
  isFetchingMore: boolean
  /** Null during the first load and after an error. */
  disputes: CardDisputeRecord[] | null
  hasMore: boolean
  error: Error | null
  /** Null after the last page. Resolves to the error if the page failed. */
  fetchMore: (() => Promise<unknown>) | null
  refetch: () => Promise<unknown>
}

type CardDisputesHeadlessProps = {
  cardId: string
  limit?: number
  status?: string
  skip?: boolean
  children: (result: CardDisputesResult) => ReactNode
}

/** The disputes about one card's transactions, newest first, in pages of `limit`. */
export function CardDisputesHeadless({
  cardId,
  limit = 5,
  status,
  skip = false,
  children,
}: CardDisputesHeadlessProps) {
  const input = { card: cardId, limit, ...(status && { status }) }
  const { data, loading, error, refetch, refetching, fetchMore, fetchingMore } = useQueryPaginated(
    useCardDisputesQuery,
    'v1CardoraDisputes',
    { variables: { input }, skip, notifyOnNetworkStatusChange: true, component: 'CardDisputesHeadless' },
    (variables, last) => ({ ...variables, input: { ...input, starting_after: last.id } }),
  )
  const idle = { isLoading: false, isRefetching: false, isFetchingMore: false }
  const none = { disputes: null, hasMore: false, error: null, fetchMore: null, refetch }
  if (isFirstLoad({ loading, data })) return children({ ...idle, ...none, isLoading: true })
  if (error) return children({ ...idle, ...none, error })
  return children({
    isLoading: false,
    isRefetching: refetching,
    isFetchingMore: fetchingMore,
    disputes: data?.map(normalizeDispute) ?? [],
    hasMore: Boolean(fetchMore),
    error: null,
    fetchMore: fetchMore ?? null,
    refetch,
  })
}

const normalizeDispute = ({ evidence, ...dispute }: Dispute): CardDisputeRecord => ({
  ...dispute,
  evidenceReason: evidence?.reason ?? null,
})
