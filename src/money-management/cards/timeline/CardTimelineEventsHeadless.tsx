/*
 * Turns the query for one card into one of three results for a render function: loading, failed,
 * or a list of events. The answer passes through the event builder first; the checks after it run
 * in order, so an error hides events that are already there.
 */
import type { ReactNode } from 'react'
import { isFirstLoad } from '../../core/isFirstLoad'
import { type CardTimelineEvent, useCardTimelineEvents } from './useCardTimelineEvents'
import useCardTimelineEventsQuery from './useCardTimelineEventsQuery'

export type CardTimelineResult = { refetch: () => Promise<unknown> } & (
  | { isLoading: true; events: null; error: null }
  | { isLoading: false; events: null; error: Error }
  | { isLoading: false; events: CardTimelineEvent[]; error: null }
)

type CardTimelineEventsHeadlessProps = { cardId: string; children: (result: CardTimelineResult) => ReactNode }

/** The life of one card, newest event first. */
export function CardTimelineEventsHeadless({ cardId, children }: CardTimelineEventsHeadlessProps) {
  const { data, loading, error, refetch } = useCardTimelineEventsQuery({
    variables: { input: { card: cardId } },
    component: 'CardTimelineEventsHeadless',
    notifyOnNetworkStatusChange: true,
  })
  // Stays above the early returns, since React needs the same hooks in the same order on each
  // render.
  const events = useCardTimelineEvents(data?.v1CardoraCardsCard)
  if (isFirstLoad({ loading, data })) return children({ refetch, isLoading: true, events: null, error: null })
  if (error) return children({ refetch, isLoading: false, events: null, error })
  // A card that exists has at least its creation event, so an empty list means that no card came
  // back.
  if (events.length === 0) {
    const missing = new Error('No card data available')
    return children({ refetch, isLoading: false, events: null, error: missing })
  }
  return children({ refetch, isLoading: false, events, error: null })
}
