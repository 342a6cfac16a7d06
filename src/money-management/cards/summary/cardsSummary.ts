import type { CardListFragment } from '../record/cardFragments.generated'
import { getSpendProgress, type SpendProgress } from './getSpendProgress'

export type ListedCard = CardListFragment & { spendProgress: SpendProgress | null }

export type CardsSummary = {
  /** True only while the first page loads and nothing is cached. */
  isLoading: boolean
  /** Null while loading and after an error. */
  cards: ListedCard[] | null
  hasMore: boolean
  /** Cards of every status, if they were to be counted. */
  totalCount?: number
  error: Error | null
}

export type CardsSummaryResult = {
  cardsSummary: CardsSummary
  /** Loads the next page. Undefined after the last one. */
  fetchMore: (() => Promise<unknown>) | undefined
  refetch: () => Promise<unknown>
  fetchingMore: boolean
  refetching: boolean
}

type PagedCards = Omit<CardsSummaryResult, 'cardsSummary'> & {
  data: readonly CardListFragment[] | undefined
  loading: boolean
  error: Error | undefined
  totalCount?: number | undefined
}

/** Shapes a paged query of cards for the screens. */
export function toCardsSummaryUiProps({
  data,
  loading,
  error,
  totalCount,
  ...list
}: PagedCards): CardsSummaryResult {
  const none = { isLoading: false, cards: null, hasMore: false }
  const summarize = (): CardsSummary => {
    if (loading && !data) return { ...none, isLoading: true, error: null }
    if (error || !data) return { ...none, error: error ?? new Error('No cards data available') }
    const cards = data.map((card) => ({ ...card, spendProgress: getSpendProgress(card) }))
    return {
      isLoading: false,
      cards,
      hasMore: Boolean(list.fetchMore),
      ...(totalCount !== undefined && { totalCount }),
      error: null,
    }
  }
  return { ...list, cardsSummary: summarize() }
}
