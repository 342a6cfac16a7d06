/*
 * Derives a card's timeline from the timestamps on the card itself. The builder starts with the
 * creation and adds one event for each later stage that has its data, each with its message
 * descriptors, a status and a rank. The hook then sorts the result. Nothing is formatted here:
 * events carry descriptors and raw values, and a replacement carries a message of its own.
 */
import type { MessageDescriptor } from '@wisp/intl'
import { cardTimelineMessages as messages } from './cardTimelineMessages'
import type { CardTimelineEventsQuery } from './useCardTimelineEventsQuery.generated'

type Card = NonNullable<CardTimelineEventsQuery['v1CardoraCardsCard']>

/** What an event says of the card that took the place of another, with the message that formats it. */
export type ReplacementDescriptor = { message: MessageDescriptor } & (
  | { type: 'id'; id: string }
  | { type: 'nickname'; nickname: string }
  | { type: 'last4'; last4: string; cardType: 'physical' | 'virtual' }
)

export type CardTimelineEvent = {
  /** In seconds. */
  timestamp: number
  title: MessageDescriptor
  details: MessageDescriptor
  status: 'completed' | 'needs-attention'
  /** The event's place in a card's life, for events at the same time. */
  tiebreaker: number
} & (
  | { id: 'cardCreated'; isPhysical: boolean }
  | { id: 'cardShipped'; eta: number }
  | { id: 'cardDelivered' | 'cardFirstActivated' | 'cardDeactivatedForFraud' }
  | { id: 'cardCanceled'; isFraud: boolean }
  | { id: 'cardReplaced'; replacement: ReplacementDescriptor }
)

/** A card's life, newest first. Empty without a card. */
export function useCardTimelineEvents(card: Card | null | undefined): CardTimelineEvent[] {
  // Sorting in place is harmless, because the builder makes a new array on each call. For the same
  // reason the result has a new identity on each render.
  return card ? buildEvents(card).sort(sortEvents) : []
}

/**
 * The order of the pushes doesn't matter, as the caller sorts. The `tiebreaker` values do: they
 * rise from 1 to 7 along a card's life, so a new stage needs a rank that fits between its
 * neighbors.
 */
function buildEvents(card: Card): CardTimelineEvent[] {
  const { shipping, canceledAt, firstActivatedAt, firstDeactivatedForFraudAt, replacedBy } = card
  const events: CardTimelineEvent[] = [
    {
      id: 'cardCreated',
      timestamp: card.created,
      title: messages.cardCreatedTitle,
      details: messages.cardCreatedDetails,
      status: 'completed',
      tiebreaker: 1,
      isPhysical: card.type === 'physical',
    },
  ]
  // The details text names the expected delivery date, so a shipment without an `eta` gives no
  // event. Delivery is checked on its own and can appear without the shipment.
  if (shipping?.shippedAt && shipping.eta) {
    events.push({
      id: 'cardShipped',
      timestamp: shipping.shippedAt,
      title: messages.cardShippedTitle,
      details: messages.cardShippedDetails,
      status: 'completed',
      tiebreaker: 2,
      eta: shipping.eta,
    })
  }
  if (shipping?.deliveredAt) {
    events.push({
      id: 'cardDelivered',
      timestamp: shipping.deliveredAt,
      title: messages.cardDeliveredTitle,
      details: messages.cardDeliveredDetails,
      status: 'completed',
      tiebreaker: 3,
    })
  }
  if (firstActivatedAt) {
    events.push({
      id: 'cardFirstActivated',
      timestamp: firstActivatedAt,
      title: messages.cardFirstActivatedTitle,
      details: messages.cardFirstActivatedDetails,
      status: 'completed',
      tiebreaker: 4,
    })
  }
  if (firstDeactivatedForFraudAt) {
    events.push({
      id: 'cardDeactivatedForFraud',
      timestamp: firstDeactivatedForFraudAt,
      title: messages.cardDeactivatedForFraudTitle,
      details: messages.cardDeactivatedForFraudDetails,
      status: 'needs-attention',
      tiebreaker: 5,
    })
  }
  if (canceledAt) {
    // Any other reason, or none, gets the general text.
    const isFraud = card.cancellationReason === 'user_indicated_fraud'
    events.push({
      id: 'cardCanceled',
      timestamp: canceledAt,
      title: messages.cardCanceledTitle,
      details: isFraud ? messages.cardCanceledFraudDetails : messages.cardCanceledDetails,
      status: 'needs-attention',
      tiebreaker: 6,
      isFraud,
    })
  }
  // The event takes the time at which the replacement was created; the old card has no timestamp
  // for it in this query.
  if (replacedBy) {
    events.push({
      id: 'cardReplaced',
      timestamp: replacedBy.created,
      title: messages.cardReplacedTitle,
      details: messages.cardReplacedDetails,
      status: 'completed',
      tiebreaker: 7,
      replacement: describeReplacement(card, replacedBy),
    })
  }
  return events
}

function describeReplacement(
  { type, programOnboardingGroup }: Card,
  { id, nickname, last4 }: NonNullable<Card['replacedBy']>,
): ReplacementDescriptor {
  // Outside this group the replacement is named by its id alone, even if it has a nickname.
  if (programOnboardingGroup !== 'direct_fa') return { type: 'id', id, message: messages.cardReplacedId }
  if (nickname) return { type: 'nickname', nickname, message: messages.cardReplacedNickname }
  // This is the type of the replaced card, since the query asks for no type on the replacement.
  // Whatever isn't `virtual` counts as physical.
  const cardType = type === 'virtual' ? 'virtual' : 'physical'
  return { type: 'last4', last4, cardType, message: messages.cardReplacedLast4 }
}

/** Newest first. Of two events in the same second, the later stage of a card's life comes first. */
function sortEvents(first: CardTimelineEvent, second: CardTimelineEvent): number {
  const difference = second.timestamp - first.timestamp
  return Math.abs(difference) <= 1 ? second.tiebreaker - first.tiebreaker : difference
}
