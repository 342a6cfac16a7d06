import type { ReactNode } from 'react'
import { isFirstLoad } from '../../core/isFirstLoad'
import { type CardTimelineEvent, useCardTimelineEvents } from './useCardTimelineEvents'
import useCardTimelineEventsQuery from './useCardTimelineEventsQuery'

export type CardTimelineResult =
  | { isLoading: true; events: null; error: null }
  | { isLoading: false; events: null; error: Error }
  | { isLoading: false; events: CardTimelineEvent[]; error: null }

type CardTimelineEventsHeadlessProps = { cardId: string; children: (result: CardTimelineResult) => ReactNode }

/** The life of one card, newest event first. */
export function CardTimelineEventsHeadless({ cardId, children }: CardTimelineEventsHeadlessProps) {
  const { data, loading, error } = useCardTimelineEventsQuery({
    variables: { input: { card: cardId } },
    component: 'CardTimelineEventsHeadless',
  })
  const events = useCardTimelineEvents(data?.v1CardoraCardsCard)
  if (isFirstLoad({ loading, data })) return children({ isLoading: true, events: null, error: null })
  if (error) return children({ isLoading: false, events: null, error })
  if (events.length === 0) {
    return children({ isLoading: false, events: null, error: new Error('No card data available') })
  }
  return children({ isLoading: false, events, error: null })
}
