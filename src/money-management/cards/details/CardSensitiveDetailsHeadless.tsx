/*
 * Queries a card's number, CVC and expiry date and passes them to a render function as one of
 * three states: loading, failed or loaded.
 */
import { type ReactNode, useMemo } from 'react'
import { isFirstLoad } from '../../core/isFirstLoad'
import useCardSensitiveDetailsQuery from './useCardSensitiveDetailsQuery'

export type CardSensitiveDetails = {
  id: string
  number: string | null
  cvc: string | null
  expMonth: number
  expYear: number
}

/**
 * Checking isLoading and then error is enough to narrow the type: once loading ends, exactly one
 * of data and error is set.
 */
export type CardSensitiveDetailsResult =
  | { isLoading: true; data: null; error: null }
  | { isLoading: false; data: null; error: Error }
  | { isLoading: false; data: CardSensitiveDetails; error: null }

type CardSensitiveDetailsHeadlessProps = {
  cardId: string
  children: (result: {
    cardSensitiveDetails: CardSensitiveDetailsResult
    refetch: () => Promise<unknown>
  }) => ReactNode
}

/** A card's number, CVC and expiry date. */
export function CardSensitiveDetailsHeadless({ cardId, children }: CardSensitiveDetailsHeadlessProps) {
  const { data, loading, error, refetch } = useCardSensitiveDetailsQuery({
    variables: { input: { card: cardId } },
    component: 'CardSensitiveDetailsHeadless',
    notifyOnNetworkStatusChange: true,
  })
  const isLoading = isFirstLoad({ loading, data })
  const card = data?.v1CardoraCardsCard
  // Memoized so that the result, including an Error made here, keeps its identity between renders.
  const cardSensitiveDetails = useMemo((): CardSensitiveDetailsResult => {
    if (isLoading) return { isLoading, data: null, error: null }
    // An error wins over a card that is still held, so data is then null.
    if (!error && card) return { isLoading, data: card, error: null }
    // With neither an error nor a card, a new Error fills the gap, so callers never get two nulls
    // after loading.
    return { isLoading, data: null, error: error ?? new Error('No card sensitive details available') }
  }, [isLoading, error, card])
  return children({ cardSensitiveDetails, refetch })
}
