import type { ReactNode } from 'react'
import useCardsSummaryQuery from './useCardsSummaryQuery'

const noAccessCodes = new Set<unknown>(['cardora_access_denied', 'more_permissions_required_for_session'])

export type CardsSummary = {
  isLoading: boolean
  error: Error | null
  cards: readonly { id: string; status: string }[] | null
}

type CardsSummaryHeadlessProps = { children: (result: { cardsSummary: CardsSummary }) => ReactNode }

/** Placeholder: the first active cards, without pages, counts or spending. */
export function CardsSummaryHeadless({ children }: CardsSummaryHeadlessProps) {
  const { data, loading, error } = useCardsSummaryQuery({
    variables: { input: { limit: 5, offset: 0, status: 'active' } },
  })
  const cards = data?.v1CardoraCards?.data ?? null
  // A user without access to cards gets an empty list, not an error.
  const isRefused = error?.graphQLErrors.some((one) => noAccessCodes.has(one.extensions?.error?.code))
  if (isRefused) return children({ cardsSummary: { isLoading: false, error: null, cards: [] } })
  return children({ cardsSummary: { isLoading: loading && !data, error: error ?? null, cards } })
}
