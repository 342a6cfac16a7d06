/*
 * Feeds cards in the API's own field names through the timeline component and checks the events
 * that come out. The cases cover the order of a full life, a shipment that lacks a date, and the
 * three ways to describe a replacement.
 */
import { waitFor } from '@testing-library/react-native'
import { createTestLogic } from '../../testing'
import { testCard } from '../testCard'
import { CardTimelineEventsHeadless } from './CardTimelineEventsHeadless'

/**
 * A failed load also yields an empty list here, as `events` is null then.
 */
async function tell(card: object) {
  const logic = createTestLogic({ 'GET /v1/cardora/cards/:card': testCard({ created: 100, ...card }) })
  const { result } = await logic.run(CardTimelineEventsHeadless, { cardId: 'ic_1' })
  await waitFor(() => expect(result.current?.isLoading).toBe(false))
  return result.current?.events ?? []
}

const replaced_by = { id: 'ic_2', created: 900, nickname: 'Errands', last4: '1111' }

test('a card’s life, newest first; in the same second, the later stage comes first', async () => {
  const events = await tell({
    type: 'physical',
    shipping: { shipped_at: 200, eta: 300, delivered_at: 400 },
    first_activated_at: 400,
    first_deactivated_for_fraud_at: 700,
    canceled_at: 800,
    cancellation_reason: 'user_indicated_fraud',
    replaced_by,
  })
  // Delivery and first activation share the time 400, so their stage decides: activation is the
  // later one and comes first.
  expect(events.map(({ id, timestamp }) => [id, timestamp])).toEqual([
    ['cardReplaced', 900],
    ['cardCanceled', 800],
    ['cardDeactivatedForFraud', 700],
    ['cardFirstActivated', 400],
    ['cardDelivered', 400],
    ['cardShipped', 200],
    ['cardCreated', 100],
  ])
  expect(events).toMatchObject([{}, { isFraud: true }, {}, {}, {}, { eta: 300 }, { isPhysical: true }])
})

test('a shipment without a date of arrival is left out', async () => {
  const events = await tell({ shipping: { shipped_at: 200 } })
  expect(events.map(({ id }) => id)).toEqual(['cardCreated'])
})

// The fixture has no onboarding group, so the last row gets the bare id. In the second row
// `virtual` is the type of the fixture, the card that was replaced.
test.each([
  [
    { program_onboarding_group: 'direct_fa', replaced_by },
    { type: 'nickname', nickname: 'Errands' },
  ],
  [
    { program_onboarding_group: 'direct_fa', replaced_by: { ...replaced_by, nickname: null } },
    { type: 'last4', last4: '1111', cardType: 'virtual' },
  ],
  [{ replaced_by }, { type: 'id', id: 'ic_2' }],
])('the replacement of %j', async (card, replacement) => {
  expect((await tell(card))[0]).toMatchObject({ replacement })
})
